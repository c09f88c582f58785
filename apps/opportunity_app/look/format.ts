import {toDate, writeDate} from '@library/shared/dates';
import {
  type AmountText,
  type Figure,
  formatThousands,
  keepDecimals,
  movePoint,
  plainText,
  writeAmount,
  writeDecimal,
} from '@library/shared/format';

/** What back ends send in the place of a figure that they don't have. */
const NOT_THERE = -999;

const isThere = (value: unknown): value is number =>
  typeof value === 'number' && !Number.isNaN(value) && value !== NOT_THERE;

const moneySteps = [
  {from: 1e8, divisor: 1e8, decimals: 2, unit: '亿'},
  {from: 1e4, divisor: 1e4, decimals: 2, unit: '万'},
  {from: 0, divisor: 1, decimals: 2, unit: '元'},
];

/** 12345 is 1.23 and 万; a missing amount "--" without a unit. */
export const formatMoney = (amount: unknown): {value: string; unit?: string} =>
  (isThere(amount)
    ? writeAmount(amount, {steps: moneySteps, round: 'floor', tail: 'fixed', commas: false})
    : undefined) ?? ({value: '--'} satisfies Partial<AmountText>);

/** Of a fraction: 0.1234 is "12.34%". The sign is in `sourceVal` alone. */
export function formatRadio(ratio: unknown): {value: string; sourceVal?: number} {
  if (!isThere(ratio)) return {value: '--'};
  const sourceVal = keepDecimals(movePoint(ratio, 2), 2, 'floor');
  return {value: `${writeDecimal(Math.abs(sourceVal), {commas: false})}%`, sourceVal};
}

const isNumeric = (value: Figure): value is number | string =>
  value !== null && value !== undefined && String(value).trim() !== '' && !Number.isNaN(Number(value));

/** Groups the digits before the point; a text that is no number stays as it is. */
export function moneyWithComma(value: Figure): string {
  if (!isNumeric(value)) return value ? String(value) : '';
  const [whole = '', ...decimals] = (typeof value === 'number' ? plainText(value) : value).split('.');
  return [formatThousands(whole), ...decimals].join('.');
}

/** In 元 below ten thousand, from there on in 万 with up to four decimals. */
export function dealTenThousand(amount: Figure): string {
  if (!isNumeric(amount)) return '';
  const yuan = Number(amount);
  if (yuan < 10_000) return `${moneyWithComma(yuan)}元`;
  return `${moneyWithComma(keepDecimals(movePoint(yuan, -4), 4, 'nearest'))}万`;
}

type DayValue = Date | number | string | undefined;

/** "2022-03-01 ~ 04-15"; over a new year both with their years. */
export function getDateRangeStr([start = new Date(), end = new Date()]: readonly [
  DayValue?,
  DayValue?,
]): string {
  const [first, last] = [toDate(start), toDate(end)];
  if (Number.isNaN(first.getTime()) || Number.isNaN(last.getTime())) return '';
  return first.getFullYear() === last.getFullYear()
    ? `${writeDate(first)} ~ ${writeDate(last, 'MM-DD')}`
    : `${writeDate(first)} ~${writeDate(last)}`;
}

/** The chance to win, with which the names of stages begin: "60" of "60% - 方案评估". */
export const stagePercent = (stageName: string): string => stageName.split('%')[0] || '0';
