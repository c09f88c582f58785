import {
  type DateInput,
  type DateRange,
  getDateRangeStr,
  isoRange,
  toDate,
  writeDate,
} from '@library/shared/dates';
import {movePoint} from '@library/shared/format';
import {addDays, endOfMonth, startOfMonth, startOfWeek} from 'vantel/inner';

// Stands ready: no page of this app shows budgets yet.
// A budget is given by months or by ranges of days: in ten thousands of yuan on the screen, in yuan by the back end.

export const MONTH_DIMENSION = 'month';
export const DAY_DIMENSION = 'day';
type Dimension = typeof MONTH_DIMENSION | typeof DAY_DIMENSION;

type Amount = number | string | null;
/** With a month ("2024-3") or with two days. */
export type BudgetRow = {date?: string; start?: string; end?: string; budget?: Amount};
export type BackendBudgetRow = {
  budget_date?: string;
  budget_date_day_start?: string;
  budget_date_day_end?: string;
  budget_amount?: number;
};

const weekOf = (day: Date): DateRange => [startOfWeek(day), addDays(startOfWeek(day), 6)];
const monthOf = (day: Date): DateRange => [startOfMonth(day), endOfMonth(day)];

const namedRanges = (): readonly (readonly [name: string, days: DateRange])[] => {
  const today = new Date();
  return [
    ['本周', weekOf(today)],
    ['本月', monthOf(today)],
    ['上周', weekOf(addDays(today, -7))],
    ['上月', monthOf(startOfMonth(today, -1))],
  ];
};

type DayDateStyle = {seg?: '-' | '/'; delimiter?: string; tips?: boolean};
export type DayDateText = {date: string; start?: string; end?: string};

/** "2024-03-01 ~ 03-31"; with `tips` this and the last week and month are named before it. */
export function formatDayDate(
  start: DateInput = '',
  end: DateInput = '',
  {seg = '-', delimiter = '~', tips = false}: DayDateStyle = {},
): DayDateText {
  if (!getDateRangeStr([start, end])) return {date: ''};
  const range = [toDate(start), toDate(end)] as const;
  const [first, last] = isoRange(range);
  const short = first.slice(0, 4) === last.slice(0, 4) ? last.slice(5) : last;
  const name =
    tips && namedRanges().find(([, days]) => String(isoRange(days)) === String([first, last]))?.[0];
  const text = `${first.replaceAll('-', seg)} ${delimiter} ${short.replaceAll('-', seg)}`;
  return {date: name ? `${name} ${text}` : text, start: first, end: last};
}

/** Converts budgets for the screen. */
export const formateCustomerBudget = (rows: readonly BackendBudgetRow[], dimension: Dimension) =>
  rows.map(({budget_amount, budget_date, budget_date_day_start, budget_date_day_end}) => ({
    budget: budget_amount ? movePoint(budget_amount, -4) : '',
    ...(dimension === DAY_DIMENSION
      ? formatDayDate(budget_date_day_start, budget_date_day_end)
      : budget_date && {date: writeDate(budget_date, 'YYYY-MM')}),
  }));

/** To the cent: 0.57 are 5700 yuan. */
const inYuan = (budget: Amount | undefined) =>
  budget ? {budget_amount: Number(Number(movePoint(Number(budget), 4)).toFixed(2))} : {};

/** Converts budgets for the back end. */
export const buildBudget = (rows: readonly BudgetRow[], dimension: Dimension): BackendBudgetRow[] =>
  rows.map(({date, start, end, budget}) => {
    if (dimension === DAY_DIMENSION) {
      const days = start && end ? {budget_date_day_start: start, budget_date_day_end: end} : {};
      return {...days, ...inYuan(budget)};
    }
    return date ? {budget_date: writeDate(date, 'YYYY-MM-01'), ...inYuan(budget)} : {};
  });

/** The earliest start and the latest end. */
export function getSelectDateByBudgetList(
  rows: readonly {date: readonly [start: DateInput, end: DateInput]}[],
): Date[] {
  if (rows.length === 0) return [];
  const timesAt = (at: 0 | 1) => rows.map(({date}) => toDate(date[at]).getTime());
  return [new Date(Math.min(...timesAt(0))), new Date(Math.max(...timesAt(1)))];
}
