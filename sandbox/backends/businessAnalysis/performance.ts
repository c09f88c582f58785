/*
 * Reports how a scope performs against its targets over one or two months, and splits today's
 * costs by department or product. The monthly routes get their dates from `spanOf`, which ends
 * with yesterday, the last complete day, so that progress, comparisons and trend agree on the
 * period. The split of today's costs does not use it and works with the hours so far. `partsOf`
 * supplies the rows wherever departments are listed.
 */
import type {
  CostDimensionRow,
  DeptPerformanceAnswer,
  DeptPerformanceRow,
  PerfCostProgress,
  PerfCostProgressAnswer,
  PerformanceTrendAnswer,
} from '../../../apps/ostrel_biz_app/api/performance';
import type {bizAnalysisApi} from '../../../apps/ostrel_biz_app/api/operations';
import type {AnswerTo, Backend, Call} from '../../backend';
import {aboutScope, narrowed} from '../../kinds/analysis';
import {
  type Account,
  accountsByDepartment,
  accountsBy,
  accountsIn,
  type AccountSet,
  isActive,
} from '../../world/accounts';
import {costsAt, percent} from '../../world/costs';
import {addDays, type Day, daysOf, monthStart, type Period, spanStart, timeAt} from '../../world/dates';
import {departmentChain, findDepartment} from '../../world/departments';
import {budgetOf, chanceOf, isBudgetWithin, opportunitiesSeenBy} from '../../world/opportunities';
import {findPerson, leaderOf} from '../../world/people';
import {monthlyLimitOf, targetOf} from '../../world/targets';
import {accountsOf, type ScopeFields} from '../scope';

const MONTH = 1;

/**
 * Moves a day by whole months and stops at the end of a shorter month: 31 May moved by -1 would be
 * 2024-04-31, which is later than 2024-04-30, so the latter is returned. Comparing the texts works
 * because year, month and day come in this order with fixed widths.
 */
const sameDay = (day: Day, months: number): Day => {
  const last = addDays(monthStart(day, months + 1), -1);
  const same = monthStart(day, months).slice(0, 8) + day.slice(8);
  return same > last ? last : same;
};

/** The month of yesterday, or the two months to which it belongs, up to yesterday. */
function spanOf(dateType: number, yesterday: Day) {
  // The codes are 1 and 4, so the code itself cannot be used as the number of months.
  const months = dateType === MONTH ? 1 : 2;
  const from = spanStart(yesterday, months);
  const period: Period = {from, to: yesterday};
  // Runs to the last day of the span, also beyond yesterday. With 14 May 2024 as yesterday and one
  // month, the period has 14 days and the whole 31, which leaves 17 days and a time progress of
  // about 45.2 percent.
  const whole: Period = {from, to: addDays(monthStart(from, months), -1)};
  // Both ends move by the same number of months, so equal stretches are compared: 1 to 14 May with
  // 1 to 14 April, or with 1 to 14 May of the year before.
  const earlier = (by: number): Period => ({from: monthStart(from, -by), to: sameDay(yesterday, -by)});
  return {
    months,
    period,
    whole,
    daysLeft: daysOf(whole).length - daysOf(period).length,
    timeProgress: (daysOf(period).length / daysOf(whole).length) * 100,
    before: earlier(months),
    lastYear: earlier(12),
  };
}

/** The departments just below, each with its leader; a salesperson is the only part. */
function partsOf({
  dept_id,
  sales_id,
}: ScopeFields): (AccountSet & {managerId?: number; managerName?: string})[] {
  // Without a department the scope is a salesperson; an unknown one gives no parts.
  if (!dept_id) {
    const person = findPerson(sales_id);
    return person ? [{id: person.id, name: person.name, accounts: accountsIn({owner: person.id})}] : [];
  }
  return accountsByDepartment(Number(dept_id)).map(part => {
    const leader = leaderOf(Number(part.id));
    // Spreading an undefined leader adds nothing, so a department without one simply lacks the two
    // manager fields.
    return {...part, ...(leader && {managerId: leader.id, managerName: leader.name})};
  });
}

/**
 * The chain is turned round before its names are joined with hyphens. A department that is not
 * found leaves an empty place between them.
 */
const pathOf = (id: number | string) =>
  departmentChain(Number(id))
    .toReversed()
    .map(one => findDepartment(one)?.name)
    .join('-');

const spanTarget = (scope: ScopeFields, months: number) =>
  targetOf(scope.dept_id, months === 1 ? 'month' : 'twoMonths') ?? 0;

/** The cost of one way of buying in the last `days` days, up to yesterday. */
export const spentLately = (
  {inPeriod, yesterday}: ReturnType<typeof costsAt>,
  accounts: readonly Account[],
  product: Account['product'],
  days: number,
) =>
  inPeriod(
    accounts.filter(account => account.product === product),
    {from: addDays(yesterday, 1 - days), to: yesterday},
  );

/** The days of cost that are ordered ahead (brand advertising), or not settled yet (Corrib). */
export const pendingDays = {brand: 5, corrib: 1} as const;

/**
 * The budgets of the period's opportunities with a chance of 60 or 80 percent: the page behind this sum lists the same
 * ones.
 */
const expectedIn = ({from, to}: Period, {world, person}: Call) =>
  opportunitiesSeenBy(world, person)
    .filter(one => [60, 80].includes(chanceOf(one)))
    .filter(one => isBudgetWithin(one, timeAt(from), timeAt(addDays(to, 1))))
    .reduce((sum, one) => sum + budgetOf(one).total, 0);

