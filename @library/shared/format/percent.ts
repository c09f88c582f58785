import {type DecimalStyle, writeDecimal} from './decimal';
import {movePoint, plainText} from './exact';
import {checkNumber, type Figure, formatThousands} from './thousands';

/**
 * Writes a percentage without the sign "%", with fewer decimals the larger it is: 0.05, 5.6, 12. A missing value gives
 * an empty text.
 */
export function formatPercent(value: Figure, separator = ','): string {
  if (!checkNumber(value) || value === '') return '';
  const [whole = '', fraction] = (typeof value === 'number' ? plainText(value) : value).split('.');
  if (!fraction || Math.abs(Number(whole)) >= 10) return formatThousands(whole, separator);
  const number = Number(value);
  if (number === 0) return '0';
  return Math.abs(number) < 0.1 ? number.toFixed(2) : number.toFixed(2).slice(0, -1);
}

/** Writes a percentage without the sign "%", with two decimals. */
export const formatPercentForFixed2 = (value: Figure, separator = ','): string =>
  checkNumber(value) && value !== '' ? formatThousands(Number(value).toFixed(2), separator) : '';

/** The values that back ends send for a change from 0, as a fraction and in percent. */
const FROM_NOTHING: readonly number[] = [9_999_999_999, 999_999_999_900];

/** Whether the value before was 0, so that the change can't be told in percent. */
export const isFromNothing = (change: number) => FROM_NOTHING.includes(Math.abs(change));

/** Writes a percentage with the sign "%". With `isFraction`, 0.1 is 10%. */
export function writePercent(
  value: number,
  {isFraction = false, ...style}: DecimalStyle & {isFraction?: boolean} = {},
): string {
  if (isFromNothing(value)) return value < 0 && style.sign !== 'none' ? '-999+%' : '999+%';
  return `${writeDecimal(isFraction ? movePoint(value, 2) : value, style)}%`;
}
