/*
 * Answers the requests for today's costs: the sum so far with its lines of business, the course of
 * the day by the hour, and a table by dimension. No line has accounts of its own; each is a fixed
 * share of the costs of the same accounts. `costSoFar` serves the whole, the lines and the table
 * rows, so these are all compared with yesterday in one way.
 */
import type {
  BusinessCost,
  BusinessTrend,
  CostSoFar,
  Details,
  todayApi,
  TodayPerformance,
  TodayRow,
} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, type Call, strict} from '../../backend';
import {type Account, isActive} from '../../world/accounts';
import {partOf} from '../../world/channel';
import {costsAt, ratioOf} from '../../world/costs';
import {highestFirst} from './found';
import {performanceHours} from './spending';
import {splitByDimension} from './split';
import {accountsFor, amongAsked} from './scope';
import {belowRow, figuresOf, ofToday} from './known';

/** The share of each line in all costs, and how many times that it was yesterday. */
const businessLines = [
  {id: 1, name: 'AD', share: 0.6, before: 1},
  {id: 2, name: 'Merrin', share: 0.2, before: 1.01},
  {id: 3, name: 'Lodrin', share: 0.2, before: 0.99},
];

/** Today's cost, compared with the same hours of yesterday. */
function costSoFar(
  {world}: Call,
  accounts: readonly Account[],
  {share, before} = {share: 1, before: 1},
): CostSoFar {
  // The share scales only the cost, as it would cancel out of the ratio, while `before` shifts
  // yesterday's side. With 1,100 today and 1,000 yesterday, Merrin gets a cost of 220 and a
  // comparison of 1,100 with 1,010.
  const soFar = costsAt(world.now()).soFar(accounts);
  return {realtimeCost: soFar.cost * share, yesterdayQoq: ratioOf(soFar.cost, soFar.before * before) / 100};
}

export const todayRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/today/performance': strict(
    figuresOf('TODAY_PERFORMANCE', ofToday),
    (call): TodayPerformance => {
      // The whole and the lines use the same accounts, and the shares add up to 1, so the lines'
      // costs add up to the whole apart from floating-point tails.
      const accounts = accountsFor(call);
      return {
        ...costSoFar(call, accounts),
        bizPerformanceVOList: businessLines.map((line): BusinessCost => ({
          bizLineName: line.name,
          ...costSoFar(call, accounts, line),
        })),
      };
    },
  ),
  'GET /appMetrics/today/performance/trend': strict(
    figuresOf('TODAY_PERFORMANCE_TREND', ofToday),
    (call): AnswerTo<typeof todayApi.getTodayPerformanceTrend> => {
      const accounts = accountsFor(call);
      // `performanceHours` knows no shares, so `partOf` applies them to the accounts beforehand.
      return {
        performanceTrendVOList: businessLines.map(({id, name, share}): BusinessTrend => ({
          bizLineId: id,
          bizLineName: name,
          performanceList: performanceHours(call, partOf(accounts, share)),
        })),
      };
    },
  ),
  'GET /appMetrics/today/performance/detail': strict(
    figuresOf('TODAY_PERFORMANCE_DETAIL', {
      ...ofToday,
      dimension: [2, 3, 4, 5, 6],
      ...belowRow,
    }),
    (call): Details<TodayRow> => {
      // Filters before the split, so that no row includes costs of accounts the caller left out.
      const accounts = amongAsked(call, accountsFor(call)).filter(isActive);
      const rows = splitByDimension(call, accounts).map(({id, name, accounts: among}): TodayRow => ({
        id,
        name,
        ...costSoFar(call, among),
      }));
      return {detailVOList: highestFirst(rows, 'realtimeCost')};
    },
  ),
};
