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