/** 1 is this month, 4 these two months. */
const span = {date_type: [1, 4]};

const progress = aboutScope(span, (scope, call): PerfCostProgressAnswer => {
  const {body, world} = call;
  const costs = costsAt(world.now());
  const {months, period, whole, daysLeft, timeProgress} = spanOf(body.date_type, costs.yesterday);
  const accounts = accountsOf(scope);
  const cost = costs.inPeriod(accounts, period);
  // The last days are counted with yesterday included: 5 for brand run from four days before
  // yesterday, 1 for Corrib is yesterday alone.
  const pending = (part: keyof typeof pendingDays) => spentLately(costs, accounts, '品牌', pendingDays[part]);
  const limit = monthlyLimitOf(scope.dept_id);
  const target = spanTarget(scope, months);
  // The forecast is made of separate parts. Bidding continues at its average of the last 7 days:
  // 700 in that week with 17 days left gives 1,700. The opportunities are taken from the whole
  // span, including the days still to come, so `whole` and not `period` is passed.
  const record: PerfCostProgress = {
    progress_info: {perf_cost: cost, target_perf_cost: target, progress: percent(cost, target)},
    time_progress: timeProgress,
    perf_cost_date: costs.yesterday,
    predict_info: {
      EXIST_PERFORMANCE: cost,
      predict_bid_perf_cost: (spentLately(costs, accounts, '竞价', 7) / 7) * daysLeft,
      predict_brand_perf_cost: pending('brand'),
      predict_corrib_perf_cost: pending('corrib'),
      predict_opportunity_perf_cost: expectedIn(whole, call),
    },
  };
  // Both views share the same record, and `self` adds a capped cost. The limit is monthly and so
  // grows with the span: with 100 a month over two months, a cost of 250 is cut to 200. A scope
  // without a limit gets no capped figure.
  return {
    industry: record,
    self: {
      ...record,
      progress_info: {
        ...record.progress_info,
        perf_cost_limit: limit && Math.min(cost, limit * months),
      },
    },
    oppo_strategy_type: 1,
    bid_strategy_type: 1,
  };
});

const byDepartment = aboutScope(span, (scope, {body, world}): DeptPerformanceAnswer => {
  const costs = costsAt(world.now());
  const {months, period, timeProgress, before, lastYear} = spanOf(body.date_type, costs.yesterday);
  const cost = costs.inPeriod(accountsOf(scope), period);
  const target = spanTarget(scope, months);
  // Cost and time progress are both percentages, so their difference is in points: 40 percent of
  // the target after 45 percent of the time gives -5.
  const costProgress = percent(cost, target);
  // Departments are named by their full path. A salesperson keeps the plain name, because the id
  // is then a person's and would be wrong for `pathOf`.
  return {
    items: partsOf(scope).map(({id, name, accounts, managerId, managerName}): DeptPerformanceRow => ({
      name: scope.dept_id ? pathOf(id) : name,
      perf_cost: costs.inPeriod(accounts, period),
      chain_ratio: costs.between(accounts, period, before).ratio,
      year_ratio: costs.between(accounts, period, lastYear).ratio,
      managerId,
      managerName,
    })),
    progress: {
      perf_cost: cost,
      target_cost: target,
      cost_progress: costProgress,
      time_progress: timeProgress,
      time_progress_diff: costProgress - timeProgress,
    },
  };
});

const trend = aboutScope(span, (scope, {body, world}): PerformanceTrendAnswer => {
  const costs = costsAt(world.now());
  const {period, before} = spanOf(body.date_type, costs.yesterday);
  const accounts = accountsOf(scope);
  // There is a point for every day, so the two series can differ in length: up to 31 May the
  // current one has 31 points, the previous one 30 for April.
  const seriesOf = (days: Period) => daysOf(days).map(dt => ({dt, data: costs.ofDay(accounts, dt)}));
  return {
    legend_list: [
      {key: 'current', name: '本周期'},
      {key: 'previous', name: '上周期'},
    ],
    trend: {current: seriesOf(period), previous: seriesOf(before)},
    field_config: {data: {format_type: 3}},
  };
});

const DELIVERY_FORM = 2;

const divisions = {dimension: [1, 2], ...narrowed};
const realtime = aboutScope(
  divisions,
  (scope, {body, world}): AnswerTo<typeof bizAnalysisApi.getCostByDimension> => {
    const costs = costsAt(world.now());
    const among = accountsOf(scope);
    // Products are split from active accounts only, while the division by department keeps
    // inactive ones too.
    const parts: ReturnType<typeof partsOf> =
      body.dimension === DELIVERY_FORM ? accountsBy('product', among.filter(isActive)) : partsOf(scope);
    return {
      items: parts.map(({name, accounts, managerId, managerName}): CostDimensionRow => {
        // `partsOf` returns the accounts of a department without regard to the narrowing filters
        // of the request, so they are matched with those of the scope here. Without this, a
        // filtered request would show the unfiltered costs of each department. A part stays in the
        // list even if none of its accounts is left.
        const {cost, ratio} = costs.soFar(accounts.filter(account => among.includes(account)));
        return {name, cost, ratio, managerId, managerName};
      }),
    };
  },
);

export const performance: Backend['routes'] = {
  'POST /perf/progress': progress,
  'POST /perf/departments': byDepartment,
  'POST /perf/trend': trend,
  'POST /cost/realtime/dimension': realtime,
};
