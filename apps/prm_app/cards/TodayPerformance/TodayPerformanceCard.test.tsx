import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {InChartHost, openChartPage} from '../../chartPage/chartPage.sample';
import {channelMetricsApi} from '../../api';
import {toNode} from '../../components/home/departments';
import {TodayPerformanceCard} from './TodayPerformanceCard';

const path = (departmentId: number) => [toNode({departmentId, departmentShowName: '渠道', level: 1})];

it("refreshes the figures but not their course, and shows none of another department's", async () => {
  const ask = vi.spyOn(channelMetricsApi, 'getTodayPerformance').mockResolvedValue({
    realtimeCost: 6_091_800,
    yesterdayQoq: -0.0512,
    bizPerformanceVOList: [{bizLineName: 'AD', realtimeCost: 3_655_080, yesterdayQoq: null}],
  });
  const askTrend = vi.spyOn(channelMetricsApi, 'getTodayPerformanceTrend').mockResolvedValue({});
  const {rerender} = render(<TodayPerformanceCard departmentList={path(1)} />, {wrapper: InChartHost});
  await screen.findByText('609.18');
  expect([screen.queryByText('-5.12%'), screen.queryByText('365.51万')]).not.toContain(null);

  fireEvent.click(screen.getByText('刷新'));
  await vi.waitFor(() => expect(ask).toHaveBeenCalledTimes(2));
  expect(askTrend).toHaveBeenCalledTimes(1);

  ask.mockRejectedValue(new Error('offline'));
  rerender(<TodayPerformanceCard departmentList={path(2)} />);
  await screen.findByText('点击重新加载');
  expect([screen.queryByText('609.18'), screen.queryByText('AD')]).toEqual([null, null]);
  expect(askTrend).toHaveBeenLastCalledWith({deptId: 2}, expect.anything());
});

it('draws no costs in an hour of which there are none yet', async () => {
  vi.spyOn(channelMetricsApi, 'getTodayPerformance').mockResolvedValue({});
  const performanceList = [
    {hour: '9:00', performanceCost: 0},
    {hour: '10:00', performanceCost: null},
  ];
  vi.spyOn(channelMetricsApi, 'getTodayPerformanceTrend').mockResolvedValue({
    performanceTrendVOList: [{bizLineId: 1, bizLineName: 'AD', performanceList}],
  });
  render(<TodayPerformanceCard departmentList={[]} />, {wrapper: InChartHost});
  const chart = await openChartPage();
  await vi.waitFor(() => expect(chart.told()).toMatchObject({dataSource: {1: [{dt: '9:00', data: 0}]}}));
});
