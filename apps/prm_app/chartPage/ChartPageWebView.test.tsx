/*
 * Runs the web chart through waiting, failure, retry and drawing, and through a change from no
 * points to some. The tests render it inside InChartHost, then let openChartPage play the page: it
 * reports ready and records what it is told to draw. That helper waits on timeouts itself, so it
 * needs real timers.
 */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {InChartHost, openChartPage} from './chartPage.sample';
import {WebViewChart} from './WebViewChart';

const chart = (
  <WebViewChart
    legendList={[{key: 'cost', name: '消耗', lineType: 'line'}]}
    dataSource={{cost: [{dt: '05-14', data: 1}]}}
  />
);

it('offers a retry when the chart page does not come in time, and draws once it does', async () => {
  // Must come before the render, or the 20-second limit would run on the real clock: 19 s leave it
  // loading, one more second fails it.
  vi.useFakeTimers();
  render(chart, {wrapper: InChartHost});
  await act(() => vi.advanceTimersByTimeAsync(19_000));
  expect(screen.queryByText('加载中...')).not.toBeNull();
  await act(() => vi.advanceTimersByTimeAsync(1000));
  vi.useRealTimers();

  // It gets its address once more.
  screen.getByTitle('网页').removeAttribute('src');
  fireEvent.click(screen.getByText('点击重新加载'));
  expect(screen.queryByText('加载中...')).not.toBeNull();
  const page = await openChartPage();
  expect(screen.queryByText('加载中...')).toBeNull();
  expect(page.told()).toMatchObject({autoHeight: true, dataSource: {cost: [{dt: '05-14', data: 1}]}});
});

it('keeps a chart whose page comes at the last moment', async () => {
  const timers = vi.spyOn(globalThis, 'setTimeout');
  render(chart, {wrapper: InChartHost});
  await openChartPage();
  // A busy phone runs the timer before it is stopped.
  const timeIsUp = timers.mock.calls.find(([, delay]) => delay === 20_000)?.[0] as () => void;
  // The chart is ready by now, and the callback turns only 'loading' into 'failed', so no retry
  // appears.
  act(() => timeIsUp());
  expect(screen.queryByText('点击重新加载')).toBeNull();
});

it('draws on a new page once there is something to draw, and on the same one as long as there is', async () => {
  const chartOf = (...costs: number[]) => (
    <WebViewChart
      legendList={[{key: 'cost', name: '消耗', lineType: 'line'}]}
      dataSource={{cost: costs.map(data => ({dt: '05-14', data}))}}
    />
  );
  // Without costs the list is empty; the first point then moves the page key from 0 to 1, which
  // mounts a new frame.
  const {rerender} = render(chartOf(), {wrapper: InChartHost});
  await openChartPage();
  const empty = screen.getByTitle('网页');

  rerender(chartOf(1));
  const page = await openChartPage();
  const filled = screen.getByTitle('网页');
  expect(filled).not.toBe(empty);
  expect(page.told()).toMatchObject({dataSource: {cost: [{data: 1}]}});

  rerender(chartOf(2));
  expect(screen.getByTitle('网页')).toBe(filled);
  expect(page.told()).toMatchObject({dataSource: {cost: [{data: 2}]}});
});
