import {keepDecimals, plainText, type Rounding} from './exact';
import {formatThousands} from './thousands';

export type DecimalStyle = {
  decimals?: number;
  round?: Rounding;
  /** Zeros at the end: always that many decimals, none for whole numbers, or none at all. */
  tail?: 'fixed' | 'whole' | 'trimmed';
  commas?: boolean;
  /** "both" also marks what is above zero; "none" leaves the sign to colours and arrows. */
  sign?: 'minus' | 'both' | 'none';
};

const signs = {
  minus: (value: number) => (value < 0 ? '-' : ''),
  both: (value: number) => (value < 0 ? '-' : value > 0 ? '+' : ''),
  none: () => '',
};

/** The sign is that of the number itself, also where its digits round to 0. */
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
