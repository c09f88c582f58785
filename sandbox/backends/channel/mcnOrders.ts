/*
 * Answers the MCN routes for orders, income and performance with figures worked out from the costs
 * of simulated accounts. A request first becomes its active accounts. Then either the accounts
 * themselves are divided among the rows, or their whole cost is cut by fixed shares, and the
 * resulting spenders are priced by the functions of the world's costs. Cards and their detail rows
 * start from the same selection of accounts and the same channel shares, which keeps them
 * comparable. Nothing is kept between calls.
 */
import type {
  ActiveCustomerDay,
  ClassIncome,
  CustomerDay,
  DayAmount,
  Details,
  FutureOrderRow,
  IncomeRow,
  mcnApi,
  McnOrderFuture,
  McnPerformance,
  McnPerformanceTrend,
  McnRealtimeIncome,
  McnSettledIncome,
  OrderIncomeRow,
  RealtimeIncomeRow,
  SettledChanges,
  SettledIncomeRow,
} from '../../../apps/prm_app/api';
import {type Answer, type AnswerTo, type Call, type KnownFields, strict} from '../../backend';
import {isAmong} from '../../cut';
import {inScope, namedInScope} from '../../kinds/channel';
import {type Account, accountsBy, isActive} from '../../world/accounts';
import {channelShare, partOf} from '../../world/channel';
import {costsAt, type Spender} from '../../world/costs';
import {addDays, daysOf} from '../../world/dates';
import {splitByDimension} from './split';
import {found, highestFirst} from './found';
import {comparedCosts, costInPeriod, periodFor} from './period';
import {figuresOf, ofToday, ownDays, sortedBy} from './known';
import {accountsFor} from './scope';
import {performanceDays, performanceHours} from './spending';

/**
 * One row before pricing. The route that prices it chooses the days, so the same part can serve
 * yesterday, today or a whole period.
 */
type Part = {id: number | string; name: string; spenders: readonly Spender[]; customers: number};

/** The classes of orders, with the same shares for every customer. */
const orderClasses = [
  {id: 1, name: '短视频订单', share: 0.7},
  {id: 2, name: '直播订单', share: 0.3},
];

/**
 * The shares add up to 1, so the rows of institutions sum to the whole settled amount. A new entry
 * needs the other shares lowered.
 */
const institutions = [
  {id: 4_140_001, name: '星岸机构01', share: 0.6},
  {id: 4_140_002, name: '星岸机构02', share: 0.4},
];

/**
 * Each institution's share is halved between two creators, so the creators' shares are 0.3, 0.3,
 * 0.2 and 0.2. Their ids append a digit to the institution's: 4140001 gives 41400011 and 41400012.
 */
const creators = institutions.flatMap(({id, name, share}) =>
  [1, 2].map(number => ({
    id: id * 10 + number,
    name: `${name.replace('机构', '达人')}-00${number}`,
    institution: name,
    share: share / 2,
  })),
);

/**
 * Query values arrive as text, so these are strings although `ofIncome` lists the accepted
 * dimensions as numbers.
 */
const CREATORS = '7';
const INSTITUTIONS = '8';

type Line = 'orders' | 'settled';
type Shared = {id: number; name: string; share: number};

/**
 * Counts groups, not accounts: a customer with three accounts counts once.
 */
const customersOf = (accounts: readonly Account[]) => accountsBy('customer', accounts).length;

/**
 * Cuts the cost of all accounts by each share without dividing the accounts. Hence every part
 * reports the full number of customers: with 10 customers, both order classes show 10, and the
 * column must not be summed.
 */
const partsBy = (shared: readonly Shared[], accounts: readonly Account[], line: Line): readonly Part[] =>
  shared.map(({id, name, share}) => ({
    id,
    name,
    spenders: partOf(channelShare(accounts, line), share),
    customers: customersOf(accounts),
  }));

/**
 * Inherits the check in `accountsFor`, which raises a Mistake for a call that has to name a
 * department or salesperson and does not.
 */
