import {addDays, endOfMonth, isoDay, startOfDay, startOfMonth} from 'vantel/inner';

// Ranges of days, both ends included, and the periods that they are compared with.

export type DateRange = readonly [start: Date, end: Date];

export const isoRange = ([start, end]: DateRange): readonly [string, string] => [isoDay(start), isoDay(end)];

const DAY = 24 * 60 * 60 * 1000;

/**
 * The number of days in the range. It is rounded because a day on which the clocks change is an hour longer or shorter.
 */
export const dayCount = ([start, end]: DateRange): number =>
  Math.round((startOfDay(end).getTime() - startOfDay(start).getTime()) / DAY) + 1;

const move = ([start, end]: DateRange, days: number): DateRange => [addDays(start, days), addDays(end, days)];

/** The same day of another month, or that month's last one. */
export function addMonths(date: Date, months: number): Date {
  const last = endOfMonth(startOfMonth(date, months));
  return new Date(last.getFullYear(), last.getMonth(), Math.min(date.getDate(), last.getDate()));
}

/** The number of whole months between the two days. */
export function wholeMonths([start, end]: DateRange): number {
  if (end < start) return -wholeMonths([end, start]);
  const months = (end.getFullYear() - start.getFullYear()) * 12 + end.getMonth() - start.getMonth();
  return addMonths(start, months) > end ? months - 1 : months;
}

const isMonthEnd = (date: Date) => addDays(date, 1).getDate() === 1;

/** From a month's first day to a month's last. */
export const isWholeMonths = ([start, end]: DateRange): boolean => start.getDate() === 1 && isMonthEnd(end);

/** The range of as many days that ends on the day before this one. */
export const daysBefore = (range: DateRange): DateRange => move(range, -dayCount(range));

/** The range moved back by whole weeks, as many as it takes for the two not to overlap. Its weekdays stay the same. */
export const weeksBefore = (range: DateRange): DateRange => move(range, -7 * Math.ceil(dayCount(range) / 7));

/**
 * The range moved back by as many months as it touches. It begins on a first day, and its end stays a month's last day
 * if it was one.
 */
export function monthsBefore(range: DateRange, months = wholeMonths(range) + 1): DateRange {
  const [start, end] = range;
  const day = addMonths(end, -months);
  return [startOfMonth(start, -months), isMonthEnd(end) ? startOfDay(endOfMonth(day)) : day];
}

/** The period that a range is compared with: for whole months as many months before, for others as many days before. */
export function periodBefore(range: DateRange, {isMonthToDate = false} = {}): DateRange {
  const countsInMonths = isWholeMonths(range) || (isMonthToDate && range[0].getDate() === 1);
  return countsInMonths ? monthsBefore(range) : daysBefore(range);
}

/**
 * The block of 1, 2, 3 or 12 months of the year that holds the date, or the block `offset` months away. It ends with
 * the last moment of its last day.
 */
export function monthBlock(date: Date, size: 1 | 2 | 3 | 12, offset = 0): DateRange {
  const first = startOfMonth(date, offset - (date.getMonth() % size));
  return [first, endOfMonth(startOfMonth(first, size - 1))];
}
