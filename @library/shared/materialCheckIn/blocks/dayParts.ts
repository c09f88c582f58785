import {writeDate} from '@library/shared/dates';

/** A day as its wheels show it; months count from 1. */
export type DayParts = {year: number; month: number; day: number};

const countFrom = (first: number, count: number) => Array.from({length: count}, (_, at) => first + at);

export const getYearList = () => countFrom(2000, 50);
export const getMonthList = () => countFrom(1, 12);
export const getDayListByYearMonth = (year: number, month: number) =>
  countFrom(1, new Date(year, month, 0).getDate());

/** The parts of "2023-03-07"; without a day those of today. */
export function partsOf(day: string | undefined): DayParts {
  const [year = 0, month = 0, date = 0] = (day ?? writeDate(new Date())).split('-').map(Number);
  return {year, month, day: date};
}

/** The day as "2023-03-07". */
export const dayOf = ({year, month, day}: DayParts): string =>
  [year, month, day].map(part => String(part).padStart(2, '0')).join('-');

/** Changes some parts. Where the new month has no such day, the result is its last one. */
export function changed(parts: DayParts, next: Partial<DayParts>): DayParts {
  const {year, month, day} = {...parts, ...next};
  return {year, month, day: Math.min(day, getDayListByYearMonth(year, month).length)};
}
