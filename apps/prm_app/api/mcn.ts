/*
 * Binds the MCN requests to their paths and card names through `endpoint`, with a query type and
 * an answer type for each. The queries are put together from small parts: a bare scope for what
 * falls due or runs today, a `PeriodScope` for settled amounts and ad spending, and a dimension or
 * a sort order where rows are listed. Totals and lists of days may be null or missing
 * independently of each other, so a reader must cope with a total without days and with days
 * without a total.
 */
import type {OptionValue} from '@library/shared/pickers';
import {endpoint} from './client';
import type {DayCost, Figures, HourCost} from './consumption';
import type {DayAmount, Details, List, PeriodScope, Scope, SortedSearch} from './endpoints';
import type {DateDimension} from './options';

/**
 * Used for the lists of days below and for the hours of `McnRealtimeIncome`. It covers null; the
 * fields add `?`, so undefined has to be handled too.
 */
type Days<Day> = readonly Day[] | null;

/** The amounts that fall due, and those that are ordered. */
export const orderViews = [
  {value: 'future', label: '未来结算'},
  {value: 'income', label: '下单详情'},
] as const;
/**
 * Comes out as `'future' | 'income'`; without `as const` above it would be plain `string`.
 */
export type OrderView = (typeof orderViews)[number]['value'];

/** The dimensions by which orders are broken down. */
export const OrderDimension = {task: 1, department: 2, customer: 3} as const;
/**
 * The union 1 | 2 | 3, taken from the values and not from the keys.
 */
export type OrderDimensionValue = (typeof OrderDimension)[keyof typeof OrderDimension];

/** The dimensions by which income is broken down. */
export const IncomeDimension = {department: 2, sales: 4, customer: 3, institution: 8, creator: 7} as const;
/**
 * The union 2 | 3 | 4 | 7 | 8. It shares 2 and 3 with the dimensions of orders, so the compiler
 * accepts those two in either kind of query, while 1 is refused here and 4, 7 and 8 are refused
 * for orders.
 */
export type IncomeDimensionValue = (typeof IncomeDimension)[keyof typeof IncomeDimension];

export type CustomerDay = {date: string; customerNum?: number | null};
/** The amounts that fall due in the next days, and the number of their customers. */
export type McnOrderFuture = {
  amountVO?: {totalCost?: number | null; realIncomeVOList?: Days<DayAmount>} | null;
  /**
   * Has a total and days of its own: either half may be null while the other is filled.
   */
  customerVO?: {
    totalCount?: number | null;
    customerDateVOList?: Days<CustomerDay>;
  } | null;
};

/** The income from a class of orders. */
export type ClassIncome = {name: string; totalCost?: number | null; dateIncomeVOList?: Days<DayAmount>};

/** The name may be missing. */
type OrderRow = {name?: string | null};
export type FutureOrderRow = OrderRow & Figures<'next7DayAmount' | 'customerNum'>;
export type OrderIncomeRow = OrderRow & Figures<'orderIncomeAmount' | 'notSettlementAmount'>;

export type McnRealtimeIncome = Figures<'totalAmount' | 'totalAmountQoq'> & {
  hourPerformanceVOList?: Days<HourCost>;
};

/** The changes against the period before, and against the same days of last year. */
export type SettledChanges = Figures<`orderRealAmount${'Qoq' | 'Yoy' | 'Diff' | 'YearDiff'}`>;
/**
 * `SettledChanges` expands to `orderRealAmountQoq`, `orderRealAmountYoy`, `orderRealAmountDiff`
 * and `orderRealAmountYearDiff`. The amount that they belong to stands apart, in
 * `receiveOrderVO.totalCost`.
 */
export type McnSettledIncome = SettledChanges & {
  receiveOrderVO?: {totalCost?: number | null; realIncomeVOList?: Days<DayAmount>} | null;
};

/** `name`: a department, salesperson, customer … */
export type IncomeRow = {id: OptionValue; name: string; orderRealAmount?: number | null};
export type RealtimeIncomeRow = IncomeRow & Figures<'yesterdayAmountQoq' | 'yesterdayAmountDiff'>;
/**
 * Here the amount stands right beside its changes, as `orderRealAmount` of `IncomeRow`.
 */
export type SettledIncomeRow = IncomeRow & SettledChanges;

/** The last three fields ask for the rows below a salesperson, a customer or an institution. */
export type IncomeQuery = Scope &
  SortedSearch & {
    dimension: IncomeDimensionValue;
    /**
     * Nothing in the type ties these fields to `dimension`: a `channelSalesId` compiles with each
     * of the five, so the caller has to pair them rightly.
     */
    channelSalesId?: OptionValue;
    customerDetail?: string;
    mcnPgcName?: string;
  };

export type McnPerformance = Figures<
  | 'periodPerformanceCost'
  | 'periodPerformanceCostQoq'
  | 'yesterdayPerformanceCost'
  | 'yesterdayPerformanceCostQoq'
  | 'avgCost'
  | 'avgCostQoq'
  | 'activeCustomerNum'
  | 'customerArpu'
