import {
  type DateInput,
  type DateRange,
  daysBefore,
  isoRange,
  isWholeMonths,
  monthBlock,
  periodBefore,
  toDate,
} from '@library/shared/dates';
import {isoDay, startOfMonth} from 'vantel/inner';

// Budgets go by blocks of two months: January and February, March and April …

const firstDays = (date: DateInput, offset = 0): [string, string] => {
  const [first] = monthBlock(toDate(date), 2, offset);
  return [isoDay(first), isoDay(startOfMonth(first, 1))];
};

/** The numbers of the two months: 5 and 6 for a day in May or June. */
export function get2MonthNum(date: DateInput = new Date()): [number, number] {
  const first = monthBlock(toDate(date), 2)[0].getMonth() + 1;
  return [first, first + 1];
}
/** The first days of both months. */
export const getCurr2MonthDate = (date: DateInput = new Date()) => firstDays(date);
export const getNext2MonthDate = (date: DateInput = new Date()) => firstDays(date, 2);

type Days = readonly DateInput[];

const before = (days: Days, find: (range: DateRange) => DateRange): readonly string[] => {
  const [start, end] = days;
  return start === undefined || end === undefined ? [] : isoRange(find([toDate(start), toDate(end)]));
};

/** Stands ready. Whether a period goes from a month's first day to a month's last. */
export const isContinuousMonth = (start: DateInput, end: DateInput) =>
  isWholeMonths([toDate(start), toDate(end)]);

/** The same number of days, just before. */
export const calLastPeriodDate = (days: Days) => before(days, daysBefore);
/** Like `calLastPeriodDate`, but whole months are compared with as many whole months. */
export const calLastPeriodDateBaseDay = (days: Days) => before(days, periodBefore);
