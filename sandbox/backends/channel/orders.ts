/*
 * Answers the corrib routes for a whole scope, its trend and its departments, plus the MCN
 * performance of departments. For the corrib figures one set of accounts goes through the same
 * calculation twice, once as settled and once as placed orders. The pair is then flattened into
 * the fields that the whole scope and the departments share, and each route adds the fields whose
 * names differ. The MCN routes skip that step and price the accounts' `mcnAds` share directly.
 */
import type {
  CorribDepartment,
  CorribDepartmentTrend,
  CorribIncome,
  CorribPerformance,
  corribApi,
  List,
  McnDepartment,
  McnDepartmentTrend,
} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, type Call, strict} from '../../backend';
import {type Account, accountsBy, isActive} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {ratioOf} from '../../world/costs';
import {departmentsFor} from './split';
import {comparedCosts} from './period';
import {figuresOf, ownDays} from './known';
import {accountsFor} from './scope';
import {performanceDays} from './spending';

/** Orders have grown more than what was settled. */
const kinds = {
  settled: {label: '结算', before: 1, newAgents: 0, newCustomers: 1},
  orders: {label: '下单', before: 0.95, newAgents: 2, newCustomers: 3},
} as const;
/**
 * A kind is at once a key of `kinds` and the name of a share for `channelShare`, so a new kind
 * must exist in both.
 */
type Kind = keyof typeof kinds;

/** The figures of one kind of orders. Every third customer has nothing settled yet. */
function amountsOf(call: Call, accounts: readonly Account[], kind: Kind) {
  // `before` scales the earlier cost, which shifts the growth but not the current amount. For
  // orders, 110 now against 100 earlier is measured against 95: the difference is 15, not 10.
  const {before, newAgents, newCustomers} = kinds[kind];
  const costs = comparedCosts(call);
  // Money comes from all the accounts given, active or not; the filter below affects just the
  // counts.
  const spenders = channelShare(accounts, kind);
  // Difference and ratio are worked out anew, because those that `ask` returns know nothing of the
  // factor. The division turns percent into a fraction.
  const compare = (ask: typeof costs.ofYesterday) => {
    const {cost, before: whole} = ask(spenders);
    return {cost, diff: cost - whole * before, ratio: ratioOf(cost, whole * before) / 100};
  };
  // Customers whose id divides by 3 are left out of the settled counts: of 301, 302 and 303 the
  // last one is dropped. Orders count all three if they are active.
  const active = accounts.filter(one => isActive(one) && (kind === 'orders' || one.customer.id % 3 > 0));
  const count = (dimension: 'agent' | 'customer', most: number) => {
    const all = accountsBy(dimension, active).length;
    const added = Math.min(all, most);
    // The ratio compares the newcomers with those already there: 10 customers with 3 new ones give
    // 3 / 7, about 0.43. When all are new, or there are none, nothing remains to divide by and the
    // ratio is 0.
    return {all, added, ratio: all > added ? added / (all - added) : 0};
  };
  return {
    total: compare(costs.ofPeriod),
    lastYear: compare(costs.besideLastYear),
    yesterday: compare(costs.ofYesterday),
    agents: count('agent', newAgents),
    customers: count('customer', newCustomers),
  };
}

/**
 * Both kinds must get the same accounts, or the settled and ordered figures of one answer would
 * describe different scopes.
 */
const ordersOf = (call: Call, accounts: readonly Account[]) => ({
  settled: amountsOf(call, accounts, 'settled'),
  ordered: amountsOf(call, accounts, 'orders'),
});

/** The figures that departments have, too. */
const commonOf = ({settled, ordered}: ReturnType<typeof ordersOf>): CorribPerformance & CorribDepartment => ({
  totalRealAmount: settled.total.cost,
  totalRealAmountQoq: settled.total.ratio,
  totalRealAmountDiff: settled.total.diff,
  totalRealAmountYoy: settled.lastYear.ratio,
  realActiveCustomerNum: settled.agents.all,
  realActiveCustomerNumQoq: settled.agents.ratio,
  realActiveCustomerNumDiff: settled.agents.added,
  realActiveAdvCustomerNum: settled.customers.all,
  realActiveAdvCustomerNumQoq: settled.customers.ratio,
  realActiveAdvCustomerNumDiff: settled.customers.added,
  totalOrderAmount: ordered.total.cost,
  totalOrderAmountQoq: ordered.total.ratio,
  totalOrderAmountDiff: ordered.total.diff,
  totalOrderAmountYoy: ordered.lastYear.ratio,
  orderActiveCustomerNum: ordered.agents.all,
  orderActiveCustomerNumQoq: ordered.agents.ratio,
  orderActiveCustomerNumDiff: ordered.agents.added,
  orderActiveAdvCustomerNum: ordered.customers.all,
  orderActiveAdvCustomerNumQoq: ordered.customers.ratio,
  orderActiveAdvCustomerNumDiff: ordered.customers.added,
});

