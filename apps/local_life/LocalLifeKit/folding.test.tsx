import {act, fireEvent, render, screen} from '@testing-library/react';
import {Text} from 'vantel';
import {expect, it, vi} from 'vitest';
import {InfoRowTruncatable} from './InfoRowTruncatable';
import {SelectCollapse} from './SelectCollapse';

/** Tells the texts how high they are: the tests' document measures nothing. */
const measure = (text: string, height: number) =>
  act(() => {
    for (const element of screen.getAllByText(text)) {
      const {__reactLayoutHandler: tell} = element as {__reactLayoutHandler?: (event: object) => void};
      tell?.({nativeEvent: {layout: {height}}});
    }
  });

it('shows a text beside its label if it fits there, or else folded below it', () => {
  const {rerender} = render(<InfoRowTruncatable label="地址" text="长青路8号" />);
  measure('长青路8号', 23);
  expect(screen.getAllByText('长青路8号')).toHaveLength(1);

  rerender(<InfoRowTruncatable label="地址" text="很长的地址" />);
  measure('很长的地址', 69);
  measure('很长的地址', 69);
  fireEvent.click(screen.getByText('展开'));
  screen.getByText('收起');

  rerender(<InfoRowTruncatable label="地址" text="另一个地址" />);
  measure('另一个地址', 69);
  screen.getByText('展开');
  measure('另一个地址', 46);
  expect(screen.queryByText('展开')).toBeNull();
});

it('opens a group by its title alone, and marks it by its mark alone', () => {
  const told = vi.fn();
  const group = (isExpanded: boolean) => (
    <SelectCollapse
      label="晨光面馆"
      isExpanded={isExpanded}
      onChange={isOpen => told('open', isOpen)}
      onCheck={isChecked => told('checked', isChecked)}
    >
      <Text>内容</Text>
    </SelectCollapse>
  );
  const {rerender} = render(group(false));
  const title = screen.getByRole('button', {expanded: false});
  fireEvent.click(screen.getByRole('checkbox', {checked: false}));
  fireEvent.click(title);
  screen.getByRole('checkbox', {checked: true});
  expect(told.mock.calls).toEqual([
    ['checked', true],
    ['open', true],
  ]);

  fireEvent.click(title);
  told.mockClear();
  rerender(group(true));
  screen.getByRole('button', {expanded: true});
  expect(told).not.toHaveBeenCalled();
});