const activeFor = (call: Call) => accountsFor(call).filter(isActive);

/**
 * Here the accounts themselves are divided, so unlike in `partsBy` each part counts just its own
 * customers.
 */
const splitFor = (call: Call, accounts: readonly Account[], line: Line): readonly Part[] =>
  splitByDimension(call, accounts).map(({id, name, accounts: own}) => ({
    id,
    name,
    spenders: channelShare(own, line),
    customers: customersOf(own),
  }));

/** The rows of income, within the salesperson, customer or institution that the caller has opened. */
function incomeParts(call: Call): readonly Part[] {
  const {dimension, customerDetail, channelSalesId, mcnPgcName} = call.query;
  // Narrows the accounts before any split, so that the shares of institutions and creators apply
  // to the opened customer or salesperson alone.
  const accounts = activeFor(call).filter(
    ({customer, ownerId}) => isAmong(customerDetail, customer.name) && isAmong(channelSalesId, ownerId),
  );
  if (dimension === INSTITUTIONS) return partsBy(institutions, accounts, 'settled');
  // The remaining dimensions group accounts. Institutions and creators have no accounts of their
  // own and need the fixed shares.
  if (dimension !== CREATORS) return splitFor(call, accounts, 'settled');
  // Creators keep their share of the whole when an institution is opened: 星岸机构01 leaves two rows
  // of 0.3, which add up to that institution's 0.6.
  return partsBy(
    creators.filter(({institution}) => isAmong(mcnPgcName, institution)),
    accounts,
    'settled',
  );
}

/** Rounds off the errors of floating point: the growth of a share must equal that of the whole. */
const exact = <Row extends object>(row: Row) =>
  Object.fromEntries(
    Object.entries(row).map(([name, value]) => [
      name,
      typeof value === 'number' ? Number(value.toFixed(6)) : value,
    ]),
  ) as Row;

/** The highest amounts come first, unless the caller wants another order. */
function incomeRows<Row extends IncomeRow>(call: Call, rowOf: (part: Part) => Row) {
  // Rounding comes before sorting, so the order follows the amounts that the caller sees.
  const rows = incomeParts(call).map(part => exact(rowOf(part)));
  return found(call, highestFirst(rows, 'orderRealAmount'), 'name');
}

/**
 * Both comparisons use the same period and spenders. The first sets them against the span before,
 * the second against the days 365 earlier. The ratios are fractions already, unlike those of
 * `soFar`.
 */
function changesOf(call: Call, spenders: readonly Spender[]): SettledChanges {
  const {ofPeriod, besideLastYear} = comparedCosts(call);
  const [period, lastYear] = [ofPeriod(spenders), besideLastYear(spenders)];
  return {
    orderRealAmountQoq: period.ratio,
    orderRealAmountDiff: period.diff,
    orderRealAmountYoy: lastYear.ratio,
    orderRealAmountYearDiff: lastYear.diff,
  };
}

/** The dimension of the rows, and the row that was opened. */
const ofIncome: KnownFields = {
  dimension: [2, 3, 4, 7, 8],
  searchName: 'any',
  mcnPgcName: institutions.map(({name}) => name),
  customerDetail: namedInScope('customer'),
  channelSalesId: inScope('owner'),
};

/**
 * Sets both the number of dates and the factor of the totals, so a total equals the sum of its
 * days.
 */
const DUE_DAYS = 7;

const TASK = '1';

/** The rows by order class, department or customer. */
const orderParts = (call: Call, line: Line) =>
  call.query['dimension'] === TASK
    ? partsBy(orderClasses, activeFor(call), line)
    : splitFor(call, activeFor(call), line);

