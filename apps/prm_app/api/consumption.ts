/*
 * Declares the requests for costs by product, by department and by business line, and the basic
 * types on which other modules of requests build. `Figures` describes the numbers of an answer,
 * `PeriodQuery` the fields that most requests here start from. Most operations pass their fields
 * on as they are; the product detail renames one on the way.
 */
import type {OptionValue} from '@library/shared/pickers';
import {type Endpoint, endpoint} from './client';
import type {List, Scope} from './endpoints';
import type {DateDimension, PerformanceCategory} from './options';

/**
 * Makes optional, nullable fields of a union of names: `Figures<'a' | 'b'>` accepts {a: 0}, {b:
 * null} and {}. A missing figure is thus distinct from a cost of 0, and readers have to handle
 * both.
 */
export type Figures<Name extends string> = Readonly<Partial<Record<Name, number | null>>>;

export type PeriodQuery = Scope & {dateDimension: DateDimension};

export type DayCost<Cost = number> = {date: string; performanceCost?: Cost | null};
/**
 * The cost may arrive as text here. Convert it before adding: "5" + 3 would give "53".
 */
export type PerformanceDay = DayCost<number | string>;
export type HourCost = {hour: string; performanceCost?: number | null};
export type Performance = {performanceList?: readonly PerformanceDay[] | null};

/** The costs of another department, above or beside the chosen one. */
export type ComparisonSeries = Performance & {
  /** 1 or "highLevel" for a department above, 2 or "sameLevel" for one beside. */
  type: number | string;
  name?: string | null;
  /** Stands in place of `name` in some answers. */
  departmentName?: string | null;
};
/**
 * The same field name stands on two levels: this `performanceList` holds departments, and the one
 * in each of them holds its days.
 */
export type Comparison = {performanceList?: readonly ComparisonSeries[] | null};
/** The departments with which the costs are compared. `sameLevel` is left out where there is no such comparison. */
export type Levels = {highLevel: boolean; sameLevel?: boolean};

/**
 * For each name in this type and the next, `MarketRow` also has a text field with "Name" at its
 * end, such as `largeCapPerformanceAvgRatioName`.
 */
export type MarketRatio = 'largeCapPerformanceAvgRatio' | 'highLevelPerformanceAvgRatio';
export type MarketDifference =
  | 'largeCapPerformanceAvgDiff'
  | 'largeCapPerformanceDiffAvgRatio'
  | 'largeCapPerformanceDiffCost'
  | 'highLevelPerformanceAvgDiff';
export type YesterdayRatio = 'yesPerformanceRatio' | 'yesPerformanceCostRate';

/** Costs of a period, of yesterday and of an average day, beside those of the market. Answers differ in some names. */
export type MarketRow = Figures<
  | 'performanceCost'
  | 'performanceRatio'
  | 'yesPerformanceCost'
  | 'performanceAvgCost'
  | 'performanceAvgRatio'
  | YesterdayRatio
  | MarketRatio
  | MarketDifference
> &
  Readonly<Partial<Record<`${MarketRatio | MarketDifference}Name`, string | null>>>;

export type ProductPerformance = Performance &
  Figures<'totalPerformanceCost' | 'yesterdayPerformanceCost' | 'yesterdayPerformanceCostQoq'>;

export const CategoryType = {ad: 1, eshop: 2, local: 3, corrib: 4, tolvane: 5, brand: 6, bid: 7} as const;
/**
 * `type` is a plain number, so a code that `CategoryType` doesn't list can arrive and needs a
 * fallback.
 */
export type ProductCategory = {type: number; typeName?: string | null} & Figures<
  'performanceCost' | 'performanceRatio' | 'yesPerformanceCost' | 'yesPerformanceRatio'
>;

/**
 * These codes differ from those of `CostDimension`: 4 is an agent here but a salesperson there.
 * Both are sent as plain numbers, so the compiler won't notice a mix-up.
 */
