import {
  type AmountText,
  keepDecimals,
  movePoint,
  moneySteps,
  writeAmount,
  writePercent,
  isFromNothing,
} from '@library/shared/format';

const {yi, wan, yuan} = moneySteps;
const steps = [yi, wan, {...yuan, decimals: 2}];

/** No page changes them yet: without `isDivide` there are no commas, with `minUnitIsW` small amounts are in 万, too. */
type MoneyOptions = {isDivide?: boolean; minUnitIsW?: boolean};

/** 1,234.57万. A missing value and 0 are "-". Some back ends send amounts as texts. */
export function formatMoney(
  value: number | string | null | undefined,
  {isDivide: commas = true, minUnitIsW = false}: MoneyOptions = {},
): AmountText {
  const amount = Number(value);
  const own = minUnitIsW ? [yi, {...wan, from: 0}] : steps;
  const text = amount && writeAmount(amount, {steps: own, commas, tail: 'trimmed', round: 'nearest'});
  return text || {value: '-', unit: ''};
}

/** For numbers of people and fans: 5000, 1.23万. */
export function ellipsisNumber(value: number | null | undefined): string {
  if (!value) return '-';
  const counts = writeAmount(value, {
    commas: false,
    steps: [yi, wan, {...yuan, unit: ''}],
    tail: 'trimmed',
    round: 'nearest',
  });
  return counts ? counts.value + counts.unit : '-';
}

/** The same with its unit, as one text. */
export function writeMoney(amount: number | string | null | undefined): string {
  const {value, unit} = formatMoney(amount);
  return value + unit;
}

export const isRatio = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && !isFromNothing(value);

const writeRatio = (sign: 'both' | 'minus') => (value: number | null | undefined) =>
  isRatio(value)
    ? writePercent(keepDecimals(value, 4, 'floor'), {isFraction: true, sign, commas: false})
    : '-';

/** 0.12345 is +12.34%: cut, not rounded, as everywhere in the channel's figures. */
export const formatRatio = writeRatio('both');

/** A part of the whole: 12.34%. It may be below zero after refunds, but has no colour. */
export const formatShare = writeRatio('minus');

/** A ratio in percent, as a number for charts and bars: 0.12345 is 12.34. A missing value is 0. */
export const percentOf = (value: number | null | undefined): number =>
  isRatio(value) ? movePoint(keepDecimals(value, 4, 'floor'), 2) : 0;
