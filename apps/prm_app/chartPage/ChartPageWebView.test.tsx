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
  vi.useFakeTimers();
  render(chart, {wrapper: InChartHost});
  await act(() => vi.advanceTimersByTimeAsync(19_000));
  expect(screen.queryByText('加载中...')).not.toBeNull();
  await act(() => vi.advanceTimersByTimeAsync(1000));
  vi.useRealTimers();

  fireEvent.click(screen.getByText('点击重新加载'));
  expect(screen.queryByText('加载中...')).not.toBeNull();
  const page = await openChartPage();
  expect(screen.queryByText('加载中...')).toBeNull();
  expect(page.told()).toMatchObject({autoHeight: true, dataSource: {cost: [{dt: '05-14', data: 1}]}});
});
