/*
 * Works out which earlier days a period is compared with, and sums costs for both. The clock and
 * the periods are read once per call, and the functions handed back share them, so figures taken
 * from one result belong together.
 */
import type {Call} from '../../backend';
import {costsAt, type Spender} from '../../world/costs';
import {addDays, type Day, daysOf, monthStart, type Period} from '../../world/dates';
import {periodFor} from './period';

const months: Readonly<Record<string, number>> = {THIS_MONTH: 1, THIS_QUARTER: 3};

/** As many days of the period before, and of the year before. */
function periodsFor(call: Call): {period: Period; before: Period; lastYear: Period} {
  const period = periodFor(call);
  const {from} = period;
  const days = daysOf(period).length;
  const span = months[call.query['dateDimension'] ?? ''];
  // The last day counts, hence one day less. A quarter from 2024-04-01 to 2024-05-14 has 44 days
  // and is set beside 2024-01-01 to 2024-02-13; a period without a span goes back by its own
  // length.
  const sameLength = (start: Day): Period => ({from: start, to: addDays(start, days - 1)});
  return {
    period,
    before: sameLength(span ? monthStart(from, -span) : addDays(from, -days)),
    lastYear: sameLength(addDays(from, -365)),
  };
}

/** What was spent in the period, day by day and beside the earlier ones; ratios are fractions. */
export function comparedCosts(call: Call) {
  const costs = costsAt(call.world.now());
  const {yesterday} = costs;
  const {period, before, lastYear} = periodsFor(call);
  const dayOnly = (day: Day) => ({from: day, to: day});
  const between = (spenders: readonly Spender[], one: Period, other: Period) => {
    const {cost, diff, ratio} = costs.between(spenders, one, other);
    // The ratio arrives as a percentage, so 25 becomes 0.25.
    return {cost, diff, ratio: ratio / 100};
  };
  return {
    ofPeriod: (spenders: readonly Spender[]) => between(spenders, period, before),
    besideLastYear: (spenders: readonly Spender[]) => between(spenders, period, lastYear),
    ofYesterday: (spenders: readonly Spender[]) =>
      between(spenders, dayOnly(yesterday), dayOnly(addDays(yesterday, -1))),
    byDay: (spenders: readonly Spender[]) =>
      daysOf(period).map(date => ({date, amount: costs.ofDay(spenders, date)})),
  };
}
