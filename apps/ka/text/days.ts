import {type DateInput, dayName, toDate, weekdayName, writeDate} from '@library/shared/dates';

export {timeLabel as formatCommentDate} from '@library/shared/dates';
/** Stands ready: no page of this app shows such days yet. */
export {getDateRangeStr} from '@library/shared/dates';

/** The day in a link, a message or an answer, as "2024-05-15"; `undefined` if the text names none. */
export function dayOf(named: unknown): string | undefined {
  const date = typeof named === 'string' && /^\d{4}[-/]\d{1,2}[-/]\d/.test(named) ? toDate(named) : undefined;
  return date && !Number.isNaN(date.getTime()) ? writeDate(date) : undefined;
}

const DAY = 'M月D日';
const withYear = (pattern: string) => `YYYY年${pattern}`;

const yearOf = (date: DateInput) => toDate(date).getFullYear();
const isBeforeThisYear = (date: DateInput) => yearOf(date) < new Date().getFullYear();

/** "今天 5月15日", "周三 5月8日", with the year if it is a former one. */
export const formatDateWithWeeks = (date: DateInput, format = DAY): string =>
  `${dayName(date) || weekdayName(date)} ${writeDate(date, isBeforeThisYear(date) ? withYear(DAY) : format)}`;

type DayStyle = {suffixDateformat?: string; showSuffixDate?: boolean};

/** Stands ready. The last days by their names, with `showSuffixDate` also by their dates: "昨天", "昨天5月14日", "5月8日". */
export function formatDate(
  date: DateInput,
  {suffixDateformat = DAY, showSuffixDate = false}: DayStyle = {},
): string {
  if (isBeforeThisYear(date)) return writeDate(date, withYear(suffixDateformat));
  const name = dayName(date);
  return name && !showSuffixDate ? name : name + writeDate(date, suffixDateformat);
}

/** The days that a card's figures cover: "5月14日", "5月1日 ~ 5月14日". Years are left out if all days are of this one. */
export function formatDailyReportCardDate(days?: readonly (DateInput | null | undefined)[]): string {
  if (!days || days.length < 2) return '';
  const [start, end] = days;
  const isOneYear = start && end && yearOf(start) === yearOf(end);
  const textOf = (date: DateInput | null | undefined) => {
    if (!date) return '';
    const isThisYear = yearOf(date) === new Date().getFullYear();
    return writeDate(date, isThisYear && isOneYear ? DAY : withYear(DAY));
  };
  return [...new Set([textOf(start), textOf(end)])].join(' ~ ');
}
