import {toDate} from '@library/shared/dates';
import {addDays, isoDay, startOfMonth} from 'vantel/inner';

/** Marks of days: "2024-05-14" with the colour of its dot. */
export type MarkedDates = Readonly<Record<string, {readonly marked?: boolean; readonly dotColor?: string}>>;

/** From Sunday to Saturday. */
export const weekOf = (date: Date): readonly Date[] =>
  Array.from({length: 7}, (_, at) => addDays(date, at - date.getDay()));

/** The selected day, "2024-05-14", as a date; today if it isn't known. */
export function shownDay(day: string): Date {
  const date = toDate(day);
  return Number.isNaN(date.getTime()) ? new Date() : date;
}

/** A month's weeks; the days of its neighbours are left out. */
export function weeksOf(month: Date): readonly (readonly (Date | undefined)[])[] {
  const weeks: (Date | undefined)[][] = [];
  for (let sunday = weekOf(month)[0]!; sunday < startOfMonth(month, 1); sunday = addDays(sunday, 7)) {
    weeks.push(weekOf(sunday).map(day => (day.getMonth() === month.getMonth() ? day : undefined)));
  }
  return weeks;
}

export const today = () => isoDay(new Date());

/** The first day of this month, or of one so many months away. */
export const monthFromNow = (months: number) => startOfMonth(new Date(), months);
