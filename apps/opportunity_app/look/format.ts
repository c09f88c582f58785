import {
  type AmountText,
  dealTenThousand as writeTenThousand,
  type Figure,
  isNumeric,
  keepDecimals,
  movePoint,
  writeAmount,
  writeDecimal,
} from '@library/shared/format';

/** The number that back ends send for a missing figure. */
const NOT_THERE = -999;

const isThere = (value: unknown): value is number =>
  typeof value === 'number' && !Number.isNaN(value) && value !== NOT_THERE;

const moneySteps = [
  {from: 1e8, divisor: 1e8, decimals: 2, unit: '亿'},
  {from: 1e4, divisor: 1e4, decimals: 2, unit: '万'},
  {from: 0, divisor: 1, decimals: 2, unit: '元'},
];

/** An amount in yuan: 12345 becomes 1.23 and 万, a missing one "--" without a unit. */
export const formatMoney = (amount: unknown): {value: string; unit?: string} =>
  (isThere(amount)
    ? writeAmount(amount, {steps: moneySteps, round: 'floor', tail: 'fixed', commas: false})
    : undefined) ?? ({value: '--'} satisfies Partial<AmountText>);

/** Writes 0.1234 as "12.34%". `value` has no sign, `sourceVal` has. No page uses it so far. */
export function formatRadio(ratio: unknown): {value: string; sourceVal?: number} {
  if (!isThere(ratio)) return {value: '--'};
  const sourceVal = keepDecimals(movePoint(ratio, 2), 2, 'floor');
  return {value: `${writeDecimal(Math.abs(sourceVal), {commas: false})}%`, sourceVal};
}

/** "" for anything that isn't a number. */
export const dealTenThousand = (amount: Figure): string =>
  isNumeric(amount) ? writeTenThousand(amount, '万') : '';

/** The chance to win, with which a stage's name begins: "60" for "60% - 方案评估". */
export const stagePercent = (stageName: string): string => stageName.split('%')[0] || '0';