>;
export type ActiveCustomerDay = {date: string; activeCustomerNum?: number | null};
/**
 * The two lists are independent: either may be missing, and they needn't be equally long, so an
 * index in one may not fit the other.
 */
export type McnPerformanceTrend = {
  performanceList?: Days<DayCost>;
  customerList?: Days<ActiveCustomerDay>;
};

export type McnDepartment = {departmentName?: string | null} & Figures<
  'performanceCost' | 'performanceCostQoq' | 'yesPerformanceCost' | 'yesPerformanceCostQoq'
>;
/**
 * Carries an id, which `McnDepartment` lacks. A row of that table and a line of this trend can be
 * matched by name alone, and either name may be missing.
 */
export type McnDepartmentTrend = {
  departmentId: OptionValue;
  name?: string | null;
  datePerformanceVOList?: Days<DayCost>;
};

/**
 * `mcnName` is required because it is also the key: `getMcnManageDetail` takes it to ask for the
 * creators below an institution.
 */
export type McnInstitution = {
  mcnName: string;
  corribAuthorCount?: number | null;
  monetizationCorribAuthorCount?: number | null;
  jintraFansCount?: number | null;
};
export type McnCreator = {corribAuthorName: string; jintraFansCount?: number | null};

type OfPeriod = {dateDimension: DateDimension};
/**
 * Serves both breakdowns of orders. Amounts that fall due are asked for without a period, so the
 * income breakdown adds `OfPeriod` itself.
 */
type OrderQuery = Scope & {dimension: OrderDimensionValue};

/** Operations on customers' orders from MCN institutions, and on what these spend on ads. */
export const mcnApi = {
  getMcnOrderFuture: endpoint<Scope, McnOrderFuture>(
    '/appMetrics/mcn/order/future',
    'MCN_ORDER_FUTURE_AMOUNT',
  ),
  getMcnOrderFutureDetail: endpoint<OrderQuery, {amountVOList?: readonly FutureOrderRow[] | null}>(
    '/appMetrics/mcn/order/future/detail',
    'MCN_ORDER_FUTURE_AMOUNT_DETAIL',
  ),
  getMcnOrderIncome: endpoint<Scope & OfPeriod, {orderIncomeVOList?: readonly ClassIncome[] | null}>(
    '/appMetrics/mcn/order/income',
    'MCN_ORDER_INCOME_AMOUNT',
  ),
  getMcnOrderIncomeDetail: endpoint<OrderQuery & OfPeriod, {amountVOList?: readonly OrderIncomeRow[] | null}>(
    '/appMetrics/mcn/order/income/detail',
    'MCN_ORDER_INCOME_AMOUNT_DETAIL',
  ),

  getMcnOrderRealtime: endpoint<Scope, McnRealtimeIncome>(
    '/appMetrics/mcn/order/realtime',
    'MCN_ORDER_AMOUNT_REALTIME',
  ),
  getMcnOrderRealtimeDetail: endpoint<IncomeQuery, Details<RealtimeIncomeRow>>(
    '/appMetrics/mcn/order/realtime/detail',
    'MCN_ORDER_AMOUNT_DETAIL_REALTIME',
  ),
  getMcnOrderReceive: endpoint<PeriodScope, McnSettledIncome>(
    '/appMetrics/mcn/order/receive',
    'MCN_RECEIVE_ORDER_AMOUNT',
  ),
  getMcnOrderReceiveDetail: endpoint<
    IncomeQuery & PeriodScope,
    {detailAmountList?: readonly SettledIncomeRow[] | null}
  >('/appMetrics/mcn/order/receive/detail', 'MCN_RECEIVE_ORDER_AMOUNT_DETAIL'),

  getMcnPerformance: endpoint<PeriodScope, McnPerformance>(
    '/appMetrics/mcn/performance/metric',
    'MCN_PERFORMANCE',
  ),
  getMcnPerformanceTrend: endpoint<PeriodScope, McnPerformanceTrend>(
    '/appMetrics/mcn/performance/trend',
    'MCN_PERFORMANCE_TREND',
  ),

  getMcnManage: endpoint<
    PeriodScope & SortedSearch,
    {managePerformanceVOList?: readonly McnInstitution[] | null}
  >('/appMetrics/mcn/manage', 'MCN_MANAGE_METRIC'),
  getMcnManageDetail: endpoint<
    PeriodScope & SortedSearch & {mcnName: string},
    {manageDetailVOList?: readonly McnCreator[] | null}
  >('/appMetrics/mcn/manage/detail', 'MCN_MANAGE_DETAIL_METRIC'),
  getMcnPerformanceDepartment: endpoint<PeriodScope, List<McnDepartment>>(
    '/appMetrics/mcn/performance/department',
    'MCN_DEP_PERFORMANCE',
  ),
  getMcnPerformanceDepartmentTrend: endpoint<PeriodScope, List<McnDepartmentTrend>>(
    '/appMetrics/mcn/performance/department/trend',
    'MCN_DEP_PERFORMANCE_TREND',
  ),
};
