import type {Call} from '../../backend';
import {type Account, accountsIn, market} from '../../world/accounts';
import type {Spender} from '../../world/costs';
import {daysOf} from '../../world/dates';
import {childrenOf, type Department, departmentChain, findDepartment} from '../../world/departments';
import {findPerson, rootsOf} from '../../world/people';
import {comparedCosts, costsByDay, periodFor} from './period';
import {accountsFor} from './scope';
import {departmentsFor} from './split';

/** Costs of the period and of yesterday, each compared with the time before. Ratios are fractions. */
export function spentBy(call: Call, spenders: readonly Spender[]) {
  const {ofPeriod, ofYesterday} = comparedCosts(call);
  const [whole, last] = [ofPeriod(spenders), ofYesterday(spenders)];
  return {
    cost: whole.cost,
    ratio: whole.ratio,
    average: whole.cost / daysOf(periodFor(call)).length,
    averageRatio: whole.averageRatio,
    yesterday: last.cost,
    yesterdayDiff: last.diff,
    yesterdayRatio: last.ratio,
  };
}

/** The figures of `spentBy` under the names that most answers use. */
export function performanceOf(call: Call, spenders: readonly Spender[]) {
  const {cost, ratio, average, averageRatio, yesterday, yesterdayRatio} = spentBy(call, spenders);
  return {
    performanceCost: cost,
    performanceRatio: ratio,
    yesPerformanceCost: yesterday,
    yesPerformanceRatio: yesterdayRatio,
    performanceAvgCost: average,
    performanceAvgRatio: averageRatio,
  };
}

export const performanceDays = (call: Call, spenders: readonly Spender[]) =>
  costsByDay(call, spenders).map(({date, cost}) => ({date, performanceCost: cost}));

/**
 * The market's ratio for an average day, and the difference of `ratio` to it, with their titles. The field names differ
 * between answers.
 */
export function besideMarket(
  call: Call,
  ratio: number,
  [ratioName, differenceName]: readonly [string, string],
) {
  const all = comparedCosts(call).ofPeriod(market).averageRatio;
  return {
    [ratioName]: all,
    [`${ratioName}Name`]: '大盘日均环比',
    [differenceName]: ratio - all,
    [`${differenceName}Name`]: '与大盘差值',
  };
}

/** The figures of the scope's teams, each compared with the market. */
export const teamsOf = (call: Call, spendersOf: (accounts: readonly Account[]) => readonly Spender[]) =>
  departmentsFor(call, accountsFor(call)).map(({name, accounts}) => {
    const {yesPerformanceRatio, ...figures} = performanceOf(call, spendersOf(accounts));
    return {
      departmentName: name,
      ...figures,
      yesPerformanceCostRate: yesPerformanceRatio,
      ...besideMarket(call, figures.performanceAvgRatio, [
        'highLevelPerformanceAvgRatio',
        'highLevelPerformanceAvgDiff',
      ]),
    };
  });

/** The departments to compare with: the one above the scope and those beside it, if the caller wants them. */
function comparedWith({query, person}: Call): {type: 1 | 2; department: Department}[] {
  const {deptId, chooseSalesId, highLevel, sameLevel} = query;
  const own = chooseSalesId ? undefined : (deptId ?? rootsOf(person)[0]);
  // A salesperson is compared with the own department only.
  const above = own
    ? departmentChain(Number(own))[1]
    : (chooseSalesId ? findPerson(chooseSalesId) : person)?.department;
  const high = highLevel === 'true' ? findDepartment(above) : undefined;
  const same = sameLevel === 'true' && own && above ? childrenOf(above) : [];
  return [
    ...(high ? [{type: 1 as const, department: high}] : []),
    ...same.filter(({id}) => String(id) !== String(own)).map(department => ({type: 2 as const, department})),
  ];
}

/** The daily costs of the departments to compare with. */
export const comparedDays = (
  call: Call,
  spendersOf: (accounts: readonly Account[]) => readonly Spender[] = accounts => accounts,
) =>
  comparedWith(call).map(({type, department}) => ({
    type,
    name: department.name,
    performanceList: performanceDays(call, spendersOf(accountsIn({department: department.id}))),
  }));
