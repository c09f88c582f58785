import {
  type DateRange,
  isoRange,
  monthsBefore,
  periodBefore,
  toDate,
  weeksBefore,
} from '@library/shared/dates';
import {addDays, endOfMonth, isoDay, startOfMonth} from 'vantel/inner';
import type {BizWeek, DayRange} from '../../store/bizWeek';

export const DateDimensionEnum = {DAY: 'day', WEEK: 'week', MONTH: 'month', TIME: 'time'} as const;
export type DateDimension = (typeof DateDimensionEnum)[keyof typeof DateDimensionEnum];

export const dateDimensionList = [
  {value: DateDimensionEnum.DAY, label: '按日'},
  {value: DateDimensionEnum.WEEK, label: '按周'},
  {value: DateDimensionEnum.MONTH, label: '按月'},
] as const;

/** The code of the quick choice from the first of the month to yesterday. */
export const DateQuickKey = {month: 3} as const;
/** The code of the quick choice of months that is compared with the quarter before. */
export const MONTH_PRESET_TYPE = {CURR_QUARTER: 3} as const;

/** A period, and the period with which it is compared. */
export type AnalysisPeriodValue = {
  readonly dimension: DateDimension;
  readonly current: DayRange;
  readonly last: DayRange;
};

/** Figures are there up to that day. */
const daysAgo = (days: number) => isoDay(addDays(new Date(), -days));
export const yesterday = () => daysAgo(1);

const datesOf = ([start, end]: DayRange): DateRange => [toDate(start), toDate(end)];

export const callLastPeriodDateByDay = (start: string, end: string, quickKey?: number): DayRange =>
  isoRange(
    periodBefore(datesOf([start, end]), {
      isMonthToDate: end === yesterday() && quickKey === DateQuickKey.month,
    }),
  );

export const calLastPeriodDateByWeek = (range: DayRange): DayRange => isoRange(weeksBefore(datesOf(range)));

export function calLastPeriodDateByMonth([start, end]: Partial<DayRange>, preset?: number): DayRange {
  if (!start || !end) return ['-', '-'];
  const months = preset === MONTH_PRESET_TYPE.CURR_QUARTER ? 3 : undefined;
  return isoRange(monthsBefore(datesOf([start, end]), months));
}

const ending = (end: string) => (end > yesterday() ? yesterday() : end);

/** One month or two, in whatever order they were picked. */
export function convertMonth2Date(monthA: Date, monthB = monthA): DayRange {
  const [first, last] = monthA <= monthB ? [monthA, monthB] : [monthB, monthA];
  const isCurrent = isoDay(startOfMonth(last)) === isoDay(startOfMonth(new Date()));
  return [isoDay(startOfMonth(first)), isCurrent ? yesterday() : isoDay(endOfMonth(last))];
}

/** One business week or two, in whatever order they were picked. */
export function convertWeek2Date(week: DayRange, pendingWeek = week): DayRange {
  const [first, last] = week[0] <= pendingWeek[0] ? [week, pendingWeek] : [pendingWeek, week];
  return [first[0], ending(last[1])];
}

export type InitialDateOptions = {
  analysisDimension: DateDimension;
  /** Whether the scope's figures arrive a day late. */
  delayOutput?: boolean;
  date_range_start?: string;
  date_range_end?: string;
  date_quick_key?: number;
  bizWeekIns?: BizWeek;
};

/** The period with which a dimension begins. Given days replace its own. */
export function getInitialDateByAnalysisDimension({
  analysisDimension,
  delayOutput = false,
  date_range_start: givenStart,
  date_range_end: givenEnd,
  date_quick_key,
  bizWeekIns,
}: InitialDateOptions): AnalysisPeriodValue {
  const lastDay = daysAgo(delayOutput ? 2 : 1);
  const dayAfter = daysAgo(delayOutput ? 1 : 0);
  const fill = ([start, end]: DayRange): DayRange => [givenStart || start, givenEnd || end];
  if (analysisDimension === DateDimensionEnum.DAY) {
    const current = fill([lastDay, lastDay]);
    const compared = givenStart && givenEnd ? current : ([lastDay, lastDay] as const);
    return {
      dimension: analysisDimension,
      current,
      last: callLastPeriodDateByDay(...compared, date_quick_key),
    };
  }
  if (analysisDimension === DateDimensionEnum.WEEK) {
    const current = fill(bizWeekIns?.getBizInitialCurWeek(delayOutput) ?? [dayAfter, dayAfter]);
    return {dimension: analysisDimension, current, last: calLastPeriodDateByWeek(current)};
  }
  // On the first of a month this is the whole month before.
  const current = fill([isoDay(startOfMonth(toDate(lastDay))), lastDay]);
  return {dimension: analysisDimension, current, last: calLastPeriodDateByMonth(current)};
}
