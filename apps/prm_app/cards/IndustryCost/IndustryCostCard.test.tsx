import {appStorage} from '@library/common/session';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {channelMetricsApi} from '../../api';
import {InChartHost} from '../../chartPage/chartPage.sample';
import {IndustryCostCard} from './IndustryCostCard';
import {IndustryCostTable} from './IndustryCostTable';

it('draws no industries without names when they could not be loaded, and lets load them again', async () => {
  vi.spyOn(channelMetricsApi, 'getSortedIndustry')
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({dataList: [{industryId: 7, industryName: '美妆'}]});
  const curves = vi
    .spyOn(channelMetricsApi, 'getIndustryPerformance')
    .mockResolvedValue({performanceList: [{firstIndustryId: 7, secondIndustryId: 0, performanceList: []}]});
  vi.spyOn(channelMetricsApi, 'getIndustryPerformanceTable').mockResolvedValue({
    performanceList: [{firstIndustryName: '美妆', performanceCost: 12_345}],
  });
  render(<IndustryCostCard departmentList={[]} />, {wrapper: InChartHost});

  fireEvent.click(await screen.findByText('点击重新加载'));

  await screen.findByText('美妆');
  await screen.findByText('1.23万');
  expect(curves.mock.calls.map(([fields]) => fields)).toMatchObject([{firstIndustryIds: [7]}]);
});

it('names all industries when none of those that were chosen is left', async () => {
  await appStorage.setItem(
    'prm_app_INDUSTRY_COST_INDUSTRY',
    JSON.stringify([[{value: 3, label: '汽车', level: 1}]]),
  );
  vi.spyOn(channelMetricsApi, 'getSortedIndustry').mockResolvedValue({
    dataList: [{industryId: 7, industryName: '美妆'}],
  });
  vi.spyOn(channelMetricsApi, 'getIndustryPerformance').mockResolvedValue({
    performanceList: [{firstIndustryId: 7, performanceList: []}],
  });
  vi.spyOn(channelMetricsApi, 'getIndustryPerformanceTable').mockResolvedValue({
    performanceList: [{firstIndustryName: '美妆', performanceCost: 12_345}],
  });
  render(<IndustryCostCard departmentList={[]} />, {wrapper: InChartHost});

  await screen.findByText('全部行业');
  await screen.findByText('美妆');
  await screen.findByText('1.23万');
});

it.each([
  ['are still loading', false],
  ['could not be loaded', true],
])('opens the picker at the chosen industries when these %s', async (_what, hasFailed) => {
  const [beauty, skin] = [
    {value: 7, label: '美妆', level: 1},
    {value: 71, label: '护肤', level: 2},
  ];
  await appStorage.setItem('prm_app_INDUSTRY_COST_INDUSTRY', JSON.stringify([[beauty, skin]]));
  const answers: (() => void)[] = [];
  const ask = vi
    .spyOn(channelMetricsApi, 'getSortedIndustry')
    .mockImplementation(async ({firstIndustryId}) => {
      if (firstIndustryId) return {dataList: [{industryId: 71, industryName: '护肤'}]};
      await new Promise<void>(resolve => answers.push(resolve));
      return {dataList: [{industryId: 7, industryName: '美妆'}]};
    });
  if (hasFailed) ask.mockRejectedValueOnce(new Error('offline'));
  vi.spyOn(channelMetricsApi, 'getIndustryPerformance').mockResolvedValue({});
  vi.spyOn(channelMetricsApi, 'getIndustryPerformanceTable').mockResolvedValue({});
  render(<IndustryCostCard departmentList={[]} />, {wrapper: InChartHost});

  const button = await screen.findByText('二级行业视角');
  if (hasFailed) await vi.waitFor(() => expect(channelMetricsApi.getIndustryPerformance).toHaveBeenCalled());
  fireEvent.click(button);
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  answers[0]?.();

  await screen.findByText('护肤');
});

it('shows each amount of an industry with its own change, and then that of the market', async () => {
  vi.spyOn(channelMetricsApi, 'getIndustryPerformanceTable').mockResolvedValue({
    performanceList: [
      {
        firstIndustryName: '美妆',
        performanceCost: 10_000,
        performanceRatio: 0.01,
        yesPerformanceCost: 20_000,
        yesPerformanceRatio: 0.02,
        performanceAvgCost: 30_000,
        performanceAvgRatio: 0.03,
        largeCapPerformanceAvgRatio: 0.04,
        largeCapPerformanceDiffCost: 0.05,
      },
    ],
  });
  render(<IndustryCostTable query={{dateDimension: 'LAST_7_DAYS', firstIndustryIds: [7]}} />, {
    wrapper: InChartHost,
  });
  await screen.findByText('美妆');
  expect(document.body.textContent).toContain('美妆1万+1.00%2万+2.00%3万+3.00%+4.00%+5.00%');
});
