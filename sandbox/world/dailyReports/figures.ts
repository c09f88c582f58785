import type {CostFigures} from '../../../apps/ka/daily/cards/cost/figures';
import type {PerformanceFigures} from '../../../apps/ka/daily/cards/performance/figures';
import {type Account, accountsIn} from '../accounts';
import {costsAt, percent} from '../costs';
import {addDays, daysOf, monthStart, type Period, spanStart, timeAt, writeTime} from '../dates';
import type {Person} from '../people';
import {targetOf} from '../targets';

/** The accounts in a report's figures: a department's, by default a leader's own one, or those of a salesperson. */
export const accountsReportedBy = ({id, isLeader, department: own}: Person, department?: number) =>
  accountsIn(department || isLeader ? {department: department ?? own} : {owner: id});

/**
 * The consumption of a period, compared with another one. Today's finished hours are compared with the same ones of
 * yesterday.
 */
export function consumption(
  now: number,
  accounts: readonly Account[],
  period: Period,
  former: Period,
): CostFigures {
  const costs = costsAt(now);
  const isToday = period.from === costs.today && period.to === costs.today;
  const {cost, before, diff, ratio} = isToday
    ? costs.soFar(accounts)
    : costs.between(accounts, period, former);
  return {
    this_period_cost: cost,
    last_period_cost: before,
    cost_diff: diff,
    cost_rate: ratio,
    cost_tag: period.to === costs.today ? 'REAL_TIME' : 'PERFORMANCE',
    cost_produce_time: isToday ? writeTime(timeAt(costs.today, costs.hours), 19) : undefined,
  };
}

/** A department's progress towards its target up to yesterday, in that day's month or two months. */
export function progressOf(
  now: number,
  accounts: readonly Account[],
  department: unknown,
  isTwoMonths: boolean,
): PerformanceFigures {
  const costs = costsAt(now);
  const months = isTwoMonths ? 2 : 1;
  const from = spanStart(costs.yesterday, months);
  const past = {from, to: costs.yesterday};
  const cost = costs.inPeriod(accounts, past);
  const target = targetOf(department, isTwoMonths ? 'twoMonths' : 'month');
  const wholeSpan = daysOf({from, to: addDays(monthStart(from, months), -1)}).length;
  const progress = target && percent(cost, target);
  return {
    cur_cost: cost,
    target_cost: target,
    progress,
    comparative_progress: progress && progress - percent(daysOf(past).length, wholeSpan),
  };
}
