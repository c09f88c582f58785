/*
 * Answers how one product does within a scope: its cost in a period, a trend and a set of
 * indicators beside the period before. The route checks the period type and the six dates first,
 * and the later checks read other fields of the same body. The handler then takes the scope's
 * active accounts, narrows them to those whose product matches, and multiplies their costs by the
 * product's share. The trend is cut into steps with the same period type that the date checks go
 * by.
 */
import type {ProductIndicator, SendProductIndexDetail} from '../../../apps/ostrel_biz_app/api/performance';
import {type Backend, type Call, type Kind, needing} from '../../backend';
import {aboutScope, knownProduct} from '../../kinds/analysis';
import {day, since} from '../../kinds/values';
import {accountsBy, isActive} from '../../world/accounts';
import {costsAt, percent, ratioOf} from '../../world/costs';
import {addDays, type Day, daysOf, latestDay, monthStart, type Period} from '../../world/dates';
import {findProduct, type Product} from '../../world/products';
import {accountsOf, type ScopeFields} from '../scope';

/**
 * The `period_type` for months. 0 stands for days, and 11 to 17 for weeks by their first weekday.
 */
const MONTHS = 2;

/** The steps of a trend: days, months or weeks. A week begins on the weekday of the period's first day. */
function stepsOf({from, to}: Period, periodType: number): (Period & {dt: string})[] {
  // With days, a step starts and ends on the same date, which is also its label.
  if (periodType === 0) return daysOf({from, to}).map(dt => ({dt, from: dt, to: dt}));
  const steps: (Period & {dt: string})[] = [];
  for (let first: Day = from; first <= to;) {
    const next = periodType === MONTHS ? monthStart(first, 1) : addDays(first, 7);
    const last = addDays(next, -1);
    // A week's label keeps its full seven days even if the period ends sooner: from 2024-05-01 to
    // 2024-05-10, the second step is labelled 2024-05-08~2024-05-14 but sums costs only up to
    // 2024-05-10.
    const dt = periodType === MONTHS ? first.slice(0, 7) : `${first}~${last}`;
    steps.push({dt, from: first, to: last > to ? to : last});
    first = next;
  }
  return steps;
}

const twoDecimals = (value: number) => Math.round(value * 100) / 100;

function index(scope: ScopeFields, {body, world}: Call): SendProductIndexDetail {
  // The cast relies on the route having checked `module` with `knownProduct`.
  const product = findProduct(body.module) as Product;
  // Without a former share the present one holds for both periods, so the change then comes from
  // the accounts' costs alone.
  const {share, formerShare = share, closedShare, hosts, packages, hasTarget = true} = product;
  const costs = costsAt(world.now());
  const all = accountsOf(scope).filter(isActive);
  const users = all.filter(account => account.product === product.boughtAs);
  const period = {from: body.this_period_start_date, to: body.this_period_end_date};
  const before = {from: body.last_period_start_date, to: body.last_period_end_date};
  const cost = costs.inPeriod(users, period) * share;
  const costBefore = costs.inPeriod(users, before) * formerShare;
  const isBought = cost > 0;
  const penetration = percent(cost, costs.inPeriod(all, period));
  const groups = accountsBy('group', users).length;
  const companies = accountsBy('company', users).length;
  // Without cost or a closed share, both loop items stay undefined. With a share of 0.6 and a cost
  // of 1000 they are 600 at 60 percent and 400 at 40 percent.
  const closed = isBought ? closedShare : undefined;
  const partOf = (part: number): ProductIndicator => ({data: cost * part, proportion: part * 100});
  // A scope without customer groups divides by 1, which avoids a division by zero.
  const perCustomer: ProductIndicator = {data: cost / (groups || 1), chain_ratio: ratioOf(cost, costBefore)};
  return {
    data: cost,
    data_trend: stepsOf({from: body.trend_start_date, to: body.trend_end_date}, body.period_type).map(
      ({dt, ...step}) => ({dt, data: costs.inPeriod(users, step) * share}),
    ),
    items: {
      cost_penetration: hasTarget
        ? {
            data: penetration,
            chain_diff: twoDecimals(penetration - percent(costBefore, costs.inPeriod(all, before))),
          }
        : undefined,
      group_count: {data: groups, chain_diff: 0},
      company_count: {data: companies, chain_diff: 0},
      roi2_author_penetration: hosts ? {data: isBought ? hosts : 0, chain_diff: 0} : undefined,
      sdk_package_count: packages ? {data: packages, chain_diff: 0} : undefined,
      close_loop_cost: closed ? partOf(closed) : undefined,
      non_close_loop_cost: closed ? partOf(1 - closed) : undefined,
      roi2_arpu: product.key === 'roi2' ? perCustomer : undefined,
      arpu: product.key === 'roi2' ? undefined : perCustomer,
    },
  };
}

/** The first day of a month or of a business week, if the figures go by these. */
const firstDay: Kind = (value, call, beside) => {
  // Types 11 to 17 map to weekdays through the remainder: 11 gives 1 for Monday, 15 gives 5 for
  // Friday, 17 gives 0 for Sunday. The weekday is read in UTC because a date without a time is
  // parsed as UTC.
  const type = Number(beside['period_type']);
  return (
    day(value, call, beside) &&
    (type === 0 ||
      (type === MONTHS ? value.endsWith('-01') : new Date(value).getUTCDay() === (type - 10) % 7))
  );
};
/** There are figures up to yesterday. */
const lastDay =
  (start: string): Kind =>
  (value, call, beside) =>
    since(start, day)(value, call, beside) && value < latestDay(call.world.now());
/** The period to compare with is over when the other one begins. */
const formerLastDay: Kind = (value, call, beside) =>
  since('last_period_start_date', day)(value, call, beside) && value < beside['this_period_start_date'];

/**
 * The keys double as the route's list of required fields, so a field added here becomes mandatory
 * too.
 */
const periods = {
  period_type: [0, MONTHS, 11, 12, 13, 14, 15, 16, 17],
  this_period_start_date: firstDay,
  this_period_end_date: lastDay('this_period_start_date'),
  last_period_start_date: firstDay,
  last_period_end_date: formerLastDay,
  trend_start_date: firstDay,
  trend_end_date: lastDay('trend_start_date'),
};

export const products: Backend['routes'] = {
  'POST /product/index': needing(
    ['module', ...Object.keys(periods)],
    aboutScope({...periods, module: knownProduct}, index),
  ),
};
