import type {DateRange} from '@library/shared/dates';
import {addDays, endOfMonth, startOfDay, startOfMonth} from 'vantel/inner';

export type PeriodName = 'TODAY' | 'YESTERDAY' | 'LAST_3_DAYS' | 'LAST_7_DAYS' | 'THIS_MONTH' | 'LAST_MONTH';

const upToYesterday = (today: Date, days: number): DateRange => [addDays(today, -days), addDays(today, -1)];

const periods: Readonly<Record<PeriodName, {label: string; range: (today: Date) => DateRange}>> = {
  TODAY: {label: '今日数据', range: today => [today, today]},
  YESTERDAY: {label: '昨日数据', range: today => upToYesterday(today, 1)},
  LAST_3_DAYS: {label: '过去3日数据', range: today => upToYesterday(today, 3)},
  LAST_7_DAYS: {label: '过去7日数据', range: today => upToYesterday(today, 7)},
  // On the first of a month this period ends before it begins, as there is nothing yet.
  THIS_MONTH: {label: '本月数据(不含今日)', range: today => [startOfMonth(today), addDays(today, -1)]},
  LAST_MONTH: {
    label: '上月数据',
    range: today => [startOfMonth(today, -1), endOfMonth(startOfMonth(today, -1))],
  },
};

const names = Object.keys(periods) as PeriodName[];

export const TIME_OPTIONS = names.map(value => ({value, label: periods[value].label}));

export const labelOf = (name: PeriodName): string => periods[name].label;

/** Today's figures have endpoints and fields of their own. */
export const isRealTime = (name: unknown): boolean => name === 'TODAY';

/** Trends of a single day go by the hour. */
export const isHourData = (name: PeriodName): boolean => name === 'TODAY' || name === 'YESTERDAY';

/** The days of the periods as of now, as a phone may leave a page open past midnight. */
export function getTimeValue(
  leftOut: readonly PeriodName[] = ['TODAY'],
): Readonly<Record<string, DateRange>> {
  const today = startOfDay(new Date());
  return Object.fromEntries(
    names.filter(name => !leftOut.includes(name)).map(name => [name, periods[name].range(today)]),
  );
}
