import {monthBlock} from '@library/shared/dates';
import {addDays} from 'vantel/inner';
import {colors} from 'vantel';

export const PREDICT_KEY = {
  EXIST: 'EXIST_PERFORMANCE',
  BID_PREF: 'predict_bid_perf_cost',
  BRAND: 'predict_brand_perf_cost',
  CORRIB: 'predict_corrib_perf_cost',
  OPPORTUNITY: 'predict_opportunity_perf_cost',
} as const;

const opportunityTips: Readonly<Record<number, string>> = {
  1: '阶段为60%～80%的商机预算金额。',
  2: '阶段为80%的商机预算金额。',
};

type Strategies = {oppo_strategy_type?: number};

/** The amounts expected beyond those already reached, in the order of the chart. */
export const PREDICT_INFO = [
  {
    color: '#AEA8FD',
    label: '待消耗品牌',
    key: PREDICT_KEY.BRAND,
    desc: () => '已下单未消耗的品牌库存售卖金额，不包含意向和排期未定库存。',
  },
  {
    color: '#FA99AC',
    label: '待结算Corrib',
    key: PREDICT_KEY.CORRIB,
    desc: () => '近7天已发布视频未结算的Corrib订单金额。',
  },
  {
    color: colors.info_3,
    label: '靠谱品牌商机',
    key: PREDICT_KEY.OPPORTUNITY,
    desc: ({oppo_strategy_type = 0}: Strategies) => opportunityTips[oppo_strategy_type] ?? '',
  },
] as const;

/** The explanation of how bids are predicted, by `bid_strategy_type`. */
export const BID_STRATEGY_TYPE: Readonly<Record<number, string>> = {
  1: '近7天日均竞价业绩*本月/本双月剩余天数。',
  2: '基于部门历史业绩的年同比、周期性、近期业绩趋势和营销节点等因素预估竞价业绩。',
};

export const dateTypeOptions = [
  {label: '本月', value: 0},
  {label: '本季度', value: 1},
] as const;

/** The month of yesterday, or its two months: January and February, and so on. */
export const calPerformanceDatePeriod = (doubleMonth: boolean) =>
  monthBlock(addDays(new Date(), -1), doubleMonth ? 2 : 1);
