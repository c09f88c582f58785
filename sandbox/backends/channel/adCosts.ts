import type {Answer, Call} from '../../backend';
import {isAmong} from '../../cut';
import {type Account, isActive} from '../../world/accounts';
import {partOf} from '../../world/channel';
import {teamsOf} from './consumption';
import {splitByDimension} from './gmv';
import {costInPeriod, costsByDay} from './period';
import {accountsFor, costAccountsFor, runBy} from './scope';
import {comparedDays, performanceDays, spentBy} from './spending';

/** What is run on ads of the second generation, of all costs. */
const SECOND_GENERATION = 0.3;
export const NATIVE = 0.2;
const NATIVE_SOFT = 0.05;

/** Of the native ads: all, downloads, leads and visits. */
const taskTypes: Readonly<Record<string, number>> = {0: 1, 1: 0.5, 2: 0.3, 3: 0.2};

const nativeShare = ({query}: Call) => NATIVE * (taskTypes[query['taskType'] ?? '0'] ?? 0);

/** What is spent on native ads, as the caller's filters leave it. */
const nativeOf = (call: Call) => (accounts: readonly Account[]) =>
  partOf(runBy(call, accounts), nativeShare(call));

const levelNames = {1: 'highLevel', 2: 'sameLevel'} as const;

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
  'GET /appMetrics/performance/origin/ad': call => {
    const spenders = nativeOf(call)(accountsFor(call));
    const {cost, yesterday, yesterdayRatio} = spentBy(call, spenders);
    return {
      nativeCost: cost,
      yesterdayNativeCost: yesterday,
      yesterdayNativeCostQoq: yesterdayRatio,
      performanceList: costsByDay(call, spenders).map(day => ({
        date: day.date,
        nativeCost: day.cost,
        nativeCostRate: day.cost > 0 ? nativeShare(call) : 0,
      })),
    };
  },
  'GET /appMetrics/performance/origin/ad/comparison': call => ({
    performanceList: [
      {type: 'self', performanceList: performanceDays(call, nativeOf(call)(accountsFor(call)))},
      ...comparedDays(call, nativeOf(call)).map(({type, name, performanceList}) => ({
        type: levelNames[type],
        departmentName: name,
        performanceList,
      })),
    ],
  }),
  'GET /appMetrics/performance/origin/ad/table': call => ({list: teamsOf(call, nativeOf(call))}),
};
