/*
 * Turns the costs of the accounts in the requested scope into coins, with fixed figures for rank
 * and completion.
 */
import type {GoldCoins} from '../../apps/ostrel_biz_app/api/activities';
import {type Backend, businessEnvelope} from '../backend';
import {aboutScope} from '../kinds/analysis';
import {costsAt} from '../world/costs';
import {monthStart} from '../world/dates';
import {accountsOf} from './scope';

const YUAN_A_COIN = 10_000;
/**
 * Rounds down, so 19,999 gives 1 coin and 9,999 none.
 */
const coins = (cost: number) => Math.floor(cost / YUAN_A_COIN);

/** The service for small customers, whose costs earn coins for its staff. */
export const selfService: Backend = {
  name: 'selfService',
  roots: ['/prod/sales', '/test/sales'].map(
    root => `${root}/apps/operation_platform/backend/business_analysis`,
  ),
  needs: 'session',
  ...businessEnvelope(200),
  routes: {
    'POST /gold_coin/index': aboutScope({}, (scope, {world}): GoldCoins => {
      const costs = costsAt(world.now());
      const accounts = accountsOf(scope);
      const today = coins(costs.soFar(accounts).cost);
      // The month's sum ends with yesterday and starts in yesterday's month, so on the first of
      // June it covers May. Today's coins are reported separately.
      return {
        monthReceivedGolds: coins(
          costs.inPeriod(accounts, {from: monthStart(costs.yesterday), to: costs.yesterday}),
        ),
        goldRank: 2,
        claimableGoldCnt: today,
        todayFinishTaskGoldCnt: today,
        taskCompletionRate: 60,
      };
    }),
  },
};
