/*
 * Checks the date arithmetic of the calendar without drawing anything: quick ranges, the effect of
 * a tap on a range, and the layout of pages. The clock is set to Wednesday 15 May 2024, 10:30,
 * before each test, and a test that needs another moment moves it.
 */
import {beforeEach, expect, it, vi} from 'vitest';
import {extendRange, gridRows, pageOf} from './grid';
import {getQuickValue, type QuickOption} from './quickRanges';

/**
 * A bare date would be parsed as UTC and could land on the previous day in western time zones.
 * With a time added it is read as local time.
 */
const at = (text: string) => new Date(`${text.includes(' ') ? text : `${text} 00:00`}`.replace(' ', 'T'));
const whole = (first: string, last: string) => [at(first), at(`${last} 23:59:59.999`)];

beforeEach(() => void vi.useFakeTimers({now: at('2024-05-15 10:30')}));

// The last case starts at 08:00 and ends at a midnight, yet has to cover both days in full.
it.each<[QuickOption, string, string]>([
  ['today', '2024-05-15', '2024-05-15'],
  ['week', '2024-05-13', '2024-05-19'],
  ['month', '2024-05-01', '2024-05-31'],
  ['lastMonth', '2024-04-01', '2024-04-30'],
  ['bimonthly', '2024-05-01', '2024-06-30'],
  [
    {label: '春节', value: 'spring', dates: [at('2024-02-10 08:00'), at('2024-02-17')]},
    '2024-02-10',
    '2024-02-17',
  ],
])('knows the days of %j', (option, first, last) => {
  expect(getQuickValue(option)).toEqual(whole(first, last));
});

it('keeps quick ranges at the edges of time', () => {
  vi.setSystemTime(at('2024-06-30 23:59')); // a Sunday
  // Weeks start on Monday, so this Sunday closes the week of the 24th.
  expect(getQuickValue('week')).toEqual(whole('2024-06-24', '2024-06-30'));
  expect(getQuickValue('bimonthly')).toEqual(whole('2024-05-01', '2024-06-30'));
  // A limit at noon still opens its whole day.
  expect(getQuickValue('week', at('2024-06-26 12:00'))).toEqual(whole('2024-06-26', '2024-06-30'));
  // November has 30 days, so stepping back from the 31st must not spill into December.
  vi.setSystemTime(at('2024-12-31'));
  expect(getQuickValue('bimonthly')).toEqual(whole('2024-11-01', '2024-12-31'));
  // A built-in key inside an option without dates yields nothing here; the quick select component
  // swaps in the key itself.
  expect(getQuickValue({label: '', value: 'month'})).toEqual([]);
});

// Columns are the mode, the selected range, the tapped day and the expected range. Ranges of one
// cell grow in either direction, longer ones are replaced.
it.each([
  ['day', '2024-05-03', '2024-05-03', '2024-05-01', '2024-05-01', '2024-05-03'],
  ['day', '2024-05-01', '2024-05-03', '2024-05-10', '2024-05-10', '2024-05-10'],
  ['week', '2024-05-06', '2024-05-12', '2024-05-20', '2024-05-06', '2024-05-26'],
  ['week', '2024-05-06', '2024-05-12', '2024-05-06', '2024-05-06', '2024-05-12'],
  ['week', '2024-05-06', '2024-05-26', '2024-04-29', '2024-04-29', '2024-05-05'],
  ['month', '2024-03-01', '2024-03-31', '2024-01-01', '2024-01-01', '2024-03-31'],
  ['month', '2024-01-01', '2024-03-31', '2024-02-01', '2024-02-01', '2024-02-29'],
] as const)('by %s, %s to %s and a tap on %s', (mode, from, to, tapped, first, last) => {
  expect(extendRange(mode, whole(from, to), at(tapped))).toEqual(whole(first, last));
});

it('lays out months of all lengths', () => {
  const rows = (mode: 'day' | 'week', month: string, minDate?: Date) =>
    gridRows({mode, page: pageOf(at(month), mode), selection: [], limits: {minDate}});
  const columns = {day: 7, week: 2, month: 3};
  const months = gridRows({mode: 'month', page: 2024, selection: [], limits: {}, columns});
  expect(months.map(row => row.length)).toEqual([3, 3, 3, 3]);
  // This month starts on a Sunday and has 28 days, so it fills four rows without days of its
  // neighbours.
  const february = rows('day', '2026-02-01').flat();
  expect(february.map(cell => cell?.label)).toEqual(Array.from({length: 28}, (_, day) => String(day + 1)));

  // The limit falls on the Tuesday of the first week, which is therefore off as a whole. Five
  // weeks in rows of three leave one empty place.
  const weeks = rows('week', '2024-05-01', at('2024-04-30')).flat();
  expect(weeks.map(cell => cell && `${cell.label}${cell.isDisabled ? ' off' : ''}`)).toEqual([
    '04-29~05-05 off',
    '05-06~05-12',
    '05-13~05-19',
    '05-20~05-26',
    '05-27~06-02',
    undefined,
  ]);
});
