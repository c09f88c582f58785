/*
 * Declares the requests for the costs of brand advertising, by product and as a whole, each with a
 * detail by dimension. The keys of `brandProducts` double as field names of the answers, so list
 * and types can't drift apart. The product requests take a `PeriodQuery`, the others a
 * `BrandQuery` with the periods listed here.
 */
import {endpoint} from './client';
import type {Figures, Performance, PeriodQuery} from './consumption';
import type {Details, Scope} from './endpoints';
import {periods} from './options';

/** In the order of the legends and columns. */
export const brandProducts = [
  {key: 'openScreenCost', name: '闭环开屏'},
  {key: 'plantCost', name: 'Sembric'},
  {key: 'brandZoneCost', name: '搜索品专'},
  {key: 'liveCost', name: '直播加热'},
  {key: 'cartCost', name: '商品预热'},
  {key: 'crowdCost', name: '人群种草'},
] as const;
/**
 * A key added to the list above becomes a field here, and so in the days and the rows. Its
 * spelling must match the answer.
 */
export type BrandProductCosts = Figures<(typeof brandProducts)[number]['key']>;

export type BrandProductDay = {date: string} & BrandProductCosts;
export type BrandProductCost = Figures<'brandTotalCost' | 'brandTotalCostQoq'> & {
  trendVOList?: readonly BrandProductDay[] | null;
};
export type BrandProductRow = {name?: string | null} & BrandProductCosts & Figures<'brandTotalCost'>;

/** The periods of all cards, and yesterday alone. */
export const brandPeriods = [...periods, {value: 'YESTERDAY', label: '昨天', briefLabel: '昨日'}] as const;
/**
 * Derived from the list, so a period added there is accepted by `BrandQuery` too.
 */
export type BrandPeriod = (typeof brandPeriods)[number]['value'];

export type BrandQuery = Scope & {dateDimension: BrandPeriod};
export type BrandCostRow = {name?: string | null} & Figures<'periodCost' | 'periodCostQoq'>;

type ByDimension = {dimension: number};

/**
 * The search by name exists for this detail; the one by product takes no `searchName`.
 */
export type BrandDetailQuery = BrandQuery & ByDimension & {searchName?: string};

/** Operations on the costs of brand advertising. */
export const brandApi = {
  getBrandProductCost: endpoint<PeriodQuery, BrandProductCost>(
    '/appMetrics/brand/product/cost',
    'BRAND_PRODUCT_PERFORMANCE',
  ),
  getBrandProductCostDetail: endpoint<PeriodQuery & ByDimension, Details<BrandProductRow>>(
    '/appMetrics/brand/product/cost/detail',
    'BRAND_PRODUCT_PERFORMANCE_DETAIL',
  ),
  getBrandPerformance: endpoint<BrandQuery, Performance>(
    '/appMetrics/brand/performance',
    'BRAND_PERFORMANCE',
  ),
  getBrandPerformanceDetail: endpoint<BrandDetailQuery, Details<BrandCostRow>>(
    '/appMetrics/brand/performance/detail',
    'BRAND_PERFORMANCE_DETAIL',
  ),
};