/**
 * The scope is resolved first, so a call without a needed department fails before any row is
 * built.
 */
const departments = (call: Call) => departmentsFor(call, accountsFor(call));

export const orderRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/corrib/performance': strict(
    figuresOf('CORRIB_PERFORMANCE', ownDays),
    (call): CorribPerformance => {
      const orders = ordersOf(call, accountsFor(call));
      const {settled, ordered} = orders;
      return {
        ...commonOf(orders),
        totalRealAmountLastYearDiff: settled.lastYear.diff,
        yesterdayRealAmount: settled.yesterday.cost,
        yesterdayRealAmountQoq: settled.yesterday.ratio,
        yesterdayRealAmountDiff: settled.yesterday.diff,
        orderAmountLastYearDiff: ordered.lastYear.diff,
        yesterdayOrderAmount: ordered.yesterday.cost,
        yesterdayOrderAmountQoq: ordered.yesterday.ratio,
        yesterdayOrderAmountDiff: ordered.yesterday.diff,
      };
    },
  ),
  'GET /appMetrics/corrib/performance/trend': strict(
    figuresOf('CORRIB_PERFORMANCE_TREND', ownDays),
    (call): AnswerTo<typeof corribApi.getCorribPerformanceTrend> => {
      const accounts = accountsFor(call);
      const {byDay} = comparedCosts(call);
      // `kind` picks both the label and the share, which keeps the two matched. These daily
      // amounts are not scaled by `before`.
      const incomeOf = (kind: Kind): CorribIncome => ({
        name: kinds[kind].label,
        incomeList: byDay(channelShare(accounts, kind)),
      });
      return {incomeVOList: [incomeOf('settled'), incomeOf('orders')]};
    },
  ),
  'GET /appMetrics/corrib/performance/department': strict(
    figuresOf('CORRIB_DEP_PERFORMANCE', ownDays),
    (call): List<CorribDepartment> => ({
      list: departments(call).map(({name, accounts}): CorribDepartment => {
        // The same figures as for the whole scope, but the difference from last year goes under
        // other field names, which is why `commonOf` leaves it out.
        const orders = ordersOf(call, accounts);
        return {
          departmentName: name,
          ...commonOf(orders),
          totalRealAmountYearDiff: orders.settled.lastYear.diff,
          totalOrderAmountYearDiff: orders.ordered.lastYear.diff,
        };
      }),
    }),
  ),
  'GET /appMetrics/corrib/performance/department/trend': strict(
    figuresOf('CORRIB_DEP_PERFORMANCE_TREND', ownDays),
    (call): List<CorribDepartmentTrend> => {
      // The period depends on the call alone, so one `byDay` serves all departments.
      const {byDay} = comparedCosts(call);
      return {
        list: departments(call).map(({id, name, accounts}): CorribDepartmentTrend => ({
          departmentId: id,
          name,
          realIncomeVOList: byDay(channelShare(accounts, 'settled')),
          orderIncomeVOList: byDay(channelShare(accounts, 'orders')),
        })),
      };
    },
  ),
  'GET /appMetrics/mcn/performance/department': strict(
    figuresOf('MCN_DEP_PERFORMANCE', ownDays),
    (call): List<McnDepartment> => {
      const {ofPeriod, ofYesterday} = comparedCosts(call);
      return {
        list: departments(call).map(({name, accounts}): McnDepartment => {
          const spenders = channelShare(accounts, 'mcnAds');
          const [total, yesterday] = [ofPeriod(spenders), ofYesterday(spenders)];
          return {
            departmentName: name,
            performanceCost: total.cost,
            performanceCostQoq: total.ratio,
            yesPerformanceCost: yesterday.cost,
            yesPerformanceCostQoq: yesterday.ratio,
          };
        }),
      };
    },
  ),
  'GET /appMetrics/mcn/performance/department/trend': strict(
    figuresOf('MCN_DEP_PERFORMANCE_TREND', ownDays),
    (call): List<McnDepartmentTrend> => ({
      list: departments(call).map(({id, name, accounts}): McnDepartmentTrend => ({
        departmentId: id,
        name,
        datePerformanceVOList: performanceDays(call, channelShare(accounts, 'mcnAds')),
      })),
    }),
  ),
};
