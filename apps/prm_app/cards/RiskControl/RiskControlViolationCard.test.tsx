/*
 * Runs the risk control card against a faked API and follows one user through it: he opens the tab
 * of agents, shows more rows, changes the filter, meets a failure, retries and comes back later.
 * The steps build on each other, so their order matters.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {channelMetricsApi} from '../../api';
import {InChartHost, openChartPage} from '../../chartPage/chartPage.sample';
import {RiskControlViolationCard} from './RiskControlViolationCard';

it('asks anew only for what a filter concerns, and begins where the user left it', async () => {
  const trend = vi.spyOn(channelMetricsApi, 'getPerformanceAccountClosureTrend').mockResolvedValue({});
  const rates = vi.spyOn(channelMetricsApi, 'getPerformanceApprovalRate').mockResolvedValue({});
  // Eleven agents, one more than the table shows at first, so 代理10 appears only after a click on
  // 查看更多.
  const companyVOList = Array.from({length: 11}, (_, at) => ({
    firstAgentCompanyName: `代理${at}`,
    closureCnt: 11 - at,
  }));
  const agents = vi.spyOn(channelMetricsApi, 'getPerformanceBrokenAgent').mockResolvedValue({companyVOList});
  const {unmount} = render(<RiskControlViolationCard departmentList={[]} />, {wrapper: InChartHost});
  await openChartPage();
  const chart = screen.getByTitle('网页');
  fireEvent.click(screen.getByText('违规代理'));
  await screen.findByText('代理9');
  // The very same element must still be there, as a chart that is mounted anew would load its page
  // again.
  expect(screen.getByTitle('网页')).toBe(chart);
  expect(screen.queryByText('代理10')).toBeNull();
  fireEvent.click(screen.getByText('查看更多'));
  await screen.findByText('代理10');

  // Fails only the next request; the retry gets the rows again.
  agents.mockRejectedValueOnce(new Error('offline'));
  fireEvent.click(screen.getByText('黑五类封停'));
  const [retry] = await screen.findAllByText('点击重新加载');
  expect(screen.queryByText('代理9')).toBeNull();
  fireEvent.click(retry as HTMLElement);
  await screen.findAllByText('代理9');
  // The agents were asked for three times: at the start, for the filter and for the retry. The
  // other two requests don't depend on this filter and must stay at one.
  expect([trend, rates, agents].map(({mock}) => mock.calls.length)).toEqual([1, 1, 3]);
  expect(agents).toHaveBeenLastCalledWith(
    {dateDimension: 'THIS_MONTH', blackClosureCnt: true},
    expect.anything(),
  );

  // A fresh mount has no state of its own left, so the filter can only come from what was stored.
  unmount();
  render(<RiskControlViolationCard departmentList={[]} />, {wrapper: InChartHost});
  await screen.findByText('代理9');
  expect(agents).toHaveBeenLastCalledWith(
    expect.objectContaining({blackClosureCnt: true}),
    expect.anything(),
  );
});
