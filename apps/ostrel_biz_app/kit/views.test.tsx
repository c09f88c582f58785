/*
 * Renders the kit's views into a DOM and checks what a user would see: texts, colours, a tip that
 * goes away and a help dialog. Expected texts include the unit, since they are compared with the
 * text of the whole container. The tip's test also reads the app's storage, where closing leaves
 * its mark.
 */
import {appStorage} from '@library/common/session';
import {fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it} from 'vitest';
import {PopTip, QuestionMark, RatioText, SignedNumberText, type SignedNumberTextProps} from '.';

/**
 * The values of `signColors` in the form in which the DOM reports them.
 */
const green = 'rgb(43, 175, 61)';
const red = 'rgb(244, 79, 82)';

it.each<[string, string | undefined, SignedNumberTextProps]>([
  ['+1,234元', green, {type: 'money', value: 1234, showSigns: true}],
  ['-3.00%', red, {type: 'percent', value: -3, showSigns: true}],
  ['0元', '', {type: 'money', value: '0', showSigns: true}],
  ['-3.00%', '', {type: 'percent', value: -3}],
  ['--', '', {type: 'number', value: 'abc', unit: '个'}],
  ['3个', '', {type: 'number', value: 2.5, unit: '个'}],
  ['稳定', '', {type: 'text', value: '稳定'}],
  ['--', '', {type: 'text', value: undefined}],
])('draws %s', (text, color, props) => {
  const {container} = render(<SignedNumberText {...props} />);
  expect(container.textContent).toBe(text);
  // The first text holds the sign and the figure; the unit is a sibling after it.
  const figure = container.firstElementChild?.firstElementChild as HTMLElement;
  if (color) expect(figure.style.color || getComputedStyle(figure).color).toBe(color);
});

it('shows a tip within its days, until it is closed', async () => {
  // The Swedish locale writes a local date as 2024-01-31, the form that `effectTime` takes.
  const day = (at: number) => new Date(Date.now() + at * 86_400_000).toLocaleDateString('sv');
  const tip = (first: number, last: number) => (
    <PopTip text="新增数据" storageKey="tip" effectTime={[day(first), day(last)]} />
  );
  const {rerender} = render(tip(-3, -1));
  await Promise.resolve();
  expect(screen.queryByText('新增数据')).toBeNull();
  // The span ends today, which shows that the last day still counts.
  rerender(tip(-1, 0));
  fireEvent.click(await screen.findByText('新增数据'));
  expect(screen.queryByText('新增数据')).toBeNull();
  expect(await appStorage.getItem('tip')).toBe('{"closed":1}');
});

// 999 itself is still written out, and the limit applies to falls as well as rises.
it.each([
  [999, '+999.00%'],
  [-1000, '上周期无数据'],
])('calls a change of %s percent %s', (value, text) => {
  const {container} = render(<RatioText value={value} />);
  expect(container.textContent).toBe(text);
});

it('explains a figure, line by line', () => {
  const helpInfo = [{label: '消耗', text: '今日的消耗'}, {text: '每小时更新'}];
  render(<QuestionMark helpInfo={helpInfo} />, {wrapper: Provider});
  fireEvent.click(screen.getByLabelText('说明'));
  // The items are joined by a line break, which `\s` matches even after the query has turned it
  // into a space.
  screen.getByText(/^消耗：今日的消耗\s每小时更新$/);
});
