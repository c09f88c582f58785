/*
 * Answers for the costs of two sorts of ads, those of the second generation and native ones, as
 * fixed parts of what the accounts in the caller's scope spend. Handlers pick the accounts, take
 * the part and then sum it by day, by row or by department. For most native figures the part is
 * taken from the accounts before summing, while the detail tables sum whole costs first and
 * multiply afterwards. A new figure must do one or the other, or the part would be applied twice.
 */
import type {
  AdCostDay,
  AdCostRow,
  AdCosts,
  Comparison,
  ComparisonSeries,
  DepartmentRow,
  Details,
  List,
  NativeAdCost,
  NativeAdDay,
  NativeAdRow,
} from '../../../apps/prm_app/api';
import {type Answer, type Call, type KnownFields, strict} from '../../backend';
import {isAmong} from '../../cut';
import {namedInScope} from '../../kinds/channel';
import {type Account, isActive} from '../../world/accounts';
import {partOf} from '../../world/channel';
import {found} from './found';
import {figuresOf, levels, sortedBy} from './known';
import {costInPeriod, costsByDay} from './period';
import {accountsFor, costAccountsFor, runBy} from './scope';
import {comparedDays, performanceDays, spentBy, teamsOf} from './spending';
import {splitByDimension} from './split';

/** The part of all costs that goes to ads of the second generation. */
const SECOND_GENERATION = 0.3;
/**
 * The part of all costs that goes to native ads, before any task type narrows it.
 */
export const NATIVE = 0.2;
/** The part of the native ads' costs that goes to soft ads. */
const SOFT = 0.25;

/** The parts of the native ads' costs by task type: all, downloads, leads and visits. */
const taskTypes: Readonly<Record<string, number>> = {0: 1, 1: 0.5, 2: 0.3, 3: 0.2};

/**
 * Without a task type the whole native part counts; a type missing from the table gives 0. Type 1,
 * for example, leaves 0.2 * 0.5 = 0.1 of the costs.
 */
const nativeShare = ({query}: Call) => NATIVE * (taskTypes[query['taskType'] ?? '0'] ?? 0);

/** The costs of native ads, within the caller's filters. */
const nativeOf = (call: Call) => (accounts: readonly Account[]) =>
  partOf(runBy(call, accounts), nativeShare(call));

/** The highest costs come first, unless the caller wants another order. A row's details are asked for by its name. */
function rowsFor<Row extends {name?: string | null}>(
  call: Call,
  accounts: readonly Account[],
  rowOf: (name: string, cost: number) => Row,
): Details<Row> {
  // Both names narrow the accounts before they are grouped. That way a table of customers can be
  // limited to one agent, and a table of agents to one customer. Accounts without an agent are
  // left out, as are inactive ones.
  const {agentCustomerName, customerName} = call.query;
  const among = accounts.filter(
    account =>
      isActive(account) &&
      account.agent &&
      isAmong(agentCustomerName, account.agent.name) &&
      isAmong(customerName, account.customer.name),
  );
  // Rows are sorted by whole cost before `rowOf` turns them into the caller's shape, so the order
  // doesn't depend on what the row's fields are called. As the parts are the same for all rows of
  // a table, the order holds for the derived costs too.
  const rows = splitByDimension(call, among)
    .map(({name, accounts: own}) => ({name, cost: costInPeriod(call, own)}))
    .toSorted((one, other) => other.cost - one.cost)
    .map(({name, cost}) => rowOf(name, cost));
  return {detailVOList: found(call, rows, 'name')};
}

/**
 * The filters that the two detail tables have in common.
 */
const detailFields: KnownFields = {
  dimension: [3, 6],
  agentCustomerName: namedInScope('agent'),
  customerName: namedInScope('customer'),
};

/** The filters of native ads: by operator and by task type. */
const nativeFields: KnownFields = {selfOp: [0, 1, 2], taskType: [0, 1, 2, 3]};

/**
 * Where figures are compared or listed by department, `nativeOf(call)` is handed over as a
 * function, so that the part can be taken from the accounts of other departments as well.
 */
export const adCostRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/advertising2/performance': strict(
    figuresOf('ADVERTISING_PERFORMANCE'),
    (call): AdCosts => ({
      performanceList: costsByDay(call, accountsFor(call)).map(({date, cost}): AdCostDay => ({
        date,
        selfOpCost: cost * SECOND_GENERATION,
        selfOpCostRate: cost > 0 ? SECOND_GENERATION : 0,
      })),
    }),
  ),
  'GET /appMetrics/advertising2/performance/detail': strict(
    figuresOf('ADVERTISING_PERFORMANCE_DETAIL', {
      ...detailFields,
      searchName: 'any',
      ...sortedBy('selfOpCost', 'selfOpCostRate'),
    }),
    call =>
      rowsFor(call, accountsFor(call), (name, cost): AdCostRow => ({
        name,
        selfOpCost: cost * SECOND_GENERATION,
        selfOpCostRate: SECOND_GENERATION,
      })),
  ),
  'GET /appMetrics/performance/origin/detail': strict(
    figuresOf('ORIGIN_PERFORMANCE_DETAIL', {...detailFields, ...nativeFields}),
    call => {
      // The parts are worked out once, since they depend on the query and not on the row. With
      // task type 2, native is 0.2 * 0.3 = 0.06 and soft 0.06 * 0.25 = 0.015 of a row's cost.
      const native = nativeShare(call);
      const soft = native * SOFT;
      return rowsFor(call, costAccountsFor(call), (name, cost): NativeAdRow => ({
        name,
        nativeCost: cost * native,
        nativeCostRate: native,
        nativeSoftCost: cost * soft,
        nativeSoftCostRate: soft,
      }));
    },
  ),
  'GET /appMetrics/performance/origin/ad': strict(
    figuresOf('ORIGIN_AD', nativeFields),
    (call): NativeAdCost => {
      // These spenders already stand for the native part alone, so their costs are used below as
      // they are. The daily rate is given separately and drops to 0 on days without cost.
      const spenders = nativeOf(call)(accountsFor(call));
      const {cost, yesterday, yesterdayRatio} = spentBy(call, spenders);
      return {
        nativeCost: cost,
        yesterdayNativeCost: yesterday,
        yesterdayNativeCostQoq: yesterdayRatio,
        performanceList: costsByDay(call, spenders).map((day): NativeAdDay => ({
          date: day.date,
          nativeCost: day.cost,
          nativeCostRate: day.cost > 0 ? nativeShare(call) : 0,
        })),
      };
    },
  ),
  'GET /appMetrics/performance/origin/ad/comparison': strict(
    figuresOf('ORIGIN_AD_COMPARISON', {...nativeFields, ...levels}),
    (call): Comparison => ({
      performanceList: [
        {type: 'self', performanceList: performanceDays(call, nativeOf(call)(accountsFor(call)))},
        ...comparedDays(call, nativeOf(call)).map(({type, name, performanceList}): ComparisonSeries => ({
          type: type === 1 ? 'highLevel' : 'sameLevel',
          departmentName: name,
          performanceList,
        })),
      ],
    }),
  ),
  'GET /appMetrics/performance/origin/ad/table': strict(
    figuresOf('ORIGIN_AD_TABLE', nativeFields),
    (call): List<DepartmentRow> => ({
      list: teamsOf(call, nativeOf(call)),
    }),
  ),
};
