import type {Answer, Call} from '../../backend';
import {isAmong} from '../../cut';
import {type Account, isActive} from '../../world/accounts';
import {splitByDimension} from './gmv';
import {costInPeriod, costsByDay} from './period';
import {accountsFor, costAccountsFor} from './scope';

/** What is run on ads of the second generation, of all costs. */
const SECOND_GENERATION = 0.3;
const NATIVE = 0.2;
const NATIVE_SOFT = 0.05;

/** Of the native ads: all, downloads, leads and visits. */
const taskTypes: Readonly<Record<string, number>> = {0: 1, 1: 0.5, 2: 0.3, 3: 0.2};

const bySumOf = (name: string) => (one: Row, other: Row) => Number(other[name]) - Number(one[name]);
type Row = Record<string, number | string>;

/** Callers name whom they go down to, and may look for a part of a name. */
function rowsFor(
  call: Call,
  accounts: readonly Account[],
  figuresOf: (cost: number) => Record<string, number>,
) {
  const {agentCustomerName, customerName, searchName = '', sortBy, sortType} = call.query;
  const among = accounts.filter(
    account =>
      isActive(account) &&
      account.agent &&
      isAmong(agentCustomerName, account.agent.name) &&
      isAmong(customerName, account.customer.name),
  );
  const rows = splitByDimension(call, among)
    .filter(({name}) => name.includes(searchName))
    .map(({name, accounts: own}): Row => ({name, ...figuresOf(costInPeriod(call, own))}));
  const [first = ''] = Object.keys(figuresOf(0));
  const sorted = rows.toSorted(bySumOf(sortBy && sortType ? sortBy : first));
  return {detailVOList: sortType === 'ASCEND' ? sorted.toReversed() : sorted};
}

export const adCostRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/advertising2/performance': call => ({
    performanceList: costsByDay(call, accountsFor(call)).map(({date, cost}) => ({
      date,
      selfOpCost: cost * SECOND_GENERATION,
      selfOpCostRate: cost > 0 ? SECOND_GENERATION : 0,
    })),
  }),
  'GET /appMetrics/advertising2/performance/detail': call =>
    rowsFor(call, accountsFor(call), cost => ({
      selfOpCost: cost * SECOND_GENERATION,
      selfOpCostRate: SECOND_GENERATION,
    })),
  'GET /appMetrics/performance/origin/detail': call => {
    const part = taskTypes[call.query['taskType'] ?? '0'] ?? 0;
    return rowsFor(call, costAccountsFor(call), cost => ({
      nativeCost: cost * NATIVE * part,
      nativeCostRate: NATIVE * part,
      nativeSoftCost: cost * NATIVE_SOFT * part,
      nativeSoftCostRate: NATIVE_SOFT * part,
    }));
  },
};
