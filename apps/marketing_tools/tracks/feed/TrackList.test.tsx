import {act, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {Provider as KitProvider} from 'vantel';
import {expect, it, vi} from 'vitest';

import {toolkit} from '../../api/client';
import {store} from '../../store';
import {markStale} from '../../store/customers';
import {visitorTrack} from '../track.sample';
import type {TrackFilter} from '../types';
import {TrackList} from './TrackList';

it('tells of new visits by what the same filter found before, however late another answers', async () => {
  let answerLate = () => {};
  const late = new Promise<void>(resolve => (answerLate = resolve));
  vi.spyOn(toolkit, 'send').mockImplementation(async (_operation, fields): Promise<any> => {
    const isNarrow = (fields as TrackFilter).objectLabels[0] === 2;
    if (isNarrow) await late;
    return {data: [visitorTrack({originTitle: '', title: '看了名片'})], total: isNarrow ? 10 : 45};
  });
  const feed = (label: number) => (
    <Provider store={store}>
      <KitProvider>
        <TrackList
          filterParams={{channelTypes: [-1], objectLabels: [label], actionTypes: [-1]}}
          navigateToDetail={() => {}}
        />
      </KitProvider>
    </Provider>
  );
  const {rerender} = render(feed(2));
  rerender(feed(-1));
  await screen.findByText('看了名片');
  await act(async () => answerLate());
  await act(async () => markStale('radar'));
  expect(screen.queryByText(/更新了/)).toBeNull();
});
