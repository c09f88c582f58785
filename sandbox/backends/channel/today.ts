import {type Answer, type Call, strict} from '../../backend';
import {type Account, isActive} from '../../world/accounts';
import {costsAt} from '../../world/costs';
import {splitByDimension} from './split';
import {accountsFor, amongAsked} from './scope';
import {belowRow, figuresOf, ofToday} from './known';

const businessLines = [
  {bizLineId: 1, bizLineName: 'AD', share: 0.6},
  {bizLineId: 2, bizLineName: 'Merrin', share: 0.2},
  {bizLineId: 3, bizLineName: 'Lodrin', share: 0.2},
];

/** Today's cost, compared with the same hours of yesterday. */
function costSoFar({world}: Call, accounts: readonly Account[]) {
  const {cost, ratio} = costsAt(world.now()).soFar(accounts);
  return {realtimeCost: cost, yesterdayQoq: ratio / 100};
}

export const todayRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/today/performance': strict(figuresOf('TODAY_PERFORMANCE', ofToday), call => {
    const all = costSoFar(call, accountsFor(call));
    return {
      ...all,
      bizPerformanceVOList: businessLines.map(({bizLineName, share}) => ({
        bizLineName,
        realtimeCost: all.realtimeCost * share,
        yesterdayQoq: all.yesterdayQoq,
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
