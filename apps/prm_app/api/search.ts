/*
 * Binds the search requests to their paths and reads the filters of the search page from values of
 * any type. The chosen tab stays on the client: `getSearchDetail` uses it to pick one of two
 * operations and takes it out of the query that it passes on.
 */
import type {OptionValue} from '@library/shared/pickers';
import type {BelowFields} from './costDimensions';
import {type Endpoint, endpoint} from './client';
import type {Comparison, Figures, Levels, MarketRow, Performance} from './consumption';
import type {Details, Scope} from './endpoints';
import {type CostFilters, optionOr, readCostFilters} from './options';

export const SearchType = {all: 1, ad: 2} as const;
/**
 * The casts widen the literals 1 and 2 to `number`, the type of `activeTab`, so that `optionOr`
 * takes these tabs together with a default of that type.
 */
export const searchTabs = [
  {label: '搜索总览', value: SearchType.all as number},
  {label: '搜索分析', value: SearchType.ad as number},
];

export type SearchFilters = CostFilters & {activeTab: number};

/**
 * Also handed to `readCostFilters`, which reads the period and `selfOp` and ignores the tab.
 */
const defaults: SearchFilters = {dateDimension: 'THIS_MONTH', selfOp: 0, activeTab: SearchType.all};

/** Filters from storage or a link, which may have any value. */
export const searchFilters = (given: Partial<Record<keyof SearchFilters, unknown>>): SearchFilters => ({
  ...readCostFilters(given, defaults),
  activeTab: optionOr(searchTabs, given.activeTab, defaults.activeTab),
});

/** `ad2SearchCostRate` is a part of `adSearchCost`: 0.1 is 10%. */
export type SearchDay = {date: string} & Figures<'adSearchCost' | 'merrinSearchCost' | 'ad2SearchCostRate'>;
export type SearchRow = {id: OptionValue; name: string} & Figures<
  | 'performanceCost'
  | 'performanceCostQoq'
  | 'yesPerformanceCost'
  | 'yesPerformanceCostQoq'
  | 'adSearchCost'
  | 'adSearchCostQoq'
  | 'adYesSearchCost'
  | 'adYesSearchCostQoq'
  | 'eshopSearchCost'
  | 'eshopSearchCostQoq'
  | 'eshopYesSearchCost'
  | 'eshopYesSearchCostQoq'
  | 'ad2SearchCostRate'
>;

/**
 * What a caller gives, tab included; the two operations below take it without `activeTab`.
 */
type SearchDetailQuery = Scope & SearchFilters & BelowFields & {dimension: number};

const getSearchPerformanceDetail = endpoint<Omit<SearchDetailQuery, 'activeTab'>, Details<SearchRow>>(
  '/appMetrics/search/performance/detail',
  'SEARCH_PERFORMANCE_DETAIL',
);
/**
 * Has the very type of `getSearchPerformanceDetail`, so that `getSearchDetail` can call either one
 * with the same query and read the same rows.
 */
const getSearchAnalyseDetail: typeof getSearchPerformanceDetail = endpoint(
  '/appMetrics/search/analyse/detail',
  'SEARCH_ANALYSE_DETAIL',
);
/**
 * With `activeTab` 1 the rest of the query goes to `getSearchPerformanceDetail`; 2, or any other
 * number, goes to `getSearchAnalyseDetail`. A new tab would thus need a case of its own here.
 */
const getSearchDetail: Endpoint<SearchDetailQuery, Details<SearchRow>> = ({activeTab, ...query}, options) =>
  (activeTab === SearchType.all ? getSearchPerformanceDetail : getSearchAnalyseDetail)(query, options);

export const searchApi = {
  getSearchAds: endpoint<Scope & CostFilters, {searchAdsCostVOS?: readonly SearchDay[] | null}>(
    '/appMetrics/search-ads',
    'SEARCH_ADS',
  ),
  getSearchPerformance: endpoint<Scope & CostFilters, Performance>(
    '/appMetrics/search/performance',
    'SEARCH_PERFORMANCE',
  ),
  getSearchPerformanceComparison: endpoint<Scope & CostFilters & Levels, Comparison>(
    '/appMetrics/search/performance/comparison',
    'SEARCH_PERFORMANCE_COMPARISON',
  ),
  getSearchPerformanceTable: endpoint<Scope & CostFilters, MarketRow>(
    '/appMetrics/search/performance/table',
    'SEARCH_PERFORMANCE_TABLE',
  ),
  getSearchPerformanceDetail,
  getSearchAnalyseDetail,
  /** Loads one or the other, as the tab says. */
  getSearchDetail,
};
