/*
 * Declares the requests for the costs of shop ads, of ads that lead to other platforms, and of
 * goods. All of them take a `Scope` with filters, and the details add a `dimension`, which is a
 * string here and not a number of `CostDimension`. The answers keep their rows under different
 * names, such as `list`, `industryVOList` and `performanceList`, so each needs its own unpacking.
 */
import type {OptionValue} from '@library/shared/pickers';
import {endpoint} from './client';
import type {Comparison, DayCost, Levels, MarketRow} from './consumption';
import type {List, Scope} from './endpoints';
import type {CostFilters, GoodsFilters} from './options';

/**
 * One series of days for each genre. Its costs are plain numbers, unlike those of
 * `PerformanceDay`, which may be text.
 */
export type EShopGenre = {name?: string | null; performanceList?: readonly DayCost[] | null};
export type EShopPerformance = List<EShopGenre>;
/**
 * There is no field for the total. Whoever adds the four up must replace missing ones by 0, as
 * undefined would make the sum NaN.
 */
export type EShopRow = {
  dimensionName?: string | null;
  liveDirectPushCost?: number | null;
  liveDrainageCost?: number | null;
  shortViewCost?: number | null;
  productCardCost?: number | null;
};

export type DrainageDay = {date: string; cost?: number | null};
/**
 * The name may be missing, so tell industries apart by `firstIndustryId`.
 */
export type DrainageIndustry = {
  firstIndustryId: OptionValue;
  firstIndustryName?: string | null;
  dateVOList?: readonly DrainageDay[] | null;
};
/**
 * The total has days of its own, and can be there without the industries or the other way round.
 */
export type DrainageIndustries = {
  totalVO?: {totalCost?: number | null; dateVOList?: readonly DrainageDay[] | null} | null;
  industryVOList?: readonly DrainageIndustry[] | null;
};
/**
 * A platform has no id; its name is all that identifies it.
 */
export type DrainagePlatform = {platformName: string; platformCost?: number | null; costRate?: number | null};
export type DrainagePlatforms = {
  totalPerformance?: number | null;
  platformVOList?: readonly DrainagePlatform[] | null;
};

/**
 * Count and rate belong together: 20 customers at a rate of 0.1 mean 200 customers in all.
 */
export type GoodsDay = {
  date: string;
  productCardCost?: number | null;
  productCardCustomerCnt?: number | null;
  /** The part of all customers: 0.1 is 10%. */
  productCardCustomerRate?: number | null;
};
/**
 * An agent or a customer can narrow the rows, but there is no field for a group.
 */
type GoodsDetailFields = Scope &
  GoodsFilters & {dimension: string; agentCompanyId?: OptionValue; advCompanyId?: OptionValue};
export type GoodsRow = {
  dimensionId: OptionValue;
  dimensionName?: string | null;
  productCardCost?: number | null;
  productCardCustomerCnt?: number | null;
};

/**
 * Carries `CostFilters`, unlike the requests for goods with `GoodsFilters`, so the two queries
 * aren't interchangeable.
 */
type GoodsQuery = Scope & CostFilters;

/** Operations on the costs of ads for shops, in Merrin and elsewhere. */
export const eCommerceApi = {
  getEShopPerformance: endpoint<Scope & CostFilters, EShopPerformance>(
    '/appMetrics/eshop/performance',
    'ESHOP_PERFORMANCE',
  ),
  getEShopPerformanceDetail: endpoint<Scope & CostFilters & {dimension: string}, List<EShopRow>>(
    '/appMetrics/eshop/performance/detail',
    'ESHOP_PERFORMANCE_DETAIL',
  ),

  getDrainageECommerceIndustry: endpoint<Scope & CostFilters, DrainageIndustries>(
    '/appMetrics/drainage-e-commerce/industry',
    'DRAINAGE_E_COMMERCE_INDUSTRY',
  ),
  getDrainageECommercePlatform: endpoint<Scope & CostFilters, DrainagePlatforms>(
    '/appMetrics/drainage-e-commerce/platform',
    'DRAINAGE_E_COMMERCE_PLATFORM',
  ),
  getGoodsPerformance: endpoint<Scope & GoodsFilters, {performanceList?: readonly GoodsDay[] | null}>(
    '/appMetrics/goods/performance-v2',
    'GOODS_PERFORMANCE_METRIC',
  ),
  getGoodsPerformanceDetail: endpoint<GoodsDetailFields, {performanceList?: readonly GoodsRow[] | null}>(
    '/appMetrics/goods/performance/detail',
    'GOODS_PERFORMANCE_DETAIL',
  ),

  // These stand ready: no card asks for them yet.
  getDrainageECommerce: endpoint<GoodsQuery, unknown>(
    '/appMetrics/drainage-e-commerce',
    'DRAINAGE_E_COMMERCE',
  ),
  getGoodsPerformanceComparison: endpoint<GoodsQuery & Levels, Comparison>(
    '/appMetrics/goods/performance/comparison',
    'GOODS_PERFORMANCE_COMPARISON',
  ),
  getGoodsPerformanceTable: endpoint<GoodsQuery, MarketRow>(
    '/appMetrics/goods/performance/table',
    'GOODS_PERFORMANCE_TABLE',
  ),
};
