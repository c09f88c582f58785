import {render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {Text} from 'vantel';
import {SwipeActionList} from './SwipeActionList';

it('draws only the row anew whose conversation has changed', async () => {
  const renderRow = vi.fn(({name}: {id: number; name: string}) => <Text>{name}</Text>);
  const rows = Array.from({length: 12}, (_, id) => ({id, name: `客户${id}`}));
  const list = (shown: typeof rows) => (
    <SwipeActionList
      rows={shown}
      keyOf={({id}) => String(id)}
      renderRow={one => renderRow(one)}
      actionsOf={() => []}
      onRowPress={() => {}}
      isRefreshing={false}
      onRefresh={() => {}}
    />
  );
  const {rerender} = render(list(rows));
  await screen.findByText('客户11');
  renderRow.mockClear();
  // A message has come: its conversation moves to the top.
  rerender(list([{id: 7, name: '新消息'}, ...rows.toSpliced(7, 1)]));
  await screen.findByText('新消息');
  expect(renderRow.mock.calls.map(([{id}]) => id)).toEqual([7]);
});
