/*
 * Binds five requests to their paths, in two families: two take the self-operation filters, the
 * other three a selfOp value. In the first two pairs the comparison takes Levels on top of the
 * query that its table takes. The answer about drainage is typed unknown, so a caller has to
 * narrow it before reading a field.
 */
import {endpoint} from './client';
import type {Comparison, Levels, MarketRow, PeriodQuery} from './consumption';
import type {SelfOp} from './options';
import type {SelfOperationFilters} from './selfOperation';

type OwnQuery = PeriodQuery & SelfOperationFilters;
/**
 * Unlike the filters of OwnQuery, selfOp is spelled out here and required.
 */
type GoodsQuery = PeriodQuery & {selfOp: SelfOp};

/** What the back end tells besides: no card shows it yet. */
export const unshownApi = {
  getPerformanceOwnComparison: endpoint<OwnQuery & Levels, Comparison>(
    '/appMetrics/performance/own/comparison',
    'PERFORMANCE_OWN_COMPARISON',
  ),
  getPerformanceOwnTable: endpoint<OwnQuery, MarketRow>(
    '/appMetrics/performance/own/table',
    'PERFORMANCE_OWN_TABLE',
  ),
  getGoodsPerformanceComparison: endpoint<GoodsQuery & Levels, Comparison>(
    '/appMetrics/goods/performance/comparison',
    'GOODS_PERFORMANCE_COMPARISON',
  ),
  getGoodsPerformanceTable: endpoint<GoodsQuery, MarketRow>(
    '/appMetrics/goods/performance/table',
    'GOODS_PERFORMANCE_TABLE',
  ),
  getDrainageECommerce: endpoint<GoodsQuery, unknown>(
    '/appMetrics/drainage-e-commerce',
    'DRAINAGE_E_COMMERCE',
  ),
};
