import {addMonths, toDate} from '@library/shared/dates';
import {addDays, isoDay, startOfMonth} from 'vantel/inner';
import type {ProductPeriodFields} from '../../api/performance';
import type {BizWeek, DayRange, WeekStart} from '../../store/bizWeek';
import {isEcology} from '../../store/businessLines';
import {type AnalysisPeriodValue, type DateDimension, DateDimensionEnum} from '../period/periods';

export const TagEnum = {brand: 1, bidding: 2, close: 3, noClose: 4, track: 5} as const;
export const tagMap = {1: '品牌', 2: '竞价', 3: '闭环', 4: '非闭环', 5: '赛道'} as const;

export type KeyProductItem = {key: string; name: string; tag: keyof typeof tagMap};

const ecologyProducts: readonly KeyProductItem[] = [
  {key: 'self_close_loop_ec_roi_2', name: '电商ROI2', tag: TagEnum.close},
];
const industryProducts: readonly KeyProductItem[] = [
  {key: 'pay_roi', name: '支付ROI', tag: TagEnum.close},
  {key: 'roi2', name: 'ROI2', tag: TagEnum.close},
  {key: 'minigame', name: '小游戏', tag: TagEnum.track},
  {key: 'playlet', name: '短剧', tag: TagEnum.track},
  {key: 'sdk', name: 'SDK', tag: TagEnum.noClose},
  {key: 'brand_grass_bid', name: '种草竞价', tag: TagEnum.bidding},
  {key: 'brand_grass_treaty', name: '种草合约', tag: TagEnum.brand},
];
export const productsOf = (bizLines: readonly string[]) =>
  isEcology(bizLines) ? ecologyProducts : industryProducts;

/** The period as fields of a request. */
export function pickCommonReqParams({
  dateValue: {dimension, current, last},
  startOfWeek,
}: {
  dateValue: AnalysisPeriodValue;
  startOfWeek: WeekStart;
}): ProductPeriodFields {
  const types: Partial<Record<DateDimension, number>> = {week: startOfWeek, month: 2};
  return {
    period_type: types[dimension] ?? 0,
    this_period_start_date: current[0],
    this_period_end_date: current[1],
    last_period_start_date: last[0],
    last_period_end_date: last[1],
  };
}

const STEPS_BEFORE = 9;

/** The ten days, weeks or months up to the end of the period. */
export function getChartDate(
  {dimension, current: [start, end]}: {dimension: DateDimension; current: DayRange},
  week: BizWeek,
): {start: string; end: string} {
  const last = toDate(end);
  const firstDays: Partial<Record<DateDimension, () => Date>> = {
    [DateDimensionEnum.DAY]: () => addDays(last, -STEPS_BEFORE),
    [DateDimensionEnum.WEEK]: () => addDays(week.firstDayOf(last), -7 * STEPS_BEFORE),
    [DateDimensionEnum.MONTH]: () => addMonths(startOfMonth(last), -STEPS_BEFORE),
  };
  const first = firstDays[dimension]?.();
  return {start: first ? isoDay(first) : start, end};
}

export const splitArr = <Item>(list: readonly Item[], size: number): readonly (readonly Item[])[] =>
  Array.from({length: Math.ceil(list.length / size)}, (_, row) => list.slice(row * size, (row + 1) * size));
