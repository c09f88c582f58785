import type {AmountStep} from '@library/shared/format';
import {moneyWithComma} from '@library/shared/format';
import {
  DEFAULT_WAN_STRATEGY,
  DEFAULT_YI_STRATEGY,
  DEFAULT_YUAN_STRATEGY,
  formatMoney,
  formatPercentForFixed2WithSign,
} from '../../kit';

/** The board writes amounts out up to 100,000, and without "元". */
export const STRATEGY_LIST: readonly AmountStep[] = [
  DEFAULT_YI_STRATEGY,
  {...DEFAULT_WAN_STRATEGY, from: 1e5},
  {...DEFAULT_YUAN_STRATEGY, decimals: 2, unit: ''},
];

export const DisplayPattern = {money: 1, number: 2, percent: 3, change: 4} as const;

type Formatter = (value: number) => string;

const formatters: Readonly<Record<number, Formatter>> = {
  [DisplayPattern.money]: value => formatMoney(value, STRATEGY_LIST),
  [DisplayPattern.percent]: value => formatPercentForFixed2WithSign(value),
  [DisplayPattern.change]: value => formatPercentForFixed2WithSign(value),
};

/** How a value is written whose `display_pattern_code` this is. */
export const getFormatter = (code: number | undefined): Formatter =>
  (code !== undefined && formatters[code]) || moneyWithComma;
