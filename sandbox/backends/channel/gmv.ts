import {type Answer, type Call, Refusal} from '../../backend';
import {
  type Account,
  accountsBy,
  accountsByDepartment,
  type AccountSet,
  isActive,
} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {costsAt} from '../../world/costs';
import {rootsOf} from '../../world/people';
import {accountsFor, amongAsked} from './scope';

/** Today's GMV beside that of the same hours of yesterday. */
function realtimeOf({world}: Call, accounts: readonly Account[]) {
  const {cost, ratio} = costsAt(world.now()).soFar(channelShare(accounts, 'gmv'));
  return {realtimeGmvCost: cost, realtimeGmvQoq: ratio / 100};
}

/** These accounts by department; those of a salesperson by himself. */
export function departmentsFor({query, person}: Call, accounts: readonly Account[]): readonly AccountSet[] {
  const department = query['deptId'] ?? rootsOf(person)[0];
  if (query['chooseSalesId'] || !department) return accountsBy('owner', accounts);
  const wanted = new Set(accounts);
  return accountsByDepartment(Number(department)).map(set => ({
    ...set,
    accounts: set.accounts.filter(account => wanted.has(account)),
  }));
}

const dimensions: Readonly<
  Record<string, (call: Call, accounts: readonly Account[]) => readonly AccountSet[]>
> = {
  2: departmentsFor,
  3: (_call, accounts) => accountsBy('customer', accounts),
  4: (_call, accounts) => accountsBy('owner', accounts),
  5: (_call, accounts) => accountsBy('agentGroup', accounts),
  6: (_call, accounts) => accountsBy('agent', accounts),
};

/** The accounts of each department, customer, agent … as the caller wants them broken down. */
export function splitByDimension(call: Call, accounts: readonly Account[]): readonly AccountSet[] {
  const split = dimensions[call.query['dimension'] ?? ''];
  if (!split) throw new Refusal(400, '维度不存在');
  return split(call, accounts);
}

export const gmvRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/corrib/gmv': call => {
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
  },
  'GET /appMetrics/corrib/gmv/detail': call => {
    const all = amongAsked(call, accountsFor(call)).filter(isActive);
    const rows = splitByDimension(call, all).map(({id, name, accounts}) => ({
      id,
      name,
      ...realtimeOf(call, accounts),
    }));
    return {detailVOList: rows.toSorted((one, other) => other.realtimeGmvCost - one.realtimeGmvCost)};
  },
};
