/*
 * Turns cost figures into the texts and HTML of a card. `costTypeOf` settles which kind of cost
 * the figures are, and both the period line and the small tag beside the current value depend on
 * its answer.
 */
import {writeDate} from '@library/shared/dates';
import {formatDailyReportCardDate} from '../../../text/days';
import {indexListRender} from '../cardHtml';
import {html} from '../html';
import type {CardPeriodParams} from '../period';
import {FieldValueFormat, moneyCommonRender, valueRender} from '../values';
import {COST_TAG, type CostFigures, CUSTOMER_TAG} from './figures';

type CostCard = CostFigures & Partial<CardPeriodParams>;

export const costTypeOf = ({cost_tag, tag}: CostFigures): string | undefined => {
  // An explicit `cost_tag` wins. Otherwise the customer tags are searched, real-time before
  // performance, so a card with both counts as real-time.
  if (cost_tag) return cost_tag;
  if (tag?.includes(CUSTOMER_TAG.REAL_COST)) return COST_TAG.REAL_TIME;
  return tag?.includes(CUSTOMER_TAG.PERFORMANCE_COST) ? COST_TAG.PERFORMANCE : undefined;
};

/** The days that the figures are of, or the hour up to which they are known. */
export const costPeriodText = (card: CostCard) =>
  costTypeOf(card) === COST_TAG.REAL_TIME && card.cost_produce_time
    ? writeDate(card.cost_produce_time, 'M月D日 HH:mm')
    : formatDailyReportCardDate([card.this_period_start_date, card.this_period_end_date]);

function costTag(card: CostCard) {
  const today = writeDate(new Date());
  // Both ends must be today, compared at the time of drawing. A real-time card of today therefore
  // shows 实时, but loses it when drawn again tomorrow.
  const isToday = card.this_period_start_date === today && card.this_period_end_date === today;
  const type = costTypeOf(card);
  // Performance cost is marked whatever its period is; real-time cost only if the period is just
  // today.
  const text = type === COST_TAG.PERFORMANCE ? '业绩' : type === COST_TAG.REAL_TIME && isToday ? '实时' : '';
  return text && html`<span class="real-time-tag">${text}</span>`;
}

/** `labels`: of this period and of the one before. */
export const costIndexes = (card: CostCard, [current, last]: readonly [string, string]) =>
  indexListRender([
    {label: html`${current} ${costTag(card)}`, value: moneyCommonRender(card.this_period_cost)},
    {label: html`${last} `, value: moneyCommonRender(card.last_period_cost)},
    {label: '差值 ', value: moneyCommonRender(card.cost_diff)},
    {label: '环比 ', value: valueRender(card.cost_rate, FieldValueFormat.percent_crease)},
  ]);
