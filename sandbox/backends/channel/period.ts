/*
 * Turns the period that a request names into days, and prices and compares spenders over those
 * days. `periodFor` decides the first and last day, and the other exported functions build on it,
 * so that totals, daily lists and comparisons cover the same days. Both ends of a period count.
 */
import type {DayAmount} from '../../../apps/prm_app/api';
import {type Call, Mistake} from '../../backend';
import {costsAt, ratioOf, type Spender} from '../../world/costs';
import {addDays, type Day, daysOf, monthStart, type Period, spanStart} from '../../world/dates';

const firstDays: Readonly<Record<string, (yesterday: Day) => Day>> = {
  YESTERDAY: yesterday => yesterday,
  THIS_MONTH: yesterday => monthStart(yesterday),
  THIS_QUARTER: yesterday => spanStart(yesterday, 3),
  // Six days back plus yesterday itself make seven: from the 4th to the 10th.
  LAST_7_DAYS: yesterday => addDays(yesterday, -6),
  LAST_30_DAYS: yesterday => addDays(yesterday, -29),
  LAST_90_DAYS: yesterday => addDays(yesterday, -89),
};

const isDay = (text: string | undefined): text is Day => !Number.isNaN(Date.parse(text ?? ''));

/** Periods end with yesterday, unless the user has chosen earlier days. */
export function periodFor({world, query}: Call): Period {
  const {yesterday} = costsAt(world.now());
  const {startDate: from, endDate: to} = query;
  // A later end is cut to yesterday. A custom range without two readable dates falls through to
  // the table, which has no entry for it, and ends in the Mistake.
  if (query['dateDimension'] === 'CUSTOM_TIME_RANGE' && isDay(from) && isDay(to))
    return {from, to: to < yesterday ? to : yesterday};
  const first = firstDays[query['dateDimension'] ?? ''];
  if (!first) throw new Mistake('Missing field dateDimension');
  return {from: first(yesterday), to: yesterday};
}

const months: Readonly<Record<string, number>> = {THIS_MONTH: 1, THIS_QUARTER: 3};

/** Costs of the period, compared with as many days of the one before or of last year. Ratios are fractions. */
export function comparedCosts(call: Call) {
  const costs = costsAt(call.world.now());
  const {yesterday} = costs;
  const period = periodFor(call);
  const {from} = period;
  const days = daysOf(period).length;
  const span = months[call.query['dateDimension'] ?? ''];
  const sameLength = (start: Day): Period => ({from: start, to: addDays(start, days - 1)});
  const dayOnly = (day: Day) => ({from: day, to: day});
  const between = (one: Period, other: Period) => (spenders: readonly Spender[]) => {
    const compared = costs.between(spenders, one, other);
    return {...compared, ratio: compared.ratio / 100};
  };
  // A month or quarter is set against the start of the one before: 1 to 14 June against 1 to 14
  // May. Other periods are set against the days right before them: the 8th to the 14th against the
  // 1st to the 7th.
  const besideLast = between(period, sameLength(span ? monthStart(from, -span) : addDays(from, -days)));
  return {
    ofPeriod(spenders: readonly Spender[]) {
      const compared = besideLast(spenders);
      // With a span, an earlier cost of 100 raises the base of the average to 110.
      const {cost, before} = compared;
      // An average day is compared with those of the whole last month or quarter, which ended with higher costs.
      return {...compared, averageRatio: ratioOf(cost, span ? before * 1.1 : before) / 100};
    },
    besideLastYear: between(period, sameLength(addDays(from, -365))),
    ofYesterday: between(dayOnly(yesterday), dayOnly(addDays(yesterday, -1))),
    // Goes back 365 days, so across a leap day the calendar date shifts by one.
    yearRatioOf: (spenders: readonly Spender[], day: Day) =>
      between(dayOnly(day), dayOnly(addDays(day, -365)))(spenders).ratio,
    byDay: (spenders: readonly Spender[]) =>
      daysOf(period).map((date): DayAmount => ({date, amount: costs.ofDay(spenders, date)})),
  };
}

export function costsByDay(call: Call, spenders: readonly Spender[]) {
  const costs = costsAt(call.world.now());
  return daysOf(periodFor(call)).map(date => ({date, cost: costs.ofDay(spenders, date)}));
}

export const costInPeriod = (call: Call, spenders: readonly Spender[]) =>
  costsAt(call.world.now()).inPeriod(spenders, periodFor(call));
