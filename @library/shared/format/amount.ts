import {type DecimalStyle, writeDecimal} from './decimal';
import {keepDecimals, movePoint} from './exact';
import {type Figure, isNumeric, moneyWithComma} from './thousands';

/** How amounts from `from` on are written. */
export type AmountStep = {
  /** The smallest amount for this step, whatever the sign. */
  readonly from: number;
  readonly divisor: number;
  readonly decimals: number;
  readonly unit: string;
};

export type AmountStyle = Omit<DecimalStyle, 'decimals'> & {
  steps: readonly AmountStep[];
  /** Writes all amounts below zero with the last step. */
  bySign?: boolean;
};

export type AmountText = {value: string; unit: string};

/** `undefined` when no step fits. What stands for a missing amount is up to the caller. */
export function writeAmount(
  amount: number,
  {steps, bySign = false, tail = 'whole', ...style}: AmountStyle,
): AmountText | undefined {
  const step = bySign && amount < 0 ? steps.at(-1) : steps.find(({from}) => Math.abs(amount) >= from);
  if (!step) return undefined;
  const {divisor, decimals, unit} = step;
  return {value: writeDecimal(amount / divisor, {...style, tail, decimals}), unit};
}

/** The usual steps of an amount in yuan: 1.23亿, 9,999.99万, 120元. */
export const moneySteps = {
  yi: {from: 1e8, divisor: 1e8, decimals: 2, unit: '亿'},
  wan: {from: 1e4, divisor: 1e4, decimals: 2, unit: '万'},
  yuan: {from: 0, divisor: 1, decimals: 0, unit: '元'},
} as const satisfies Readonly<Record<string, AmountStep>>;

/** In 元 below ten thousand, from there on in 万元 with up to four decimals. A text that is no number stays. */
export function dealTenThousand(amount: Figure, unit = '万元'): string {
  if (!isNumeric(amount)) return moneyWithComma(amount);
  const yuan = Number(amount);
  if (yuan < 10_000) return `${moneyWithComma(yuan)}元`;
  return moneyWithComma(keepDecimals(movePoint(yuan, -4), 4, 'nearest')) + unit;
}
