import {type AmountStep, checkNumber, type Figure, moneySteps, writeAmount} from '@library/shared/format';

export const DEFAULT_YI_STRATEGY: AmountStep = moneySteps.yi;
export const DEFAULT_WAN_STRATEGY: AmountStep = moneySteps.wan;
export const DEFAULT_YUAN_STRATEGY: AmountStep = moneySteps.yuan;
export const DEFAULT_WAN_STRATEGY_FOR_OVERALL: AmountStep = {...DEFAULT_WAN_STRATEGY, decimals: 0};
/** Writes all amounts in 万. No card uses it yet. */
export const ONLY_WAN_STRATEGY: AmountStep = {...DEFAULT_WAN_STRATEGY, from: 0};

const yuanAndMore = [DEFAULT_YI_STRATEGY, DEFAULT_WAN_STRATEGY, DEFAULT_YUAN_STRATEGY];
const overall = [DEFAULT_YI_STRATEGY, DEFAULT_WAN_STRATEGY_FOR_OVERALL, DEFAULT_YUAN_STRATEGY];
export const YUAN_FIXED2_STRATEGY = [
  DEFAULT_YI_STRATEGY,
  DEFAULT_WAN_STRATEGY,
  {...DEFAULT_YUAN_STRATEGY, decimals: 2},
];
const plainYuan = {...DEFAULT_YUAN_STRATEGY, unit: ''};
const quantity = [DEFAULT_YI_STRATEGY, DEFAULT_WAN_STRATEGY_FOR_OVERALL, plainYuan];
const tenThousand = [{...DEFAULT_WAN_STRATEGY, decimals: 1, unit: 'w'}, plainYuan];

/** Yuan as a text with its unit: 1.23亿, 9,999元. Nothing for what is no number. */
export function formatMoney(value: Figure, steps: readonly AmountStep[] = yuanAndMore): string {
  const text = writeAmount(Number(value), {steps});
  return text ? text.value + text.unit : '';
}
export const formatMoneyForOverall = (value: Figure) => formatMoney(value, overall);
export const formatMoneyForAllFixed2 = (value: Figure) => formatMoney(value, YUAN_FIXED2_STRATEGY);
/** No card uses this format at present. */
export const formatMoney2TenThousand = (value: Figure) => formatMoney(value, tenThousand);
export const formatQuantity = (value: Figure) => formatMoney(value, quantity);

export const formatDuration = (value: Figure) => (checkNumber(value) ? `${Number(value).toFixed(2)}h` : '');

/** A written figure and its unit. A text without digits stays whole. */
export function splitNumUnit(
  value: Figure,
  formatter: (value: Figure) => string = formatMoneyForOverall,
): readonly [string, string] {
  const text = formatter(value || 0);
  const [, figure = text, unit = ''] = /^(.*\d)(\D+)$/.exec(text) ?? [];
  return [figure, unit];
}
