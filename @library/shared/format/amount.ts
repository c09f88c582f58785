import {keepDecimals, type Rounding} from './decimals';
import {formatThousands} from './thousands';

/** How amounts from a certain size on are written. */
export type AmountStep = {
  /** The smallest amount that it writes, whatever its sign. */
  readonly from: number;
  readonly divisor: number;
  readonly decimals: number;
  readonly unit: string;
};

export type AmountStyle = {
  /** The first that the amount reaches writes it. */
  steps: readonly AmountStep[];
  round?: Rounding;
  /** Whole numbers are written with decimals ("fixed") or without. */
  tail?: 'whole' | 'fixed';
  commas?: boolean;
};

export type AmountText = {value: string; unit: string};

/** Nothing when no step writes the amount. What stands for a missing amount is for the caller to say. */
export function writeAmount(
  amount: number,
  {steps, round, tail = 'whole', commas = true}: AmountStyle,
): AmountText | undefined {
  const step = steps.find(({from}) => Math.abs(amount) >= from);
  if (!step) return undefined;
  const kept = Math.abs(keepDecimals(amount / step.divisor, step.decimals, round));
  const digits = kept.toFixed(tail === 'whole' && Number.isInteger(kept) ? 0 : step.decimals);
  const sign = amount < 0 ? '-' : '';
  return {value: sign + (commas ? formatThousands(digits) : digits), unit: step.unit};
}