/** Customers' orders from MCN institutions, and the settled part of them. */
export const mcnOrderRoutes: Readonly<Record<string, Answer>> = {
  // On each of the next days as much falls due as was settled yesterday.
  'GET /appMetrics/mcn/order/future': strict(
    figuresOf('MCN_ORDER_FUTURE_AMOUNT', ofToday),
    (call): McnOrderFuture => {
      const {today, yesterday, ofDay} = costsAt(call.world.now());
      const accounts = activeFor(call);
      const amount = ofDay(channelShare(accounts, 'settled'), yesterday);
      const customerNum = customersOf(accounts);
      // Starts tomorrow and includes both ends: when today is the 10th, the days are the 11th to
      // the 17th, seven in all.
      const days = daysOf({from: addDays(today, 1), to: addDays(today, DUE_DAYS)});
      return {
        amountVO: {
          totalCost: amount * DUE_DAYS,
          realIncomeVOList: days.map((date): DayAmount => ({date, amount})),
        },
        customerVO: {
          totalCount: customerNum,
          customerDateVOList: days.map((date): CustomerDay => ({date, customerNum})),
        },
      };
    },
  ),
  'GET /appMetrics/mcn/order/future/detail': strict(
    figuresOf('MCN_ORDER_FUTURE_AMOUNT_DETAIL', {...ofToday, dimension: [1, 2, 3]}),
    (call): AnswerTo<typeof mcnApi.getMcnOrderFutureDetail> => {
      const {yesterday, ofDay} = costsAt(call.world.now());
      // Prices a row as the card prices the whole, with yesterday's settled amount times seven: 30
      // yesterday gives 210.
      const rows = orderParts(call, 'settled').map(({name, spenders, customers}): FutureOrderRow => ({
        name,
        next7DayAmount: ofDay(spenders, yesterday) * DUE_DAYS,
        customerNum: customers,
      }));
      return {amountVOList: highestFirst(rows, 'next7DayAmount')};
    },
  ),
  'GET /appMetrics/mcn/order/income': strict(
    figuresOf('MCN_ORDER_INCOME_AMOUNT'),
    (call): AnswerTo<typeof mcnApi.getMcnOrderIncome> => {
      const {ofPeriod, byDay} = comparedCosts(call);
      return {
        orderIncomeVOList: partsBy(orderClasses, activeFor(call), 'orders').map(
          ({name, spenders}): ClassIncome => ({
            name,
            totalCost: ofPeriod(spenders).cost,
            dateIncomeVOList: byDay(spenders),
          }),
        ),
      };
    },
  ),
  'GET /appMetrics/mcn/order/income/detail': strict(
    figuresOf('MCN_ORDER_INCOME_AMOUNT_DETAIL', {dimension: [1, 2, 3]}),
    (call): AnswerTo<typeof mcnApi.getMcnOrderIncomeDetail> => {
      const {ofPeriod} = comparedCosts(call);
      // The same call and accounts give both lines the same parts in the same order, so the
      // settled part at an index belongs to the order row at that index.
      const settled = orderParts(call, 'settled');
      const rows = orderParts(call, 'orders').map(({name, spenders}, at): OrderIncomeRow => {
        const orderIncomeAmount = ofPeriod(spenders).cost;
        const settledAmount = ofPeriod(settled[at]?.spenders ?? []).cost;
        // Orders of 100 with 80 settled leave 20 not settled.
        return {name, orderIncomeAmount, notSettlementAmount: orderIncomeAmount - settledAmount};
      });
      // Sorting has to wait until here, because the rows above are paired by position.
      return {amountVOList: highestFirst(rows, 'orderIncomeAmount')};
    },
  ),
  'GET /appMetrics/mcn/order/realtime': strict(
    figuresOf('MCN_ORDER_AMOUNT_REALTIME', ofToday),
    (call): McnRealtimeIncome => {
      const spenders = channelShare(activeFor(call), 'settled');
      // `soFar` gives the ratio in percent, hence the division below: 12 becomes 0.12.
      const {cost, ratio} = costsAt(call.world.now()).soFar(spenders);
      return {
        totalAmount: cost,
        totalAmountQoq: ratio / 100,
        hourPerformanceVOList: performanceHours(call, spenders),
      };
    },
  ),
  'GET /appMetrics/mcn/order/realtime/detail': strict(
    figuresOf('MCN_ORDER_AMOUNT_DETAIL_REALTIME', {
      ...ofToday,
      ...ofIncome,
      ...sortedBy('yesterdayAmountQoq', 'yesterdayAmountDiff'),
    }),
    (call): Details<RealtimeIncomeRow> => {
      const {soFar} = costsAt(call.world.now());
      const detailVOList = incomeRows(call, ({id, name, spenders}): RealtimeIncomeRow => {
        const {cost, ratio, diff} = soFar(spenders);
        // The ratio alone is divided; the difference is an amount of money like the cost.
        return {id, name, orderRealAmount: cost, yesterdayAmountQoq: ratio / 100, yesterdayAmountDiff: diff};
      });
      return {detailVOList};
    },
  ),
  'GET /appMetrics/mcn/order/receive': strict(
    figuresOf('MCN_RECEIVE_ORDER_AMOUNT', ownDays),
    (call): McnSettledIncome => {
      // The total, the daily list and the changes all use these spenders and the same period.
      const spenders = channelShare(activeFor(call), 'settled');
      return {
        receiveOrderVO: {
          totalCost: costInPeriod(call, spenders),
          realIncomeVOList: comparedCosts(call).byDay(spenders),
        },
        ...changesOf(call, spenders),
      };
    },
  ),
  'GET /appMetrics/mcn/order/receive/detail': strict(
    figuresOf('MCN_RECEIVE_ORDER_AMOUNT_DETAIL', {
      ...ownDays,
      ...ofIncome,
      ...sortedBy(
        'orderRealAmountQoq',
        'orderRealAmountDiff',
        'orderRealAmountYoy',
        'orderRealAmountYearDiff',
      ),
    }),
    (call): AnswerTo<typeof mcnApi.getMcnOrderReceiveDetail> => ({
      detailAmountList: incomeRows(call, ({id, name, spenders}): SettledIncomeRow => ({
        id,
        name,
        orderRealAmount: costInPeriod(call, spenders),
        ...changesOf(call, spenders),
      })),
    }),
  ),

  'GET /appMetrics/mcn/performance/metric': strict(
    figuresOf('MCN_PERFORMANCE', ownDays),
    (call): McnPerformance => {
      const {ofPeriod, ofYesterday} = comparedCosts(call);
      const accounts = activeFor(call);
      const spenders = channelShare(accounts, 'mcnAds');
      const [period, yesterday] = [ofPeriod(spenders), ofYesterday(spenders)];
      const activeCustomerNum = customersOf(accounts);
      // The average spreads the cost over every day of the period: 700 over seven days gives 100.
      // Its growth is `averageRatio`, whose base differs from that of `ratio` for a month or
      // quarter. With no active customers the cost per customer is 0 instead of a division by
      // zero.
      return {
        periodPerformanceCost: period.cost,
        periodPerformanceCostQoq: period.ratio,
        yesterdayPerformanceCost: yesterday.cost,
        yesterdayPerformanceCostQoq: yesterday.ratio,
        avgCost: period.cost / daysOf(periodFor(call)).length,
        avgCostQoq: period.averageRatio,
        activeCustomerNum,
        customerArpu: activeCustomerNum === 0 ? 0 : period.cost / activeCustomerNum,
      };
    },
  ),
  'GET /appMetrics/mcn/performance/trend': strict(
    figuresOf('MCN_PERFORMANCE_TREND', ownDays),
    (call): McnPerformanceTrend => {
      const accounts = activeFor(call);
      const activeCustomerNum = customersOf(accounts);
      // The number of active customers is taken once for the scope, so the customer line is flat
      // over the period.
      return {
        performanceList: performanceDays(call, channelShare(accounts, 'mcnAds')),
        customerList: daysOf(periodFor(call)).map((date): ActiveCustomerDay => ({date, activeCustomerNum})),
      };
    },
  ),
};
