import type {Answer, Backend, Call} from '../backend';
import {accountsOf, costIn, costUntil, type Day, finishedHours, type ScopeFields} from '../world/costs';
import {departmentChain, departments} from '../world/departments';
import {people} from '../world/people';
import {checkView} from './sales';

const CHINA_SALES = 120293;
const ECOLOGY = 230672;
const SELF_SERVICE = 140001;

const departmentOf = ({dept_id, sales_id}: ScopeFields) =>
  dept_id ? Number(dept_id) : people.find(({id}) => id === Number(sales_id))?.department;

function tagsOf(scope: ScopeFields): string[] {
  const chain = departmentChain(departmentOf(scope));
  return [
    ...(chain.includes(CHINA_SALES) ? ['BIZ_MASS'] : []),
    ...(chain.includes(ECOLOGY) ? ['BIZ_ECOLOGY'] : []),
    ...(chain.includes(SELF_SERVICE) ? ['CSM_OR_SELF_VIRTUAL_DEPT'] : []),
  ];
}

/** In percent; from nothing to something is more than anybody counts. */
const ratioOf = (now: number, before: number) =>
  before === 0 ? (now === 0 ? 0 : 999_999_999_900) : ((now - before) / before) * 100;

export const readingScope =
  (answer: (scope: ScopeFields, call: Call) => unknown): Answer =>
  call => {
    checkView(call, call.body ?? {});
    return answer(call.body ?? {}, call);
  };

function figuresOf(accounts: ReturnType<typeof accountsOf>, now: number) {
  const hours = finishedHours(now);
  const cost = costUntil(accounts, 'today', hours);
  const before = costUntil(accounts, 'yesterday', hours);
  return {cost, diff: cost - before, ratio: ratioOf(cost, before)};
}

const costIndex = readingScope((scope, {world}) => {
  const accounts = accountsOf(scope);
  const {cost, diff, ratio} = figuresOf(accounts, world.now());
  const products = [...new Set(accounts.map(({product}) => product))];
  return {
    total_cost: cost,
    today_active_count: accounts.length,
    total_cost_diff: diff,
    total_cost_diff_ratio: ratio,
    business_tag: tagsOf(scope)[0] ?? '',
    cost_items: products.map(name => {
      const figures = figuresOf(
        accounts.filter(({product}) => product === name),
        world.now(),
      );
      return {name, cost: figures.cost, ratio: figures.ratio};
    }),
  };
});

const HOURS = Array.from({length: 24}, (_, hour) => hour);
const DAY_MS = 86_400_000;

/** A point for each hour: of today for those that are over. */
function trendOf(now: number, write: (day: Day, hour: number) => number) {
  const seriesOf = (day: Day, hours: number) => {
    const date = new Date(now + DAY_MS / 3 - (day === 'yesterday' ? DAY_MS : 0)).toISOString().slice(0, 10);
    return HOURS.slice(0, hours).map(hour => ({
      dt: `${date} ${String(hour).padStart(2, '0')}:00:00`,
      data: write(day, hour),
    }));
  };
  return {
    legend_list: [
      {key: 'today', name: '今日'},
      {key: 'yesterday', name: '昨日'},
    ],
    trend: {today: seriesOf('today', finishedHours(now)), yesterday: seriesOf('yesterday', 24)},
  };
}

const trendBy = (figure: (scope: ScopeFields, day: Day, hour: number) => number) =>
  readingScope((scope, {world}) => trendOf(world.now(), (day, hour) => figure(scope, day, hour)));

/** The department above a department, or a salesperson's own; above the highest the whole company. */
function scopeAbove({dept_id, sales_id}: ScopeFields): ScopeFields {
  const own = departmentOf({dept_id, sales_id});
  return {dept_id: sales_id ? own : departments.find(({id}) => id === own)?.parent};
}

function shareOf(scope: ScopeFields, day: Day, hour: number) {
  const whole = costIn(accountsOf(scopeAbove(scope)), day, hour);
  return whole === 0 ? 0 : (costIn(accountsOf(scope), day, hour) / whole) * 100;
}

/** The festival of these days: what the departments that take part want to reach in five days. */
const festivalTargets: Readonly<Record<string, number>> = {[CHINA_SALES]: 20_000_000, 120311: 14_000_000};
const FESTIVAL_DAYS = 5;

/** It began two days ago; older days were like yesterday. */
const festival = readingScope((scope, {world}) => {
  const target = festivalTargets[scope.dept_id ?? ''];
  if (!target) return null;
  const accounts = accountsOf(scope);
  const hours = finishedHours(world.now());
  const cost = 2 * costUntil(accounts, 'yesterday', 24) + costUntil(accounts, 'today', hours);
  const progress = (cost / target) * 100;
  const timeProgress = ((2 + hours / 24) / FESTIVAL_DAYS) * 100;
  return {festival_name: '618', total_cost: cost, progress, progress_lower: progress < timeProgress};
});

/** Companies, or with the type 2 business groups, by today's cost. */
function companies(scope: ScopeFields, type: number, now: number) {
  const accounts = accountsOf(scope);
  const nameOf = ({company}: (typeof accounts)[number]) => (type === 2 ? company.group : company.name);
  const names = [...new Set(accounts.map(nameOf))].filter(name => name !== undefined);
  return names
    .map(name => {
      const own = accounts.filter(account => nameOf(account) === name);
      const {cost, ratio} = figuresOf(own, now);
      return {...(type !== 2 && {id: own[0]?.company.id}), name, cost, cost_ratio: ratio};
    })
    .toSorted((one, other) => other.cost - one.cost);
}

/** The figures of the business, for a department or a salesperson. */
export const businessAnalysis: Backend = {
  name: 'businessAnalysis',
  roots: ['/prod/sales/apps/business_analysis/backend', '/test/sales/apps/business_analysis/backend'],
  needs: 'session',
  logsBodies: true,
  succeed: data => ({code: 200, data: data ?? null, msg: 'success'}),
  refuse: ({code, message}) => ({code, data: null, msg: message}),
  routes: {
    'POST /scope/info': readingScope(scope => {
      const tag = tagsOf(scope);
      const level = departmentChain(departmentOf(scope)).length - 1;
      return scope.dept_id ? {dept_info: {tag, level}} : {sales_info: {tag}};
    }),
    'POST /scope/week_start': readingScope(scope =>
      departmentChain(departmentOf(scope)).includes(ECOLOGY) ? 11 : 15,
    ),
    'POST /cost/realtime/index': costIndex,
    'POST /cost/realtime/trend': trendBy((scope, day, hour) => costIn(accountsOf(scope), day, hour)),
    'POST /cost/realtime/trend/summary': trendBy((scope, day, hour) =>
      costUntil(accountsOf(scope), day, hour + 1),
    ),
    'POST /cost/realtime/trend/ratio': trendBy(shareOf),
    'POST /auth/realtime_component': readingScope(() => ({items: ['app_real_time_cost_tab']})),
    'POST /festival/realtime': festival,
    'POST /company/rank': readingScope((scope, {body, world}) => ({
      items: companies(scope, body.type, world.now()),
    })),
    'POST /company/search': readingScope((scope, {body, world}) => ({
      items: companies(scope, body.type, world.now()).filter(({name}) => name.includes(body.keyword)),
    })),
  },
};
