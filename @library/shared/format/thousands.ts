import {plainText} from './exact';

export type Figure = number | string | null | undefined;

/** It reads as a number, as the empty text does. */
export const checkNumber = (value: unknown): value is number | string =>
  value !== null && value !== undefined && !Number.isNaN(Number(value));

/** Before each group of three digits, counted from the end of a run of digits. */
export const FORMAT_MONEY = /\B(?=(\d{3})+(?!\d))/g;

/** Groups every run of digits. */
export function formatThousands(value: Figure | false, separator = ','): string {
  if (value === null || value === undefined || value === false) return '';
  return (typeof value === 'number' ? plainText(value) : value).replace(FORMAT_MONEY, separator);
}

/** Something that can be counted with: an empty text is none. */
export const isNumeric = (value: Figure): value is number | string =>
  checkNumber(value) && String(value).trim() !== '';

/** Groups the digits before the point; a text that is no number stays as it is. */
export function moneyWithComma(value: Figure): string {
  if (!isNumeric(value)) return value ? String(value) : '';
  const [whole = '', ...decimals] = (typeof value === 'number' ? plainText(value) : value).split('.');
  return [formatThousands(whole), ...decimals].join('.');
}
