import {type Call, Refusal} from '../../backend';
import type {Account} from '../../world/accounts';
import {costsAt, type Spender} from '../../world/costs';
import {addDays, type Day, daysOf, monthStart, type Period, spanStart} from '../../world/dates';
import {accountsFor} from './scope';

const firstDays: Readonly<Record<string, (yesterday: Day) => Day>> = {
  THIS_MONTH: yesterday => monthStart(yesterday),
  THIS_QUARTER: yesterday => spanStart(yesterday, 3),
  LAST_7_DAYS: yesterday => addDays(yesterday, -6),
  LAST_30_DAYS: yesterday => addDays(yesterday, -29),
  LAST_90_DAYS: yesterday => addDays(yesterday, -89),
};

const isDay = (text: string | undefined): text is Day => !Number.isNaN(Date.parse(text ?? ''));

/** All periods end with yesterday, but for the days that a user has chosen before. */
export function periodFor({world, query}: Call): Period {
  const {yesterday} = costsAt(world.now());
  const {startDate: from, endDate: to} = query;
  if (query['dateDimension'] === 'CUSTOM_TIME_RANGE' && isDay(from) && isDay(to))
    return {from, to: to < yesterday ? to : yesterday};
  const first = firstDays[query['dateDimension'] ?? ''];
  if (!first) throw new Refusal(400, '时间维度不存在');
  return {from: first(yesterday), to: yesterday};
}

/** The agent that runs its customers itself. */
const SELF_OPERATED = 6012;

/** All of these accounts, or only those that are run by agents themselves, or the others. */
export function runBy({query}: Call, accounts: readonly Account[]): readonly Account[] {
  const selfOp = query['selfOp'] ?? '0';
  if (selfOp === '0') return accounts;
  return accounts.filter(({agent}) => (agent?.id === SELF_OPERATED) === (selfOp === '1'));
}

/** Those of the scope. */
export const costAccountsFor = (call: Call) => runBy(call, accountsFor(call));

export function costsByDay(call: Call, spenders: readonly Spender[]) {
  const costs = costsAt(call.world.now());
  return daysOf(periodFor(call)).map(date => ({date, cost: costs.ofDay(spenders, date)}));
}

export const costInPeriod = (call: Call, spenders: readonly Spender[]) =>
  costsAt(call.world.now()).inPeriod(spenders, periodFor(call));
