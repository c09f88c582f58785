/*
 * Takes the card through a series of answers: one that withholds the sums, one that allows them,
 * and two that list the same lines in opposite order. Each click on a period serves to fetch the
 * next answer, so the mock has to be changed before the click. The chart is observed through the
 * helper that openChartPage returns.
 */
import {appStorage} from '@library/common/session';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {channelMetricsApi} from '../../api';
import {InChartHost, openChartPage} from '../../chartPage/chartPage.sample';
import {DirectCustomerCostCard} from './DirectCustomerCostCard';

it('shows sums only to those who may see them, two lines of one name apart, and hides a line by its name', async () => {
  // A period that only other cards offer.
  await appStorage.setItem('prm_app_DIRECT_CUSTOMER_COST', JSON.stringify({dateDimension: 'THIS_MONTH'}));
  // Both lines are named AD, and each lacks something: the first its share, the second its list of
  // days.
  const answer = {
    authPermeability: false,
    performanceList: [
      {id: 1, name: 'AD', totalCost: 0, permeabilityList: [{date: '2024-05-14', costPermeability: 0.4}]},
      {id: 2, name: 'AD', totalCost: 12_345, costPermeability: 0.12345, permeabilityList: null},
    ],
  };
  const ask = vi.spyOn(channelMetricsApi, 'getDirectDeptPerformance').mockResolvedValue(answer);
  render(<DirectCustomerCostCard departmentList={[]} />, {wrapper: InChartHost});
  const chart = await openChartPage();
  await vi.waitFor(() => expect(chart.shownNames()).toEqual(['AD', 'AD']));
  expect(screen.queryByText('渗透趋势')).toBeNull();

  ask.mockResolvedValue({...answer, authPermeability: true});
  fireEvent.click(screen.getByText('近30天'));
  await screen.findByText('渗透趋势');
  // The stored THIS_MONTH never reaches the API; the first request already asks for seven days.
  expect(ask.mock.calls.map(([fields]) => fields)).toEqual([
    {dateDimension: 'LAST_7_DAYS'},
    {dateDimension: 'LAST_30_DAYS'},
  ]);
  // Collects, for each label, the text that stands right after it, one per business line.
  const written = ['贡献消耗值', '消耗渗透率'].map(label =>
    screen.getAllByText(label).map(one => one.nextElementSibling?.textContent),
  );
  // A cost of 0 is written as a dash, like the missing share; 12,345 is 1.2345万 and appears as
  // 1.23万.
  expect(written).toEqual([
    ['-', '1.23万'],
    ['-', '12.34%'],
  ]);

  const lines = ['搜索', '本地'].map((name, id) => ({...answer.performanceList[0], id, name}));
  ask.mockResolvedValue({performanceList: lines});
  fireEvent.click(screen.getByText('近7天'));
  await vi.waitFor(() => expect(chart.shownNames()).toEqual(['搜索', '本地']));
  await chart.press('搜索');
  // The reversed list shows whether hiding follows the name or the position.
  ask.mockResolvedValue({performanceList: lines.toReversed()});
  fireEvent.click(screen.getByText('近30天'));
  // The legend's new order proves that the new answer has arrived. The shown names alone would
  // not, as they were 本地 alone before it too.
  await vi.waitFor(() => expect(chart.told()?.legendList).toMatchObject([{name: '本地'}, {name: '搜索'}]));
  expect(chart.shownNames()).toEqual(['本地']);
});
