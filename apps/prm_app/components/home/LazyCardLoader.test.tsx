import {InHost} from '@library/core/navigation/host.sample';
import {act, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {store} from '../../store';
import {globalSearchActions} from '../../store/globalSearch';
import {lazyCard} from './LazyCardLoader';

it('draws a card once it comes into view, and at once when its group is chosen again', async () => {
  const scrollers: (() => void)[] = [];
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(tell: (entries: object[]) => void) {
        const box = {height: 200};
        scrollers.push(() => tell([{intersectionRect: box, boundingClientRect: box}]));
      }
      observe() {}
      disconnect() {}
    },
  );
  const choose = (...codes: string[]) =>
    act(
      async () => void store.dispatch(globalSearchActions.updateVisibleCardList(codes.map(code => ({code})))),
    );
  store.dispatch(globalSearchActions.updateValidFlag(true));
  const Card = lazyCard(async () => () => <p>消耗</p>);
  const config = {id: 1, code: 'ad_cost', name: '投放2.0', appKey: 'prm_app', order: 1};
  render(
    <InHost app={store}>
      <Card config={config} />
    </InHost>,
  );
  await choose('ad_cost');
  expect(screen.queryByText('消耗')).toBeNull();
  act(() => scrollers.forEach(comeIntoView => comeIntoView()));
  await screen.findByText('消耗');

  await choose('eshop');
  expect(screen.queryByText('消耗')).toBeNull();
  await choose('ad_cost');
  expect(screen.queryByText('消耗')).not.toBeNull();
});
