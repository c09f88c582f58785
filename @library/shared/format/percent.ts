import {type DecimalStyle, writeDecimal} from './decimal';
import {movePoint, plainText} from './exact';
import {checkNumber, type Figure, formatThousands} from './thousands';

/** The shorter the larger it is: 0.05, 5.6, 12. Without the sign "%"; nothing for a missing value. */
export function formatPercent(value: Figure, separator = ','): string {
  if (!checkNumber(value) || value === '') return '';
  const [whole = '', fraction] = (typeof value === 'number' ? plainText(value) : value).split('.');
  if (!fraction || Math.abs(Number(whole)) >= 10) return formatThousands(whole, separator);
  const number = Number(value);
  if (number === 0) return '0';
  return Math.abs(number) < 0.1 ? number.toFixed(2) : number.toFixed(2).slice(0, -1);
}

/** With two decimals. */
export const formatPercentForFixed2 = (value: Figure, separator = ','): string =>
  checkNumber(value) && value !== '' ? formatThousands(Number(value).toFixed(2), separator) : '';

/** As a fraction, and in percent. */
const FROM_NOTHING: readonly number[] = [9_999_999_999, 999_999_999_900];

/** There was nothing before, and any change from that is endless: back ends have a mark for it. */
export const isFromNothing = (change: number) => FROM_NOTHING.includes(Math.abs(change));

/** With its sign "%". Back ends send percentages, or fractions of which 0.1 is 10%. */
export function writePercent(
  value: number,
  {isFraction = false, ...style}: DecimalStyle & {isFraction?: boolean} = {},
): string {
  if (isFromNothing(value)) return value < 0 && style.sign !== 'none' ? '-999+%' : '999+%';
  return `${writeDecimal(isFraction ? movePoint(value, 2) : value, style)}%`;
}
