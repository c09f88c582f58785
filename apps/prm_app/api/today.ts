/*
 * Describes the answers about costs since midnight and binds the three requests for them. The
 * total, each business line under it and each detail row carry the same two figures, while the
 * trend holds hourly costs per business line instead. The detail request needs a dimension besides
 * the scope, which decides what its rows stand for.
 */
import type {OptionValue} from '@library/shared/pickers';
import type {BelowFields} from './costDimensions';
import {endpoint} from './client';
import type {Figures, HourCost} from './consumption';
import type {Details, Scope} from './endpoints';

/** The costs since midnight, and their change against yesterday up to the same time: 0.1 is 10%. */
export type CostSoFar = Figures<'realtimeCost' | 'yesterdayQoq'>;

export type BusinessCost = CostSoFar & {bizLineName?: string | null};
export type TodayPerformance = CostSoFar & {bizPerformanceVOList?: readonly BusinessCost[] | null};

export type BusinessTrend = {
  bizLineId: OptionValue;
  bizLineName?: string | null;
  performanceList?: readonly HourCost[] | null;
};

/**
 * The row has the same shape whatever the dimension is; a name may be missing, an id may not.
 */
export type TodayRow = CostSoFar & {id: OptionValue; name?: string | null};

export const todayApi = {
  getTodayPerformance: endpoint<Scope, TodayPerformance>(
    '/appMetrics/today/performance',
    'TODAY_PERFORMANCE',
  ),
  getTodayPerformanceTrend: endpoint<Scope, {performanceTrendVOList?: readonly BusinessTrend[] | null}>(
    '/appMetrics/today/performance/trend',
    'TODAY_PERFORMANCE_TREND',
  ),
  getTodayPerformanceDetail: endpoint<Scope & BelowFields & {dimension: number}, Details<TodayRow>>(
    '/appMetrics/today/performance/detail',
    'TODAY_PERFORMANCE_DETAIL',
  ),
};
