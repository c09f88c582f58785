import {toDate, writeDate} from '@library/shared/dates';
import {checkNumber, moneySteps, writeAmount, writePercent} from '@library/shared/format';

// The formats of figures on all pages of the app.

export const MISSING = '--';

const isFigure = (value: unknown): value is number | string => checkNumber(value) && value !== '';

/** An amount in yuan as a figure and its unit: "120" and "万". */
export function getFormatMoney(value: unknown): {money: string; moneyUnit: string} {
  const amount = isFigure(value) && writeAmount(Number(value), {steps: Object.values(moneySteps)});
  return amount ? {money: amount.value, moneyUnit: amount.unit} : {money: MISSING, moneyUnit: ''};
}

/** An amount in yuan as one text: "120万". */
export const formatMoney = (value: unknown): string => Object.values(getFormatMoney(value)).join('');

/** A ratio as back ends send it, in percent: 20 becomes "20.00%". */
export const formatToPercent = (value: unknown): string =>
  isFigure(value) ? writePercent(Number(value)) : MISSING;

export function formatCreateDate(value: unknown): string {
  const isDate = (typeof value === 'string' || typeof value === 'number') && value !== '';
  return isDate && !Number.isNaN(toDate(value).getTime()) ? writeDate(value) : MISSING;
}
