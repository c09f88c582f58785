/*
 * Answers today's GMV of Corrib, as a total with its hours and as rows by dimension. Both routes
 * use realtimeOf, which reduces the accounts to their GMV share before it asks for the figures so
 * far, so callers pass plain accounts.
 */
import type {CorribGmv, CorribGmvRow, Details, GmvSoFar} from '../../../apps/prm_app/api';
import {type Answer, type Call, strict} from '../../backend';
import {type Account, isActive} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {costsAt} from '../../world/costs';
import {highestFirst} from './found';
import {belowRow, figuresOf, ofToday} from './known';
import {accountsFor, amongAsked} from './scope';
import {performanceHours} from './spending';
import {splitByDimension} from './split';

/** Today's GMV, compared with the same hours of yesterday. */
function realtimeOf({world}: Call, accounts: readonly Account[]): GmvSoFar {
  // The ratio is divided by 100 for the answer: 12 becomes 0.12.
  const {cost, ratio} = costsAt(world.now()).soFar(channelShare(accounts, 'gmv'));
  return {realtimeGmvCost: cost, realtimeGmvQoq: ratio / 100};
}

export const gmvRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/corrib/gmv': strict(figuresOf('CORRIB_GMV_PERFORMANCE', ofToday), (call): CorribGmv => {
    const accounts = accountsFor(call);
    return {
      ...realtimeOf(call, accounts),
      performanceList: performanceHours(call, channelShare(accounts, 'gmv')),
    };
  }),
  'GET /appMetrics/corrib/gmv/detail': strict(
    figuresOf('CORRIB_GMV_PERFORMANCE_DETAIL', {...ofToday, ...belowRow, dimension: [2, 3, 4, 5, 6]}),
    (call): Details<CorribGmvRow> => {
      // Inactive accounts are dropped before the split, so they neither add to a row nor create
      // one.
      const all = amongAsked(call, accountsFor(call)).filter(isActive);
      // Each row runs realtimeOf on its own accounts, so its ratio is computed anew and not taken
      // from the total.
      const rows = splitByDimension(call, all).map(({id, name, accounts}): CorribGmvRow => ({
        id,
        name,
        ...realtimeOf(call, accounts),
      }));
      return {detailVOList: highestFirst(rows, 'realtimeGmvCost')};
    },
  ),
};
