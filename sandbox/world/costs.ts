import {addDays, type Day, dayOf, daysOf, finishedHours, monthStart, type Period} from './dates';

/** The costs of an account or an ad plan for whole days, in yuan. */
export type Spender = {
  today: number;
  yesterday: number;
  /** Missing if it equals `yesterday`. */
  dayBefore?: number;
};

/** The parts of a day's cost that fall to its hours, in thousandths. */
const weights = [
  10, 6, 4, 3, 3, 4, 10, 20, 35, 60, 70, 75, 70, 65, 65, 55, 55, 55, 55, 60, 70, 70, 50, 30,
] as const;

const EARLIER_MONTHS = 0.8;
const EARLIER_YEARS = 0.7;

/** The growth in percent. From 0 to anything it is a huge number, which the app shows as "more than". */
export const ratioOf = (now: number, before: number) =>
  before === 0 ? (now === 0 ? 0 : 999_999_999_900) : ((now - before) / before) * 100;

export const percent = (part: number, whole: number) => (whole === 0 ? 0 : (part / whole) * 100);

const sum = <Item>(items: readonly Item[], read: (item: Item) => number) =>
  items.reduce((total, item) => total + read(item), 0);

/**
 * All costs at a moment: `costsAt(world.now()).inPeriod(accountsIn({owner}), {from, to})`. Today has costs only for its
 * finished hours. Periods "up to yesterday" end with `yesterday`.
 */
export function costsAt(now: number) {
  const today = dayOf(now);
  const yesterday = addDays(today, -1);
  const dayBefore = addDays(today, -2);
  // On the first day of a month, "this month" is still the month of yesterday.
  const thisMonth = monthStart(yesterday);
  const hours = finishedHours(now);

  function wholeDay(spender: Spender, day: Day): number {
    if (day > today) return 0;
    if (day === today) return spender.today;
    if (day === yesterday) return spender.yesterday;
    if (day === dayBefore && spender.dayBefore !== undefined) return spender.dayBefore;
    if (day.slice(0, 4) < thisMonth.slice(0, 4)) return spender.yesterday * EARLIER_YEARS;
    return spender.yesterday * (day < thisMonth ? EARLIER_MONTHS : 1);
  }

  /** The number of hours that count: today only the finished ones. */
  const hoursOf = (day: Day, until: number) => (day === today ? Math.min(until, hours) : until);

  /** The cost of a day, or of its first hours. */
  const ofDay = (spenders: readonly Spender[], day: Day, until = 24) =>
    (sum(spenders, spender => wholeDay(spender, day)) *
      sum(weights.slice(0, hoursOf(day, until)), weight => weight)) /
    1000;

  const inPeriod = (spenders: readonly Spender[], period: Period) =>
    sum(daysOf(period), day => ofDay(spenders, day));

  /** Two sums with their difference, and the ratio in percent. */
  const compare = (cost: number, before: number) => ({
    cost,
    before,
    diff: cost - before,
    ratio: ratioOf(cost, before),
  });

  return {
    today,
    yesterday,
    /** The number of today's finished hours. */
    hours,
    ofHour: (spenders: readonly Spender[], day: Day, hour: number) =>
      (hoursOf(day, hour + 1) > hour ? sum(spenders, spender => wholeDay(spender, day)) : 0) *
      ((weights[hour] ?? 0) / 1000),
    ofDay,
    inPeriod,
    /** Today's cost, compared with the same hours of yesterday. */
    soFar: (spenders: readonly Spender[]) =>
      compare(ofDay(spenders, today), ofDay(spenders, yesterday, hours)),
    /** The cost of a period, compared with another one. */
    between: (spenders: readonly Spender[], period: Period, former: Period) =>
      compare(inPeriod(spenders, period), inPeriod(spenders, former)),
  };
}
