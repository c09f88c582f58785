import {
  type AmountText,
  checkNumber,
  type Figure,
  formatThousands,
  plainText,
  writeAmount,
  isFromNothing,
} from '@library/shared/format';
import {DEFAULT_WAN_STRATEGY, DEFAULT_YI_STRATEGY, DEFAULT_YUAN_STRATEGY} from './amounts';

// A figure without its unit, as cards draw the two in different sizes. A missing figure is "--".

export type FigureText = {value: string; sourceVal?: unknown};

const MISSING = '--';
const isNumber = (value: unknown): value is number => typeof value === 'number' && !Number.isNaN(value);

/** Amounts below 10,000 are in 万, too, unless `forceWan` is false. */
export function formatConsumeData(value: unknown, withComma = true, forceWan = true): AmountText {
  if (!isNumber(value) || value === 0) return {value: MISSING, unit: forceWan ? '万' : '元'};
  const steps = [DEFAULT_YI_STRATEGY, {...DEFAULT_WAN_STRATEGY, from: forceWan ? -Infinity : 1e4}];
  const {divisor, unit} = steps.find(({from}) => value >= from) ?? DEFAULT_YUAN_STRATEGY;
  const [whole = '', fraction = '00'] = plainText(value / divisor).split('.');
  return {value: `${withComma ? formatThousands(whole) : whole}.${fraction.slice(0, 2)}`, unit};
}

/** The figure with its unit; a missing one has no unit. */
export const withUnit = ({value, unit}: AmountText) => (value === MISSING ? value : value + unit);

const fixed2 = {
  steps: [DEFAULT_YI_STRATEGY, DEFAULT_WAN_STRATEGY, {...DEFAULT_YUAN_STRATEGY, decimals: 2}],
  round: 'floor',
  tail: 'fixed',
  commas: false,
} as const;
export function formatMoneyRecord(value: unknown): Partial<AmountText> & FigureText {
  const text = isNumber(value) ? writeAmount(value, fixed2) : undefined;
  return text ? {...text, sourceVal: value} : {value: MISSING};
}

/** Without a sign: cards show it by a colour or an arrow. */
export const formatRadio = (ratio: unknown): FigureText =>
  isNumber(ratio) ? {value: `${Math.abs(ratio).toFixed(2)}%`, sourceVal: ratio} : {value: MISSING};

export const formatRadioWithInfinity = (ratio: unknown): FigureText =>
  isNumber(ratio) && isFromNothing(ratio)
    ? {value: ratio > 0 ? '+∞' : '-∞', sourceVal: ratio}
    : formatRadio(ratio);

/** Texts that are no numbers stay as they are. No card uses it at present. */
export function formatNumberWithComma(value: Figure): FigureText {
  if (value === null || value === undefined || value === '') return {value: MISSING, sourceVal: value};
  const text = typeof value === 'number' ? plainText(value) : value;
  if (!checkNumber(value)) return {value: text, sourceVal: value};
  const [whole = '', ...fraction] = text.split('.');
  return {value: [formatThousands(whole), ...fraction].join('.'), sourceVal: value};
}
