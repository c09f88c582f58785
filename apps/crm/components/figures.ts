import {toDate, writeDate} from '@library/shared/dates';
import {checkNumber, moneySteps, writeAmount, writePercent} from '@library/shared/format';

// How the app writes figures, the same on every page.

export const MISSING = '--';

const isFigure = (value: unknown): value is number | string => checkNumber(value) && value !== '';

/** Yuan as a figure and its unit: 120 and 万. */
export function getFormatMoney(value: unknown): {money: string; moneyUnit: string} {
  const amount = isFigure(value) && writeAmount(Number(value), {steps: Object.values(moneySteps)});
  return amount ? {money: amount.value, moneyUnit: amount.unit} : {money: MISSING, moneyUnit: ''};
}

/** The same as one text: 120万. */
export const formatMoney = (value: unknown): string => Object.values(getFormatMoney(value)).join('');

/** Back ends send percent: 20 is 20.00%. */
export const formatToPercent = (value: unknown): string =>
  isFigure(value) ? writePercent(Number(value)) : MISSING;

export function formatCreateDate(value: unknown): string {
  const isDate = (typeof value === 'string' || typeof value === 'number') && value !== '';
  return isDate && !Number.isNaN(toDate(value).getTime()) ? writeDate(value) : MISSING;
}
