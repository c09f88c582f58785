import {act, fireEvent, render, renderHook, screen} from '@testing-library/react';
import {InfiniteScrollTable} from '@norrvik-tesk/vantel';
import {expect, it, vi} from 'vitest';
import {useLoadMore} from './useLoadMore';

it('asks for rows until the total is there, and again after a refresh with the same total', async () => {
  vi.useFakeTimers();
  const onEndReached = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(undefined);
  const {result, rerender} = renderHook(useLoadMore, {initialProps: {rows: 20, total: 45, onEndReached}});
  const reach = async () => {
    act(() => result.current.reachEnd());
    expect(result.current.loadStatus).toBe('loading');
    await act(() => vi.advanceTimersByTimeAsync(100));
  };
  await reach();
  expect(result.current.loadStatus).toBe('fail');
  // The page has asked again by itself.
  rerender({rows: 25, total: 45, onEndReached});
  expect(result.current.loadStatus).toBe('');
  onEndReached.mockRejectedValueOnce(new Error('offline'));
  await reach();
  act(() => result.current.retry());
  rerender({rows: 40, total: 45, onEndReached});
  await act(() => vi.advanceTimersByTimeAsync(0));
  expect(result.current.loadStatus).toBe('');
  rerender({rows: 45, total: 45, onEndReached});
  await reach();
  expect(result.current.loadStatus).toBe('loaded');
  act(() => result.current.reachEnd());
  expect(result.current.loadStatus).toBe('loaded');
  rerender({rows: 20, total: 45, onEndReached});
  expect(result.current.loadStatus).toBe('');
  vi.useRealTimers();
});

it('goes on after the end when the page has loaded more rows anew', async () => {
  vi.useFakeTimers();
  const onEndReached = vi.fn(async () => false);
  const {result, rerender} = renderHook(useLoadMore, {initialProps: {rows: 25, onEndReached}});
  act(() => result.current.reachEnd());
  await act(() => vi.advanceTimersByTimeAsync(100));
  expect(result.current.loadStatus).toBe('loaded');
  rerender({rows: 40, onEndReached});
  expect(result.current.loadStatus).toBe('');
  vi.useRealTimers();
});

it('tells the next order of a column with the orders from before, and takes the others away', () => {
  const sorts: unknown[] = [];
  const columns = [
    {key: 'cost', title: '消耗', sortabled: true},
    {key: 'visits', title: '拜访', sortabled: true, sortDirections: ['descend', 'ascend'] as const},
  ];
  render(
    <InfiniteScrollTable
      columns={columns}
      data={[{key: 1, cost: 5, visits: 2}]}
      onTableSort={({key, order, orderList}) => sorts.push([key, order, orderList.map(one => one.order)])}
    />,
  );
  for (const title of ['消耗', '消耗', '拜访', '拜访', '消耗']) fireEvent.click(screen.getByText(title));
  expect(sorts).toEqual([
    ['cost', 'ascend', ['', '']],
    ['cost', 'descend', ['ascend', '']],
    ['visits', 'descend', ['descend', '']],
    ['visits', 'ascend', ['', 'descend']],
    ['cost', 'ascend', ['', 'ascend']],
  ]);
});

it('draws no row again because the table is drawn', () => {
  const draw = vi.fn((name: string) => name);
  const columns = [{key: 'name', title: '客户', render: draw}];
  const data = ['晨光面馆', '启航代理', '云顶茶饮'].map((name, key) => ({key: `${key}`, name}));
  const table = (className: string) => (
    <InfiniteScrollTable className={className} columns={columns} data={data} rowsHeight={{1: 40}} />
  );
  const {rerender} = render(table('one'));
  draw.mockClear();
  rerender(table('other'));
  expect(draw).not.toHaveBeenCalled();
});
