import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {SortableGrid} from './SortableGrid';

it("moves a tile by a long press on its picture, without an iPhone's menu for pictures", () => {
  render(
    <SortableGrid items={[{id: 1}]} columns={5} renderItem={() => <img alt="拜访" />} onSorted={() => {}} />,
  );
  expect(screen.getByRole('group').style).toHaveProperty('WebkitTouchCallout', 'none');
});

it('lets the page scroll again once a tile is put down', async () => {
  const onDragChange = vi.fn();
  render(
    <SortableGrid
      items={[{id: 1}]}
      columns={5}
      renderItem={() => '拜访'}
      onSorted={() => {}}
      onDragChange={onDragChange}
    />,
  );
  fireEvent.keyDown(screen.getByRole('group'), {code: 'Space'});
  await vi.waitFor(() => {
    fireEvent.keyDown(document, {code: 'Space'});
    expect(onDragChange.mock.calls).toEqual([[true], [false]]);
  });
});
