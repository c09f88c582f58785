/*
 * Tests what the realtime GMV card shows after a failed refresh and after a change of department.
 * The clock is moved between requests, so the displayed time tells which answer the figures belong
 * to.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {InChartHost, openChartPage} from '../../chartPage/chartPage.sample';
import {channelMetricsApi} from '../../api';
import {toNode} from '../../components/home/departments';
import {CorribGmvCard} from './CorribGmvCard';

const path = (departmentId: number) => [toNode({departmentId, departmentShowName: '渠道', level: 1})];

it("keeps its figures and their time when a refresh fails, but never shows another department's", async () => {
  // Only Date is faked; real timers keep the waiting helpers working.
  vi.useFakeTimers({now: new Date('2024-05-15T09:05:00+08:00'), toFake: ['Date']});
  const ask = vi.spyOn(channelMetricsApi, 'getCorribGmv').mockResolvedValue({
    realtimeGmvCost: 609_180,
    realtimeGmvQoq: 0.2,
    performanceList: [{hour: '0:00', performanceCost: 609_180}],
  });
  const {rerender} = render(<CorribGmvCard departmentList={path(1)} />, {wrapper: InChartHost});
  await openChartPage();
  // 609,180 is shown in ten thousands: 60.918, rounded to 60.92.
  await screen.findByText('60.92');
  expect([screen.queryByText('09'), screen.queryByText('05')]).not.toContain(null);

  vi.setSystemTime(new Date('2024-05-15T14:31:00+08:00'));
  ask.mockRejectedValue(new Error('offline'));
  fireEvent.click(screen.getByText('刷新'));
  await screen.findByText('加载中...');
  await vi.waitFor(() => expect(screen.queryByText('加载中...')).toBeNull());
  // The old amount and the old hour stay together, although it is 14:31 by now.
  expect([screen.queryByText('60.92'), screen.queryByText('09')]).not.toContain(null);

  // Requests still fail here, so the other department has nothing to show but the retry.
  rerender(<CorribGmvCard departmentList={path(2)} />);
  expect(screen.queryByText('60.92')).toBeNull();
  const retry = await screen.findByText('点击重新加载');
  ask.mockResolvedValue({realtimeGmvCost: 1000});
  fireEvent.click(retry);
  await screen.findByText('1,000');
  expect(ask).toHaveBeenLastCalledWith({deptId: 2}, expect.anything());
  // A successful answer brings the new hour with it.
  expect(screen.queryByText('14')).not.toBeNull();
});
