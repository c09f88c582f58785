import {type Answer, type Call, strict} from '../../backend';
import {type Account, isActive} from '../../world/accounts';
import {costsAt, ratioOf} from '../../world/costs';
import {splitByDimension} from './split';
import {accountsFor, amongAsked} from './scope';
import {belowRow, figuresOf, ofToday} from './known';

/** The share of each line in all costs, and how many times that it was yesterday. */
const businessLines = [
  {bizLineId: 1, bizLineName: 'AD', share: 0.6, before: 1},
  {bizLineId: 2, bizLineName: 'Merrin', share: 0.2, before: 1.01},
  {bizLineId: 3, bizLineName: 'Lodrin', share: 0.2, before: 0.99},
];

/** Today's cost, compared with the same hours of yesterday. */
function costSoFar({world}: Call, accounts: readonly Account[], {share, before} = {share: 1, before: 1}) {
  const soFar = costsAt(world.now()).soFar(accounts);
  return {realtimeCost: soFar.cost * share, yesterdayQoq: ratioOf(soFar.cost, soFar.before * before) / 100};
}

export const todayRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/today/performance': strict(figuresOf('TODAY_PERFORMANCE', ofToday), call => {
    const accounts = accountsFor(call);
    return {
      ...costSoFar(call, accounts),
      bizPerformanceVOList: businessLines.map(line => ({
        bizLineName: line.bizLineName,
        ...costSoFar(call, accounts, line),
      })),
    };
  }),
  'GET /appMetrics/today/performance/trend': strict(figuresOf('TODAY_PERFORMANCE_TREND', ofToday), call => {
    const accounts = accountsFor(call);
    const costs = costsAt(call.world.now());
    return {
      performanceTrendVOList: businessLines.map(({bizLineId, bizLineName, share}) => ({
        bizLineId,
        bizLineName,
        performanceList: Array.from({length: costs.hours}, (_, hour) => ({
          hour: `${hour}:00`,
          performanceCost: costs.ofHour(accounts, costs.today, hour) * share,
        })),
      })),
    };
  }),
  'GET /appMetrics/today/performance/detail': strict(
    figuresOf('TODAY_PERFORMANCE_DETAIL', {
      ...ofToday,
      dimension: [2, 3, 4, 5, 6],
      ...belowRow,
    }),
    call => {
      const accounts = amongAsked(call, accountsFor(call)).filter(isActive);
      const rows = splitByDimension(call, accounts).map(({id, name, accounts: among}) => ({
        id,
        name,
        ...costSoFar(call, among),
      }));
      return {detailVOList: rows.toSorted((one, other) => other.realtimeCost - one.realtimeCost)};
    },
  ),
};
