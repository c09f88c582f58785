import {keepDecimals, plainText, type Rounding} from './exact';
import {formatThousands} from './thousands';

export type DecimalStyle = {
  decimals?: number;
  round?: Rounding;
  /**
   * Zeros after the last digit: "fixed" always writes `decimals` digits, "whole" does so except for whole numbers,
   * "trimmed" drops the zeros.
   */
  tail?: 'fixed' | 'whole' | 'trimmed';
  commas?: boolean;
  /** "both" also writes a plus; "none" leaves the sign to colours and arrows. */
  sign?: 'minus' | 'both' | 'none';
};

const signs = {
  minus: (value: number) => (value < 0 ? '-' : ''),
  both: (value: number) => (value < 0 ? '-' : value > 0 ? '+' : ''),
  none: () => '',
};

/** Writes a number with its decimals. One below zero keeps its minus, even if its digits are rounded to 0. */
export function writeDecimal(
  value: number,
  {decimals = 2, round, tail = 'fixed', commas = true, sign = 'minus'}: DecimalStyle = {},
): string {
  const kept = Math.abs(keepDecimals(value, decimals, round));
  const digits =
    tail === 'trimmed'
      ? plainText(kept)
      : kept.toFixed(tail === 'whole' && Number.isInteger(kept) ? 0 : decimals);
  const [whole = '', ...fraction] = digits.split('.');
  return signs[sign](value) + [commas ? formatThousands(whole) : whole, ...fraction].join('.');
}
