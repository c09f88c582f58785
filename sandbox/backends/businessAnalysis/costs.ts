/*
 * Answers with today's costs of a scope: the totals with a split by product, and three hourly
 * trends. The trends share one builder, which makes the points for yesterday and today and asks a
 * given function for the figure of each hour. What differs between them is just that function: the
 * cost of the hour, the sum since midnight, or the share in a larger whole.
 */
import type {
  bizAnalysisApi,
  CostIndexAnswer,
  CostItem,
  RealtimeTrendAnswer,
  TrendPoint,
} from '../../../apps/ostrel_biz_app/api/operations';
import type {AnswerTo, Backend} from '../../backend';
import {aboutScope, narrowed} from '../../kinds/analysis';
import {type Account, accountsBy, accountsIn, isActive, market} from '../../world/accounts';
import {costsAt} from '../../world/costs';
import type {Day} from '../../world/dates';
import {COMPANY, findDepartment} from '../../world/departments';
import {findPerson} from '../../world/people';
import {accountsOf, type ScopeFields} from '../scope';
import {tagsOf} from './scopes';

const index = aboutScope(narrowed, (scope, {world}): CostIndexAnswer => {
  // The total, the count and the split by product all start from this one list, so they cover the
  // same accounts.
  const active = accountsOf(scope).filter(isActive);
  const costs = costsAt(world.now());
  const {cost, diff, ratio} = costs.soFar(active);
  return {
    total_cost: cost,
    today_active_count: active.length,
    total_cost_diff: diff,
    total_cost_diff_ratio: ratio,
    business_tag: tagsOf(scope)[0] ?? '',
    cost_items: accountsBy('product', active).map(({name, accounts}): CostItem => {
      const figures = costs.soFar(accounts);
      return {name, cost: figures.cost, ratio: figures.ratio};
    }),
  };
});

type Costs = ReturnType<typeof costsAt>;

/** A trend with a point for each hour; today's ends with the last finished one. */
const trendBy = (figureOf: (scope: ScopeFields, costs: Costs) => (day: Day, hour: number) => number) =>
  aboutScope(narrowed, (scope, {world}): RealtimeTrendAnswer => {
    // `figureOf` runs once per request and returns the function for the points, so the accounts
    // are looked up once and not again for each hour.
    const costs = costsAt(world.now());
    const write = figureOf(scope, costs);
    // Hours count from 0: a length of 24 gives 00:00:00 to 23:00:00, a length of 15 ends with
    // 14:00:00.
    const seriesOf = (day: Day, hours: number) =>
      Array.from({length: hours}, (_, hour): TrendPoint => ({
        dt: `${day} ${String(hour).padStart(2, '0')}:00:00`,
        data: write(day, hour),
      }));
    return {
      legend_list: [
        {key: 'today', name: '今日'},
        {key: 'yesterday', name: '昨日'},
      ],
      trend: {yesterday: seriesOf(costs.yesterday, 24), today: seriesOf(costs.today, costs.hours)},
    };
  });

/**
 * The accounts with which a share compares: for a salesperson the department's, for a department those of the one above
 * or of the whole company.
 */
function accountsAbove({dept_id, sales_id}: ScopeFields): readonly Account[] {
  // A salesperson takes precedence over a department when both are given. If nothing is found
  // above, the whole market is the measure.
  const above = sales_id ? findPerson(sales_id)?.department : findDepartment(dept_id)?.parent;
  return above && above !== COMPANY ? accountsIn({department: above}) : market;
}

export const costs: Backend['routes'] = {
  'POST /cost/realtime/index': index,
  'POST /cost/realtime/trend': trendBy((scope, {ofHour}) => {
    const accounts = accountsOf(scope);
    return (day, hour) => ofHour(accounts, day, hour);
  }),
  'POST /cost/realtime/trend/summary': trendBy((scope, {ofDay}) => {
    const accounts = accountsOf(scope);
    // The point of an hour includes that hour, hence the 1: hour 0 sums up one hour, and hour 23
    // the full 24.
    return (day, hour) => ofDay(accounts, day, hour + 1);
  }),
  'POST /cost/realtime/trend/ratio': trendBy((scope, {ofHour}) => {
    const [accounts, above] = [accountsOf(scope), accountsAbove(scope)];
    return (day, hour) => {
      // An hour in which the larger whole cost nothing gives 0, since the division would yield
      // NaN. Otherwise 25 out of 200 becomes 12.5.
      const whole = ofHour(above, day, hour);
      return whole === 0 ? 0 : (ofHour(accounts, day, hour) / whole) * 100;
    };
  }),
  'POST /auth/realtime_component': aboutScope(
    {in_view_scope: [true]},
    (): AnswerTo<typeof bizAnalysisApi.getRealtimeComponentAuth> => ({items: ['app_real_time_cost_tab']}),
  ),
};
