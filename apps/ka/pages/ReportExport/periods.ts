import {type DateRange, isoRange, writeDate} from '@library/shared/dates';
import {endOfMonth, endOfWeek, startOfMonth, startOfWeek} from 'vantel/inner';

export type Period = {
  /** One of the periods that the page offers. */
  choice: string;
  label: string;
  /** "2024-05-01" */
  days: readonly [start: string, end: string];
};

export const CUSTOM = '自定义';

const write = (range: DateRange) => range.map(day => writeDate(day, 'YYYY/MM/DD')).join(' - ');

export const customPeriod = (range: DateRange): Period => ({
  choice: CUSTOM,
  label: write(range),
  days: isoRange(range),
});

export function usualPeriods(today = new Date()): readonly Period[] {
  const ranges: Readonly<Record<string, DateRange>> = {
    本月: [startOfMonth(today), endOfMonth(today)],
    本周: [startOfWeek(today), endOfWeek(today)],
    本日: [today, today],
  };
  return Object.entries(ranges).map(([name, range]) => {
    const label = `${name} ${write(range)}`;
    return {choice: label, label, days: isoRange(range)};
  });
}
