import {type AmountStep, type Figure, formatPercent, moneySteps, writeAmount} from '@library/shared/format';
import {isValidValue, MISSING} from './values';

export {dealTenThousand, formatPercent, formatThousands, moneyWithComma} from '@library/shared/format';

export const DEFAULT_YI_STRATEGY: AmountStep = moneySteps.yi;
export const DEFAULT_WAN_STRATEGY: AmountStep = moneySteps.wan;
export const DEFAULT_YUAN_STRATEGY: AmountStep = moneySteps.yuan;

const usual = [DEFAULT_YI_STRATEGY, DEFAULT_WAN_STRATEGY, DEFAULT_YUAN_STRATEGY];
const overall = [DEFAULT_YI_STRATEGY, {...DEFAULT_WAN_STRATEGY, decimals: 0}, DEFAULT_YUAN_STRATEGY];

/** Yuan as a text with its unit, rounded down: 1.23亿, 999元, -1.24万. Nothing for what is no number. */
export function formatMoney(value: Figure, steps: readonly AmountStep[] = usual): string {
  if (!value && value !== 0) return '';
  const text = writeAmount(Number(value), {steps, round: 'floor', tail: 'fixed'});
  return text ? text.value + text.unit : '';
}
export const formatMoneyForOverall = (value: Figure, steps = overall) => formatMoney(value, steps);

/** "1.23万" is "1.23" and "万". */
export const sliceUnit = (text: string): [value: string, unit: string] => [text.slice(0, -1), text.slice(-1)];

/** With the sign "%", and 999+% at most. */
export function formatBigNumberPercent(value: Figure): string {
  if (!isValidValue(value)) return MISSING;
  const number = Number(value);
  if (Math.abs(number) > 999) return `${number < 0 ? '-' : ''}999+%`;
  return `${formatPercent(value)}%`;
}
