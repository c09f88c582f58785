import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {act, fireEvent, screen} from '@testing-library/react';
import {useState} from 'react';
import {Button} from 'vantel';
import {expect, it, vi} from 'vitest';

import {toolkit} from '../../api/client';
import {store} from '../../store';
import {markStale} from '../../store/changes';
import {visitorTrack} from '../track.sample';
import type {TrackFilter} from '../types';
import {TrackList} from './TrackList';

/** Opens the feed with one filter, then goes on to another. */
function open(answer: (label: number) => Promise<{total: number}>) {
  vi.spyOn(toolkit, 'send').mockImplementation(async (_operation, fields): Promise<any> => {
    const {total} = await answer((fields as TrackFilter).objectLabels[0]!);
    return {data: [visitorTrack({originTitle: '', title: `共${total}条`})], total};
  });
  function Feed() {
    const [label, setLabel] = useState(2);
    return (
      <>
        <Button title="全部素材" onPress={() => setLabel(-1)} />
        <TrackList
          filterParams={{channelTypes: [-1], objectLabels: [label], actionTypes: [-1]}}
          navigateToDetail={() => {}}
        />
      </>
    );
  }
  startHost({Feed}, store);
  return {filterAnew: () => fireEvent.click(screen.getByText('全部素材'))};
}

it('tells of new visits by what the same filter found before, however late another answers', async () => {
  let answerLate = () => {};
  const late = new Promise<void>(resolve => (answerLate = resolve));
  const {filterAnew} = open(async label => {
    if (label === 2) await late;
    return {total: label === 2 ? 10 : 45};
  });
  filterAnew();
  await screen.findByText('共45条');
  await act(async () => answerLate());
  await act(async () => markStale('radar'));
  expect(screen.queryByText(/更新了/)).toBeNull();
});

it('takes nothing for new when a filter finds its visits only at the second try', async () => {
  let total = 45;
  const failures = [new BackendFailure('offline', '网络异常')];
  const {filterAnew} = open(async label => {
    const failure = label === -1 && failures.pop();
    if (failure) throw failure;
    return {total: label === 2 ? 10 : total};
  });
  await screen.findByText('共10条');
  filterAnew();
  await screen.findByText('网络异常');
  await act(async () => markStale('radar'));
  await screen.findByText('共45条');
  expect(screen.queryByText(/更新了/)).toBeNull();

  total = 47;
  await act(async () => markStale('radar'));
  await screen.findByText('更新了2条客户轨迹');
});
