import {type Answer, type Call, strict} from '../../backend';
import {type Account, isActive} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {costsAt} from '../../world/costs';
import {belowRow, figuresOf, ofToday} from './known';
import {accountsFor, amongAsked} from './scope';
import {splitByDimension} from './split';

/** Today's GMV, compared with the same hours of yesterday. */
function realtimeOf({world}: Call, accounts: readonly Account[]) {
  const {cost, ratio} = costsAt(world.now()).soFar(channelShare(accounts, 'gmv'));
  return {realtimeGmvCost: cost, realtimeGmvQoq: ratio / 100};
}

export const gmvRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/corrib/gmv': strict(figuresOf('CORRIB_GMV_PERFORMANCE', ofToday), call => {
    const accounts = accountsFor(call);
    const costs = costsAt(call.world.now());
    const spenders = channelShare(accounts, 'gmv');
    return {
      ...realtimeOf(call, accounts),
      performanceList: Array.from({length: costs.hours}, (_, hour) => ({
        hour: `${hour}:00`,
        performanceCost: costs.ofHour(spenders, costs.today, hour),
      })),
    };
  }),
  'GET /appMetrics/corrib/gmv/detail': strict(
    figuresOf('CORRIB_GMV_PERFORMANCE_DETAIL', {...ofToday, ...belowRow, dimension: [2, 3, 4, 5, 6]}),
    call => {
      const all = amongAsked(call, accountsFor(call)).filter(isActive);
      const rows = splitByDimension(call, all).map(({id, name, accounts}) => ({
        id,
        name,
        ...realtimeOf(call, accounts),
      }));
      return {detailVOList: rows.toSorted((one, other) => other.realtimeGmvCost - one.realtimeGmvCost)};
    },
  ),
};
