import type {DateRangeValue} from './dateRange';
import {endpoint} from './client';
import type {Comparison, Levels, MarketRow, Performance, PeriodQuery} from './consumption';
import type {Scope} from './endpoints';

/** All chosen industries, which belong to one level. */
export type IndustryIds =
  | {firstIndustryIds: readonly number[]; secondIndustryIds?: never}
  | {secondIndustryIds: readonly number[]; firstIndustryIds?: never};

export type IndustryNames = {
  firstIndustryId?: number | null;
  firstIndustryName?: string | null;
  /** Only set if the second level was asked for. */
  secondIndustryId?: number | null;
  secondIndustryName?: string | null;
};
export type IndustryPerformance = IndustryNames & Performance;
export type IndustryRow = IndustryNames & MarketRow;

export type SortedIndustryQuery = Scope & DateRangeValue & {firstIndustryId?: number};

export const industryApi = {
  /** The industries of the first level, or those below one of them, by their costs, the highest first. */
  getSortedIndustry: endpoint<
    SortedIndustryQuery,
    {dataList?: readonly {industryId: number; industryName: string}[] | null}
  >('/appMetrics/sorted/industry', 'PERFORMANCE_SORTED_INDUSTRY'),
  getIndustryPerformance: endpoint<
    PeriodQuery & IndustryIds,
    {performanceList?: readonly IndustryPerformance[] | null}
  >('/appMetrics/industry/performance', 'INDUSTRY_PERFORMANCE'),
  getIndustryPerformanceComparison: endpoint<PeriodQuery & Levels & IndustryIds, Comparison>(
    '/appMetrics/industry/performance/comparison',
    'INDUSTRY_PERFORMANCE_COMPARISON',
  ),
  getIndustryPerformanceTable: endpoint<
    PeriodQuery & IndustryIds,
    {performanceList?: readonly IndustryRow[] | null}
  >('/appMetrics/industry/performance/table', 'INDUSTRY_PERFORMANCE_TABLE'),
};
