import {act, fireEvent, render, screen} from '@testing-library/react';
import {beforeEach, expect, it, vi} from 'vitest';
import {Calendar, CalendarCore, type CalendarProps, Provider} from '..';

beforeEach(() => void vi.useFakeTimers({now: new Date(2024, 4, 15, 10)}));

const day = (date: number) => screen.getByLabelText(`2024-05-${String(date).padStart(2, '0')}`);
const isChosen = (date: number) => day(date).getAttribute('aria-pressed') === 'true';
const press = (...things: (string | number)[]) =>
  things.forEach(thing => fireEvent.click(typeof thing === 'number' ? day(thing) : screen.getByText(thing)));

function open(props: CalendarProps) {
  const app = (changes?: CalendarProps) => (
    <Provider>
      <Calendar visible {...(changes ?? props)} />
    </Provider>
  );
  const {rerender} = render(app());
  return (changes?: CalendarProps) => rerender(app(changes));
}

it('hands over whole days, in order, whatever was tapped first', () => {
  const onChange = vi.fn();
  open({onChange});
  press('确认', 3, 1, '确认', 10, '确认');
  expect(onChange.mock.calls).toEqual([
    [undefined],
    [[new Date(2024, 4, 1), new Date(2024, 4, 3, 23, 59, 59, 999)]],
    [[new Date(2024, 4, 10), new Date(2024, 4, 10, 23, 59, 59, 999)]],
  ]);
});

it('hands over the days that a quick button names, below the right days of the week', () => {
  const onChange = vi.fn();
  open({onChange, quickSelect: ['today', 'week', 'month', 'lastMonth', 'bimonthly']});
  for (const name of ['今日', '本周', '本月', '上月', '本双月']) press(name, '确认');
  const days = onChange.mock.calls.map(([range]) =>
    range.map((date: Date) => `${date.getMonth() + 1}-${date.getDate()}`).join(' '),
  );
  expect(days).toEqual(['5-15 5-15', '5-13 5-19', '5-1 5-31', '4-1 4-30', '5-1 6-30']);
  const heads = screen.getAllByText(/^[日一二三四五六]$/).map(({textContent}) => textContent);
  expect(heads.slice(0, 7).join('')).toBe('日一二三四五六');
});

it('returns to what was confirmed last when it is left', () => {
  const onChange = vi.fn();
  open({onChange, quickSelect: ['week', 'month']});
  press('本周', '确认', 1, 2, '取消');
  expect([1, 2, 13, 19].map(isChosen)).toEqual([false, false, true, true]);
  press('本周', '确认');
  expect(onChange).toHaveBeenLastCalledWith([]);
});

it('keeps the days just tapped when the page draws itself again, and takes new ones', () => {
  const redraw = open({value: [new Date(2024, 4, 6), new Date(2024, 4, 7)]});
  press(20);
  redraw({value: [new Date(2024, 4, 6), new Date(2024, 4, 7)]});
  expect(isChosen(20)).toBe(true);
  redraw({value: [new Date(2024, 4, 6), new Date(2024, 4, 8)]});
  expect([6, 8, 20].map(isChosen)).toEqual([true, true, false]);
});

it('shows the days that count when it opens again after it was left, not the quick range of earlier ones', async () => {
  const quickSelect = ['week', 'month'] as const;
  const redraw = open({quickSelect, value: []});
  press('本月', '确认');
  const value = [new Date(2024, 4, 6), new Date(2024, 4, 8)];
  redraw({quickSelect, value});
  press('取消');
  redraw({quickSelect, value, visible: false});
  await act(() => vi.advanceTimersByTimeAsync(1000));
  redraw({quickSelect, value});
  expect([1, 6, 8, 31].map(isChosen)).toEqual([false, true, true, false]);

  redraw({quickSelect});
  press(20, '取消');
  // Nor does today look chosen, which is the 15th.
  expect([1, 15, 20, 31].map(isChosen)).toEqual([false, false, false, false]);
});

it('marks today in a calendar without a sheet whose owner has taken the value away, but not for an empty one', () => {
  const {rerender} = render(<CalendarCore value={[new Date(2024, 3, 6), new Date(2024, 3, 8)]} />);
  rerender(<CalendarCore />);
  expect(isChosen(15)).toBe(true);
  rerender(<CalendarCore value={[]} />);
  expect(isChosen(15)).toBe(false);
});

it("opens with its owner's days again after others were confirmed that he didn't take", () => {
  const quickSelect = ['month'] as const;
  const value = [new Date(2024, 4, 1), new Date(2024, 4, 31)];
  const redraw = open({quickSelect, value});
  press('本月', '确认');
  expect(isChosen(1)).toBe(false);
  redraw({quickSelect, value, visible: false});
  redraw({quickSelect, value});
  expect([1, 15, 31].map(isChosen)).toEqual([true, false, true]);
});

it('chooses a single date, also by its quick button', () => {
  const onChange = vi.fn();
  open({isRange: false, onChange, quickSelect: ['today', 'week']});
  expect(screen.queryByText('本周')).toBeNull();
  press(3, '确认', '今日', '确认', '今日', '确认');
  expect(onChange.mock.calls).toEqual([[new Date(2024, 4, 3)], [new Date(2024, 4, 15)], [undefined]]);
  expect(isChosen(15)).toBe(false);
});

it('goes as far as its arrows were pressed, however quickly', async () => {
  open({});
  const next = screen.getByLabelText('下一月');
  for (let time = 0; time < 3; time += 1) fireEvent.click(next);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(screen.getByText('08月')).toBeDefined();
  expect(screen.getByLabelText('2024-08-15')).toBeDefined();
  expect(screen.queryByLabelText('2024-05-15')).toBeNull();
});
