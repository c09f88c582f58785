import {twoDigits} from 'vantel/inner';

export type DateInput = Date | number | string;

const LOCAL = /^(\d{4})[-/](\d{1,2})(?:[-/](\d{1,2}))?(?:[ T](\d{1,2}):(\d{1,2})(?::(\d{1,2}))?(?:\.\d+)?)?$/;

/**
 * Reads a date as back ends send it, in the phone's time zone unless the text names one. Anything else gives an invalid
 * date.
 */
export function toDate(value: DateInput): Date {
  const parts = typeof value === 'string' && LOCAL.exec(value.trim());
  if (!parts) return new Date(value ?? Number.NaN);
  const [year = 0, month = 1, day = 1, hours = 0, minutes = 0, seconds = 0] = parts
    .slice(1)
    .map(part => (part === undefined ? undefined : Number(part)));
  return new Date(year, month - 1, day, hours, minutes, seconds);
}

const tokens: Readonly<Record<string, (date: Date) => string | number>> = {
  YYYY: date => date.getFullYear(),
  MM: date => twoDigits(date.getMonth() + 1),
  M: date => date.getMonth() + 1,
  DD: date => twoDigits(date.getDate()),
  D: date => date.getDate(),
  HH: date => twoDigits(date.getHours()),
  mm: date => twoDigits(date.getMinutes()),
  ss: date => twoDigits(date.getSeconds()),
};

/** Writes a date by a pattern such as "YYYY-MM-DD", "M月D日" or "HH:mm"; "--" for an invalid date. */
export const writeDate = (value: DateInput, pattern = 'YYYY-MM-DD'): string => {
  const date = toDate(value);
  if (Number.isNaN(date.getTime())) return '--';
  return pattern.replace(/YYYY|MM?|DD?|HH|mm|ss/g, token => String(tokens[token]?.(date)));
};
