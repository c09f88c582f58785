import {act, fireEvent, render, screen} from '@testing-library/react';
import {Text} from 'vantel';
import {expect, it, vi} from 'vitest';
import {PlaceRows} from './PlaceRows';

const places = (count: number) =>
  Array.from({length: count}, (_, at) => ({name: `地点 ${at}`, latitude: at}) as never);

it('tells after each page what it has brought, and then offers the next one', async () => {
  vi.useFakeTimers();
  const fetchPage = vi
    .fn()
    .mockResolvedValueOnce({data: places(20)})
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce({data: []});
  render(<PlaceRows fetchPage={fetchPage} renderPlace={({name}) => <Text>{name}</Text>} />);
  const passed = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  const more = () => act(async () => void fireEvent.click(screen.getByText('点击加载更多')));
  await passed(0);
  screen.getByText('已加载20条数据');
  await passed(1800);
  await more();
  await more();
  await passed(1000);
  screen.getByText('已无更多加载数据');
  await passed(800);
  expect(screen.queryByText(/加载/)).toBeNull();
  expect(fetchPage.mock.calls.map(([{page}]) => page)).toEqual([1, 2, 2]);
});
