import {type AmountStep, isNumeric, writeAmount, writeDecimal, writePercent} from '@library/shared/format';
import {colors} from 'vantel';
import {formatMoney, sliceUnit} from '../../text/money';
import {type Html, html} from './html';
import {DownArrowIcon, UpArrowIcon} from './icons';

export const NON_DISPLAY_VALUE = html`<span class="non-value">-&nbsp;-</span>`;
export const NON_DISPLAY_LABEL = html`<span class="field-label">-&nbsp;-</span>`;

/** The formats of figures, by codes that back ends send, too. */
export const FieldValueFormat = {
  money: 100,
  money_wan: 101,
  money_dynamic: 102,
  number_integer: 200,
  number_float: 201,
  percent_integer: 300,
  percent_float: 301,
  percent_crease: 302,
  percent_decrease: 303,
} as const;

type Value = number | string | boolean | null | undefined;

const short = {round: 'floor', tail: 'trimmed'} as const;
const whole = {...short, decimals: 0} as const;
const fraction = {...short, isFraction: true} as const;

const inUnit = (from: number, divisor: number, unit: string): AmountStep => ({
  from,
  divisor,
  unit,
  decimals: 2,
});
const yuan = inUnit(0, 1, '元');
const wan = inUnit(1e4, 1e4, '万');
const yi = inUnit(1e8, 1e8, '亿');

const money =
  (...steps: readonly AmountStep[]) =>
  (value: number) => {
    const text = writeAmount(value, {...short, steps, bySign: true});
    return text ? text.value + text.unit : '';
  };
const number = (value: number) => writeDecimal(value, short);

const formats: Readonly<Record<number, (value: number) => string>> = {
  [FieldValueFormat.money]: money(yuan),
  [FieldValueFormat.money_wan]: money({...wan, from: 0}),
  [FieldValueFormat.money_dynamic]: money(yi, wan, yuan),
  [FieldValueFormat.number_integer]: value => writeDecimal(value, whole),
  [FieldValueFormat.percent_integer]: value => writePercent(value, {...whole, isFraction: true}),
  [FieldValueFormat.percent_float]: value => writePercent(value, fraction),
  [FieldValueFormat.percent_crease]: value => writePercent(value, {...fraction, sign: 'both'}),
  [FieldValueFormat.percent_decrease]: value => writePercent(Math.abs(value), fraction),
};

/** Rounded down, also below zero. A text that is no number stays, and a missing value is nothing. */
export function valueFormatter(value: Value, format?: number): string {
  if (value === undefined || value === null || value === '') return '';
  if (typeof value === 'boolean' || !isNumeric(value)) return String(value);
  return (formats[format ?? FieldValueFormat.number_float] ?? number)(Number(value));
}

const isAbsent = (value: Value): value is false | null | undefined | '' =>
  value === undefined || value === null || value === false || value === '' || Number.isNaN(value);

const withUnit = (text: string) => {
  const [figure, unit] = sliceUnit(text);
  return html`<span class="card-money-num">${figure}</span><span class="card-money-unit">${unit}</span>`;
};
const plain = (text: string) => html`<span class="card-money-num">${text}</span>`;
const percent = (color: string, content: Html | string) =>
  html`<span class="percent-num" style="color: ${color}; display: flex; align-items: center"
    >${content}</span
  >`;

const [GREEN, RED, GREY] = [colors.success_6, colors.danger_6, colors.grey_9];

/** A change that is already in percent, in whole ones: rises and falls are told by arrows. */
function change(value: number): Html {
  const size = writePercent(value, {decimals: 0, round: 'floor', commas: false, sign: 'none'});
  if (value > 0) return percent(GREEN, html`${UpArrowIcon}${size}`);
  if (value < 0) return percent(RED, html`${DownArrowIcon}<span>${size}</span>`);
  return percent(GREY, '0%');
}

const renderers: Readonly<Record<number, (value: number, text: string) => Html>> = {
  [FieldValueFormat.money]: (_value, text) => withUnit(text),
  [FieldValueFormat.money_wan]: (_value, text) => withUnit(text),
  [FieldValueFormat.percent_crease]: change,
  [FieldValueFormat.percent_decrease]: (_value, text) => percent(RED, text),
};

/** A figure on a card. */
export function valueRender(value: Value, format: number = FieldValueFormat.number_float): Html {
  if (isAbsent(value)) return NON_DISPLAY_VALUE;
  const text = valueFormatter(value, format);
  const render = typeof value !== 'boolean' && isNumeric(value) ? renderers[format] : undefined;
  return render ? render(Number(value), text) : plain(text);
}

/** An amount in the unit that suits it: 1.23亿, 5.67万, 999元. */
export function moneyCommonRender(value: Value): Html {
  const text = isAbsent(value) || value === true ? '' : formatMoney(value);
  return text ? withUnit(text) : NON_DISPLAY_VALUE;
}

/** A value that is already in percent, in whole ones. */
export function percentCommonRender(value: Value): Html {
  if (isAbsent(value) || value === true || !isNumeric(value)) return NON_DISPLAY_VALUE;
  return html`<span class="percent-num">${Math.floor(Number(value))}%</span>`;
}
