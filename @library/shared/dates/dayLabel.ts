import {type DateInput, toDate, writeDate} from './dateTexts';
import {dayCount} from './ranges';

const NEAR = ['今天', '昨天', '前天'];
const WEEKDAYS = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'];

/** "今天", "昨天" or "前天"; an empty text for other days. */
export const dayName = (value: DateInput, today = new Date()): string =>
  NEAR[dayCount([toDate(value), today]) - 1] ?? '';

export const weekdayName = (value: DateInput): string => WEEKDAYS[toDate(value).getDay()] ?? '';

export type TimeLabelStyle = {
  /** Which of the days "今天", "昨天" and "前天" are written by name. */
  names?: readonly string[];
  thisYear?: string;
  otherYears?: string;
  /** Stands between the day's name and the time. */
  separator?: string;
  today?: Date;
};

/** A time as "昨天 15:35", "05-08 15:35" or "2023-12-31 15:35". */
export function timeLabel(
  value: DateInput,
  {
    names = NEAR,
    thisYear = 'MM-DD HH:mm',
    otherYears = 'YYYY-MM-DD HH:mm',
    separator = ' ',
    today = new Date(),
  }: TimeLabelStyle = {},
): string {
  const date = toDate(value);
  const name = dayName(date, today);
  if (names.includes(name)) return `${name}${separator}${writeDate(date, 'HH:mm')}`;
  return writeDate(date, date.getFullYear() === today.getFullYear() ? thisYear : otherYears);
}

/** "2022-03-01 ~ 04-15". A range over a new year has both years; without two valid days the text is empty. */
export function getDateRangeStr([start = '', end = '']: readonly [DateInput?, DateInput?]): string {
  const [first, last] = [toDate(start), toDate(end)];
  if (Number.isNaN(first.getTime()) || Number.isNaN(last.getTime())) return '';
  return first.getFullYear() === last.getFullYear()
    ? `${writeDate(first)} ~ ${writeDate(last, 'MM-DD')}`
    : `${writeDate(first)} ~${writeDate(last)}`;
}
