import appEventBus from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {strategyApi} from './api/strategies';
import {tellOperated} from './list/operateAction';
import {StrategySearchResultList} from './StrategySearchResultList';

it('shows what the search finds, counts what the user does with it elsewhere, and opens what he presses', async () => {
  const items = [
    {
      strategyId: 1,
      name: '夏日攻略',
      operationTag: [2, 3],
      tags: ['美妆', '案例拆解'],
      description: '"<div>先测后投</div>"',
      likeCnt: 10,
      collectibleCnt: 20,
      collectibleFlag: true,
      shareCnt: 30,
    },
    {strategyId: 2, name: '冬日攻略', description: '{"clearContent":"逐日放量"}', likeCnt: 40, shareCnt: 60},
  ];
  const send = vi
    .spyOn(strategyApi.getStrategyList.backend, 'send')
    .mockResolvedValue({data: {items, total: 2}} as never);
  const opened = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined as never);
  const tellPress = vi.fn();
  render(
    <InHost>
      <StrategySearchResultList
        type="strategy"
        keyword="攻略"
        collectSearchResultInfo={() => {}}
        collectSearchResultPress={tellPress}
      />
    </InHost>,
  );
  await screen.findByText('冬日攻略');
  expect(send.mock.lastCall?.[1]).toEqual({pageNumber: 1, pageSize: 10, filter: {keywords: ['攻略']}});
  const cards = () => Array.from(document.querySelectorAll('button'), card => card.textContent);
  const brandColour = getComputedStyle(screen.getByText('案例拆解')).color;
  const marked = () =>
    Array.from(document.querySelectorAll('[aria-label]')).flatMap(counter =>
      getComputedStyle(counter.lastElementChild!).color === brandColour ? [counter.ariaLabel] : [],
    );
  const [summer, winter] = ['精选夏日攻略美妆案例拆解先测后投', '冬日攻略逐日放量'];
  expect(cards()).toEqual([`${summer}102030`, `${winter}40060`]);
  expect(marked()).toEqual(['收藏 20']);
  act(() => tellOperated({strategyId: '1', actionType: 1}));
  // A strategy that this search hasn't found.
  act(() => tellOperated({strategyId: 3, actionType: 1}));
  expect(cards()).toEqual([`${summer}112030`, `${winter}40060`]);
  // The user has emptied his whole collection.
  act(() => tellOperated({actionType: 5}));
  expect(cards()).toEqual([`${summer}111930`, `${winter}40060`]);
  expect(marked()).toEqual(['点赞 11']);

  fireEvent.click(screen.getByText('冬日攻略'));
  expect(opened.mock.lastCall?.[0]).toMatchObject({
    routeName: 'StrategyDetail',
    params: {strategyId: 2, strategyName: '冬日攻略', formType: 10},
  });
  expect(tellPress).toHaveBeenCalledWith({searchText: '攻略', name: '冬日攻略', id: '2', index: 1});
});
