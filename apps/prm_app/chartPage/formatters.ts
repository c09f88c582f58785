/*
 * Functions that run in the chart page, which gets their source text: each may use only its arguments and what every
 * page has.
 */

/** 1.23亿, 0元. Below zero everything stays in 元. */
function writeMoney(amount: unknown): string {
  if (typeof amount !== 'number' || Number.isNaN(amount)) return '0元';
  const [unit, size] =
    amount >= 100_000_000
      ? (['亿', 100_000_000] as const)
      : amount >= 10_000
        ? (['万', 10_000] as const)
        : ['元', 1];
  const [whole = '0', digits = ''] = String(Math.abs(amount) / size).split('.');
  const rounded = Math.round(Number(`0.${digits}`) * 100) / 100;
  const integer = rounded === 1 ? String(Number(whole) + 1) : whole;
  const decimals = rounded > 0 && rounded < 1 ? String(rounded).slice(1) : '';
  return (amount < 0 ? '-' : '') + integer.replace(/\B(?=(\d{3})+$)/g, ',') + decimals + unit;
}

export const formatMoneyStr = String(writeMoney);
/** For values that are in percent already. */
export const formatRatioStr = String((value: unknown) => `${value}%`);
export const formatToEmptyStr = String(() => '');

/** Writes only the first and the last label if all of them would overlap. */
export const formatXAsixLabel = (
  label: string,
  _at: number,
  {isFirst, isLast}: {isFirst?: boolean; isLast?: boolean},
) => (isFirst || isLast ? label : '');
export const formatXAxisLabelStr = String(formatXAsixLabel);

type KeysByKind = {
  moneyKeys?: readonly string[] | undefined;
  ratioKeys?: readonly string[] | undefined;
  /** Keys whose values aren't written. */
  emptyKeys?: readonly string[] | undefined;
};

/** Keys may be names from the back end: they get into the source as texts, never as a part of it. */
const writeByKey = ({moneyKeys = [], ratioKeys = [], emptyKeys = []}: KeysByKind) => `function (value, key) {
  var isIn = function (keys) { return keys.indexOf(String(key)) >= 0; };
  if (isIn(${JSON.stringify(emptyKeys)})) return '';
  if (value === null || value === undefined) return '-';
  if (isIn(${JSON.stringify(moneyKeys)})) return (${formatMoneyStr})(value);
  if (isIn(${JSON.stringify(ratioKeys)})) return (${formatRatioStr})(value);
  return String(value);
}`;

/** Writes the values of a touched point. */
export const formatYAxisLabelStr = ({moneyKeys, ratioKeys}: Omit<KeysByKind, 'emptyKeys'>) =>
  writeByKey({moneyKeys, ratioKeys});

/** Writes the values of standard line charts. */
export const formatStandardLineChartValue = (keys: KeysByKind) => writeByKey(keys);
