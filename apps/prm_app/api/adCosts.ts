/*
 * Declares the requests for the costs of second-generation and native ads, with their filters and
 * the shapes of their answers. Loose filter values go through `readNativeAdFilters` to become a
 * full set. `belowName` turns a row and its dimension into the fields of the next detail request,
 * one step further down.
 */
import type {Option} from '@library/shared/pickers';
import {CostDimension} from './costDimensions';
import {endpoint} from './client';
import type {Comparison, DepartmentRow, Figures, Levels, PeriodQuery} from './consumption';
import type {Details, List, Scope, SortedSearch} from './endpoints';
import {type CostFilters, optionOr, readCostFilters} from './options';

/**
 * `as const` keeps the literal values, so `AdTaskType` is 0, 1, 2 or 3 and follows this list by
 * itself.
 */
export const adTaskTypes = [
  {value: 0, label: '全部'},
  {value: 1, label: '下载'},
  {value: 2, label: '线索'},
  {value: 3, label: '引流'},
] as const satisfies readonly Option<number>[];
export type AdTaskType = (typeof adTaskTypes)[number]['value'];

export type NativeAdFilters = CostFilters & {taskType: AdTaskType};

/**
 * Takes values of unknown type. It starts from this month, `selfOp` 0 and task type 0, which is
 * 全部.
 */
export const readNativeAdFilters = (
  given: Partial<Record<keyof NativeAdFilters, unknown>>,
): NativeAdFilters => ({
  ...readCostFilters(given, {dateDimension: 'THIS_MONTH', selfOp: 0}),
  taskType: optionOr<AdTaskType>(adTaskTypes, given.taskType, 0),
});

/**
 * Both names are optional, since a request for the top rows sends neither.
 */
type BelowFields = {dimension: number; agentCustomerName?: string; customerName?: string};

/** The fields that ask for an agent's customers, or for a customer's agents. These back ends know both by name. */
export const belowName = (
  {dimension}: {dimension: number},
  {name}: {name?: string | null},
): BelowFields | undefined => {
  // A row with a null, missing or empty name has nothing to ask by, so there is no way down from
  // it.
  if (!name) return undefined;
  // Agent "A" (6) gives dimension 3 with `agentCustomerName` "A". Any other dimension is taken for
  // a customer: "B" with 3 gives dimension 6 with `customerName` "B". Rows of departments or
  // groups don't belong here.
  return dimension === CostDimension.agent
    ? {dimension: CostDimension.customer, agentCustomerName: name}
    : {dimension: CostDimension.agent, customerName: name};
};

type SecondGeneration = Figures<'selfOpCost' | 'selfOpCostRate'>;
export type AdCostDay = {date: string} & SecondGeneration;
export type AdCosts = {performanceList?: readonly AdCostDay[] | null};
export type AdCostRow = {name?: string | null} & SecondGeneration;
export type NativeAdRow = {name?: string | null} & Figures<
  'nativeCost' | 'nativeCostRate' | 'nativeSoftCost' | 'nativeSoftCostRate'
>;

export type NativeAdQuery = Scope & NativeAdFilters;
export type NativeAdDay = {date: string} & Figures<'nativeCost' | 'nativeCostRate'>;
/**
 * The sums come beside the days, and each can be missing on its own.
 */
export type NativeAdCost = Figures<'nativeCost' | 'yesterdayNativeCost' | 'yesterdayNativeCostQoq'> & {
  performanceList?: readonly NativeAdDay[] | null;
};

export const adCostApi = {
  getAdvertising2Performance: endpoint<PeriodQuery, AdCosts>(
    '/appMetrics/advertising2/performance',
    'ADVERTISING_PERFORMANCE',
  ),
  getAdvertising2PerformanceDetail: endpoint<PeriodQuery & BelowFields & SortedSearch, Details<AdCostRow>>(
    '/appMetrics/advertising2/performance/detail',
    'ADVERTISING_PERFORMANCE_DETAIL',
  ),
  getPerformanceOriginDetail: endpoint<PeriodQuery & NativeAdFilters & BelowFields, Details<NativeAdRow>>(
    '/appMetrics/performance/origin/detail',
    'ORIGIN_PERFORMANCE_DETAIL',
  ),
  getPerformanceOriginAd: endpoint<NativeAdQuery, NativeAdCost>(
    '/appMetrics/performance/origin/ad',
    'ORIGIN_AD',
  ),
  /** Unlike the other comparisons, this answer includes the department's own costs. */
  getPerformanceOriginAdComparison: endpoint<NativeAdQuery & Levels, Comparison>(
    '/appMetrics/performance/origin/ad/comparison',
    'ORIGIN_AD_COMPARISON',
  ),
  getPerformanceOriginAdTable: endpoint<NativeAdQuery, List<DepartmentRow>>(
    '/appMetrics/performance/origin/ad/table',
    'ORIGIN_AD_TABLE',
  ),
};
