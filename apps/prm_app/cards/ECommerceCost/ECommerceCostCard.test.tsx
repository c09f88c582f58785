/*
 * Follows the chart through three settings of one filter and checks which lines are visible after
 * each. It also checks that a line the user has hidden stays hidden when the next answer arrives.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {InChartHost, openChartPage} from '../../chartPage/chartPage.sample';
import {channelMetricsApi} from '../../api';
import {ECommerceCostCard} from './ECommerceCostCard';

const days = [{date: '2024-05-14', cost: 20_000}];
/**
 * The name doubles as the id, so an industry keeps its key from one answer to the next.
 */
const answer = (...industries: string[]) => ({
  totalVO: {totalCost: 20_000, dateVOList: days},
  industryVOList: industries.map(name => ({
    firstIndustryId: name,
    firstIndustryName: name,
    dateVOList: days,
  })),
});

it('shows every industry but the one that the user took away, and the sum only where it stands alone', async () => {
  // The answers are used up in the order of the requests; the last has a total but no industries.
  const ask = vi
    .spyOn(channelMetricsApi, 'getDrainageECommerceIndustry')
    .mockResolvedValueOnce(answer('美妆', '食品'))
    .mockResolvedValueOnce(answer('美妆', '食品', '汽车'))
    .mockResolvedValueOnce({...answer(), industryVOList: null});
  render(<ECommerceCostCard departmentList={[]} />, {wrapper: InChartHost});
  const chart = await openChartPage();
  const see = (...names: string[]) => vi.waitFor(() => expect(chart.shownNames()).toEqual(names));
  await see('美妆', '食品');
  await chart.press('食品');
  await see('美妆');

  fireEvent.click(screen.getByText('自运营'));
  // 汽车 is new and shows at once, while 食品 is in the answer but stays hidden.
  await see('美妆', '汽车');

  fireEvent.click(screen.getByText('非自运营'));
  await see('总消耗');
  expect(ask.mock.calls.map(([{selfOp}]) => selfOp)).toEqual([0, 1, 2]);
});
