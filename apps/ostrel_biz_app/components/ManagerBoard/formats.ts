import type {AmountStep} from '@library/shared/format';
import {isFromNothing, moneyWithComma} from '@library/shared/format';
import {
  DEFAULT_WAN_STRATEGY,
  DEFAULT_YI_STRATEGY,
  DEFAULT_YUAN_STRATEGY,
  formatMoney,
  formatPercentForFixed2WithSign,
  NOTHING_BEFORE,
} from '../../kit';
import {settings} from '../../settings';

/** The board writes amounts up to 100,000 in full, and without "元". */
export const STRATEGY_LIST: readonly AmountStep[] = [
  DEFAULT_YI_STRATEGY,
  {...DEFAULT_WAN_STRATEGY, from: 1e5},
  {...DEFAULT_YUAN_STRATEGY, decimals: 2, unit: ''},
];

export const DisplayPattern = settings.displayPatterns;

type Formatter = (value: number) => string;

const writePercent: Formatter = value =>
  isFromNothing(value) ? NOTHING_BEFORE : formatPercentForFixed2WithSign(value);

const formatters: Readonly<Record<number, Formatter>> = {
  [DisplayPattern.money]: value => formatMoney(value, STRATEGY_LIST),
  [DisplayPattern.percent]: writePercent,
  [DisplayPattern.change]: writePercent,
};

/** The formatter for a `display_pattern_code`. */
export const getFormatter = (code: number | undefined): Formatter =>
  (code !== undefined && formatters[code]) || moneyWithComma;
