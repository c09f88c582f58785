import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {Text} from 'vantel';
import {SwipeActionList} from './SwipeActionList';

const rows = Array.from({length: 30}, (_, id) => ({id, name: `客户${id}`}));
const shared = {
  keyOf: ({id}: {id: number}) => String(id),
  actionsOf: () => [],
  onRowPress() {},
  isRefreshing: false,
  onRefresh() {},
};

it('draws only the row anew whose conversation has changed', async () => {
  const renderRow = vi.fn(({name}: {id: number; name: string}) => <Text>{name}</Text>);
  const list = (shown: typeof rows) => (
    <SwipeActionList {...shared} rows={shown} renderRow={one => renderRow(one)} />
  );
  const {rerender} = render(list(rows));
  await screen.findByText('客户11');
  renderRow.mockClear();
  // A message has come: its conversation moves to the top.
  rerender(list([{id: 7, name: '新消息'}, ...rows.toSpliced(7, 1)]));
  await screen.findByText('新消息');
  expect(renderRow.mock.calls.map(([{id}]) => id)).toEqual([7]);
});

it('reaches its end also before its last rows are drawn', () => {
  const reachEnd = vi.fn();
  render(
    <SwipeActionList
      {...shared}
      rows={rows}
      renderRow={({name}) => <Text>{name}</Text>}
      onEndReached={reachEnd}
    />,
  );
  expect(screen.queryByText('客户29')).toBeNull();
  let above: Element | null = screen.getByText('客户0');
  for (; above; above = above.parentElement) fireEvent.scroll(above);
  expect(reachEnd).toHaveBeenCalled();
});
