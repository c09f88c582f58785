import {plainText} from './exact';

export type Figure = number | string | null | undefined;

/** Whether `Number` can read the value. An empty text counts as 0. */
export const checkNumber = (value: unknown): value is number | string =>
  value !== null && value !== undefined && !Number.isNaN(Number(value));

/** Matches the places between groups of three digits. */
export const FORMAT_MONEY = /\B(?=(\d{3})+(?!\d))/g;

/** Groups the digits in threes, in every number that the text holds. */
export function formatThousands(value: Figure | false, separator = ','): string {
  if (value === null || value === undefined || value === false) return '';
  return (typeof value === 'number' ? plainText(value) : value).replace(FORMAT_MONEY, separator);
}

/** Whether the value is a number or the text of one. An empty text is none. */
export const isNumeric = (value: Figure): value is number | string =>
  checkNumber(value) && String(value).trim() !== '';

/** Groups the digits before the point; a text that is no number stays as it is. */
export function moneyWithComma(value: Figure): string {
  if (!isNumeric(value)) return value ? String(value) : '';
  const [whole = '', ...decimals] = (typeof value === 'number' ? plainText(value) : value).split('.');
  return [formatThousands(whole), ...decimals].join('.');
}