export const ProductDimension = {department: 1, sales: 2, group: 3, agent: 4, customer: 5} as const;
/**
 * The group goes by `groupCode` here, where `belowOf` in costDimensions gives `agentGroupCode`, so
 * its result can't be used for this query.
 */
type BelowFields = {groupCode?: OptionValue; advCompanyId?: OptionValue; agentCompanyId?: OptionValue};
export type ProductDetailQuery = PeriodQuery & BelowFields & {dimension: number};
export type ProductDetailRow = {dimensionId: OptionValue; dimensionName?: string | null} & Figures<
  'performanceCost' | 'yesPerformanceDiffCost' | 'yesPerformanceRatio' | 'performanceRatio'
>;

/**
 * Not exported, so that callers name the dimension as they do for the other details.
 */
const getDetail = endpoint<PeriodQuery & BelowFields & {type: number}, List<ProductDetailRow>>(
  '/appMetrics/product/performance/detail',
  'PRODUCT_PERFORMANCE_DETAIL',
);
/**
 * This back end expects the dimension as `type`. {dateDimension: 'LAST_7_DAYS', dimension: 4} is
 * sent as {dateDimension: 'LAST_7_DAYS', type: 4}, without a field `dimension`.
 */
const getProductPerformanceDetail: Endpoint<ProductDetailQuery, List<ProductDetailRow>> = (
  {dimension, ...query},
  options,
) => getDetail({...query, type: dimension}, options);

export const productApi = {
  getProductPerformance: endpoint<PeriodQuery & {productCategory: PerformanceCategory}, ProductPerformance>(
    '/appMetrics/product/performance',
    'PRODUCT_PERFORMANCE',
  ),
  getProductPerformanceCategory: endpoint<PeriodQuery, {performanceList?: readonly ProductCategory[] | null}>(
    '/appMetrics/product/category/performance',
    'PRODUCT_CATEGORY_PERFORMANCE',
  ),
  getProductPerformanceComparison: endpoint<PeriodQuery & Levels, Comparison>(
    '/appMetrics/product/performance/comparison',
    'PRODUCT_PERFORMANCE_COMPARISON',
  ),
  getProductPerformanceTable: endpoint<PeriodQuery, MarketRow>(
    '/appMetrics/product/performance/table',
    'PRODUCT_PERFORMANCE_TABLE',
  ),
  getProductPerformanceDetail,
};

/**
 * The department tables answer with a list of these, the product table with a single `MarketRow`
 * that needs no name.
 */
export type DepartmentRow = MarketRow & {departmentName?: string | null};

export const departmentApi = {
  getDepartmentPerformance: endpoint<PeriodQuery, Performance>(
    '/appMetrics/department/performance',
    'DEPARTMENT_PERFORMANCE',
  ),
  getDepartmentPerformanceComparison: endpoint<PeriodQuery & Levels, Comparison>(
    '/appMetrics/department/performance/comparison',
    'DEPARTMENT_PERFORMANCE_COMPARISON',
  ),
  getDepartmentPerformanceTable: endpoint<PeriodQuery, List<DepartmentRow>>(
    '/appMetrics/department/performance/table',
    'DEPARTMENT_PERFORMANCE_TABLE',
  ),
};

/** The part of a business line in the costs: 0.1 is 10%. */
export type BusinessLineDay = {date: string; costPermeability?: number | null};
/**
 * `costPermeability` occurs twice: for each day in the list, and for the line itself beside its
 * total.
 */
export type BusinessLine = {
  id: OptionValue;
  name?: string | null;
  permeabilityList?: readonly BusinessLineDay[] | null;
} & Figures<'totalCost' | 'costPermeability'>;

/**
 * `authPermeability` can be null or missing as well as false, so a reader has to decide on all of
 * these.
 */
export const directDeptApi = {
  getDirectDeptPerformance: endpoint<
    PeriodQuery,
    {authPermeability?: boolean | null; performanceList?: readonly BusinessLine[] | null}
  >('/appMetrics/directDept/performance', 'DIRECT_DEPT_PERFORMANCE'),
};
