import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {SortableList} from './SortableList';

it('moves a row as far as the finger has gone before the screen shows its way', async () => {
  const onSorted = vi.fn();
  const [first, second, third] = [
    {id: 1, name: '美妆'},
    {id: 2, name: '食品'},
    {id: 3, name: '汽车'},
  ];
  const rows = [first, second, third];
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    const inside = rows.filter(({name}) => this.textContent.includes(name));
    return new DOMRect(0, rows.indexOf(inside[0] ?? first) * 50, 300, inside.length * 50);
  });
  render(<SortableList items={rows} handle="=" renderItem={({name}) => name} onSorted={onSorted} />);
  const handle = screen.getByLabelText('拖动汽车');
  // Nothing is drawn between the events.
  act(() => {
    fireEvent.touchStart(handle, {touches: [{clientX: 0, clientY: 125}]});
    fireEvent.touchMove(handle, {touches: [{clientX: 0, clientY: 75}]});
    fireEvent.touchMove(handle, {touches: [{clientX: 0, clientY: 25}]});
    fireEvent.touchEnd(handle);
  });
  await vi.waitFor(() => expect(onSorted.mock.calls).toEqual([[[third, first, second]]]));
  // For 50 ms after a drag no click gets through, not even one of the next test.
  await new Promise(end => void setTimeout(end, 60));
});
