import {act, fireEvent, render, screen} from '@testing-library/react';
import {createRef} from 'react';
import {Text} from 'vantel';
import {expect, it, vi} from 'vitest';
import {PagedList, type PagedListHandle} from './PagedList';

type Row = {name: string};
const page = (name: string, count = 20) => ({
  data: Array.from({length: count}, (_, at): Row => ({name: `${name}${at}`})),
});
const passed = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
const more = () => act(async () => void fireEvent.click(screen.getByText('点击加载更多')));
const show = ({name}: Row) => <Text>{name}</Text>;

it('tells after each page what it has brought, and then offers the next one', async () => {
  vi.useFakeTimers();
  const fetchPage = vi
    .fn()
    .mockResolvedValueOnce(page('a'))
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce({data: []});
  render(<PagedList limit={20} fetchPage={fetchPage} renderItem={show} />);
  await passed(0);
  screen.getByText('已加载20条数据');
  await passed(1800);
  await more();
  await more();
  await passed(1000);
  screen.getByText('已无更多加载数据');
  await passed(800);
  expect(screen.queryByText(/加载/)).toBeNull();
  expect(fetchPage.mock.calls.map(([{page: asked}]) => asked)).toEqual([1, 2, 2]);
});

it('keeps rows that the page has changed when further ones come, and starts over without them', async () => {
  vi.useFakeTimers();
  const fetchPage = vi.fn().mockResolvedValueOnce(page('a')).mockResolvedValue(page('b', 1));
  const list = createRef<PagedListHandle<Row>>();
  render(<PagedList ref={list} limit={20} fetchPage={fetchPage} renderItem={show} />);
  await passed(1800);
  const change = (action: (handle: PagedListHandle<Row>) => void) => act(async () => action(list.current!));

  await change(({forceUpdateList, deleteItem}) => {
    forceUpdateList(page('c', 22).data);
    deleteItem(1);
  });
  await more();
  await change(({deleteItem}) => deleteItem(0, all => [{name: String(all.length)}, ...all.slice(-2)]));
  for (const row of ['22', 'c21', 'b0']) screen.getByText(row);
  await change(({reset}) => reset());
  expect(screen.queryByText('c21')).toBeNull();
  screen.getByText('b0');
  expect(fetchPage.mock.calls.map(([{page: asked}]) => asked)).toEqual([1, 2, 1]);
});
