import type {MarketDifference, MarketRatio, MarketRow, YesterdayRatio} from '../../api';
import {figureColumns} from './columns';

const columns = figureColumns<MarketRow>();

export type MarketFields = {
  yesterdayRatio: YesterdayRatio;
  market: MarketRatio;
  difference: MarketDifference;
};

/** Costs, with their ratios beside those of the market. The first row may name the market. */
export const marketColumns = (
  {yesterdayRatio, market, difference}: MarketFields,
  first: MarketRow | undefined,
) => [
  columns.moneyOverRatio(['累计消耗/环比', 90], 'performanceCost', 'performanceRatio'),
  columns.moneyOverRatio(['昨日消耗/环比', 90], 'yesPerformanceCost', yesterdayRatio),
  columns.moneyOverRatio(['日均消耗/环比', 90], 'performanceAvgCost', 'performanceAvgRatio'),
  columns.ratio([first?.[`${market}Name`] || '大盘日均环比', 88], market),
  columns.ratio([first?.[`${difference}Name`] || '与大盘差值', 88], difference),
];
