import type {ComparisonSeries, DayCost, DepartmentRow, HourCost, MarketRow} from '../../../apps/prm_app/api';
import type {Call} from '../../backend';
import {type Account, accountsIn, market} from '../../world/accounts';
import {costsAt, type Spender} from '../../world/costs';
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
export const performanceOf = (spent: ReturnType<typeof spentBy>): MarketRow => ({
  performanceCost: spent.cost,
  performanceRatio: spent.ratio,
  yesPerformanceCost: spent.yesterday,
  performanceAvgCost: spent.average,
  performanceAvgRatio: spent.averageRatio,
});

export const performanceDays = (call: Call, spenders: readonly Spender[]) =>
  costsByDay(call, spenders).map(({date, cost}): DayCost => ({date, performanceCost: cost}));

/** Today's costs by the hour. */
export function performanceHours({world}: Call, spenders: readonly Spender[]) {
  const {hours, today, ofHour} = costsAt(world.now());
  return Array.from({length: hours}, (_, hour): HourCost => ({
    hour: `${hour}:00`,
    performanceCost: ofHour(spenders, today, hour),
  }));
}

/** The market's ratio for an average day. */
export const marketRatio = (call: Call) => comparedCosts(call).ofPeriod(market).averageRatio;

/** The figures of the scope's teams, each compared with the market. */
export const teamsOf = (call: Call, spendersOf: (accounts: readonly Account[]) => readonly Spender[]) =>
  departmentsFor(call, accountsFor(call)).map(({name, accounts}): DepartmentRow => {
    const spent = spentBy(call, spendersOf(accounts));
    const ofMarket = marketRatio(call);
    return {
      departmentName: name,
      ...performanceOf(spent),
      yesPerformanceCostRate: spent.yesterdayRatio,
      highLevelPerformanceAvgRatio: ofMarket,
      highLevelPerformanceAvgRatioName: '大盘日均环比',
      highLevelPerformanceAvgDiff: spent.averageRatio - ofMarket,
      highLevelPerformanceAvgDiffName: '与大盘差值',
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
  comparedWith(call).map(({type, department}): ComparisonSeries => ({
    type,
    name: department.name,
    performanceList: performanceDays(call, spendersOf(accountsIn({department: department.id}))),
  }));
