import type {OptionValue} from '@library/shared/pickers';
import {endpoint} from './client';
import type {Comparison, Levels, MarketRow} from './consumption';
import type {Scope} from './endpoints';
import type {CostFilters, GoodsFilters} from './options';

export type EShopPerformance = {
  list?:
    | readonly {
        name?: string | null;
        performanceList?: readonly {date: string; performanceCost?: number | null}[] | null;
      }[]
    | null;
};
export type EShopRow = {
  dimensionName?: string | null;
  liveDirectPushCost?: number | null;
  liveDrainageCost?: number | null;
  shortViewCost?: number | null;
  productCardCost?: number | null;
};

type DayCosts = readonly {date: string; cost?: number | null}[] | null;
export type DrainageIndustries = {
  totalVO?: {totalCost?: number | null; dateVOList?: DayCosts} | null;
  industryVOList?:
    | readonly {firstIndustryId: OptionValue; firstIndustryName?: string | null; dateVOList?: DayCosts}[]
    | null;
};
export type DrainagePlatforms = {
  totalPerformance?: number | null;
  platformVOList?:
    | readonly {platformName: string; platformCost?: number | null; costRate?: number | null}[]
    | null;
};

type GoodsPerformance = {
  performanceList?:
    | readonly {
        date: string;
        productCardCost?: number | null;
        productCardCustomerCnt?: number | null;
        /** The part of all customers: 0.1 is 10%. */
        productCardCustomerRate?: number | null;
      }[]
    | null;
};
type GoodsDetailFields = Scope &
  GoodsFilters & {dimension: string; agentCompanyId?: OptionValue; advCompanyId?: OptionValue};
export type GoodsRow = {
  dimensionId: OptionValue;
  dimensionName?: string | null;
  productCardCost?: number | null;
  productCardCustomerCnt?: number | null;
};

type GoodsQuery = Scope & CostFilters;

/** Operations on the costs of ads for shops, in Merrin and elsewhere. */
export const eCommerceApi = {
  getEShopPerformance: endpoint<Scope & CostFilters, EShopPerformance>(
    '/appMetrics/eshop/performance',
    'ESHOP_PERFORMANCE',
  ),
  getEShopPerformanceDetail: endpoint<
    Scope & CostFilters & {dimension: string},
    {list?: readonly EShopRow[] | null}
  >('/appMetrics/eshop/performance/detail', 'ESHOP_PERFORMANCE_DETAIL'),

  getDrainageECommerceIndustry: endpoint<Scope & CostFilters, DrainageIndustries>(
    '/appMetrics/drainage-e-commerce/industry',
    'DRAINAGE_E_COMMERCE_INDUSTRY',
  ),
  getDrainageECommercePlatform: endpoint<Scope & CostFilters, DrainagePlatforms>(
    '/appMetrics/drainage-e-commerce/platform',
    'DRAINAGE_E_COMMERCE_PLATFORM',
  ),
  getGoodsPerformance: endpoint<Scope & GoodsFilters, GoodsPerformance>(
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
