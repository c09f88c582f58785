/*
 * Binds the requests for the costs of self-run accounts to their paths, and turns stored filters
 * into valid ones. The result of `readSelfOperationFilters` fits into an `OwnQuery`, which the
 * three operations share.
 */
import type {Option} from '@library/shared/pickers';
import {endpoint} from './client';
import type {Comparison, Figures, Levels, MarketRow, PeriodQuery} from './consumption';
import {type DateDimension, optionOr, readRecentPeriod} from './options';

export const businessLines = [
  {value: 'AD', label: 'AD非游'},
  {value: 'ESHOP', label: 'Merrin'},
] as const satisfies readonly Option<string>[];
type OwnBusinessLine = (typeof businessLines)[number]['value'];

export type SelfOperationFilters = {dateDimension: DateDimension; bizLine: OwnBusinessLine};

/**
 * Each field falls back by itself. A stored `{dateDimension: 'THIS_MONTH', bizLine: 'ESHOP'}`
 * gives `LAST_7_DAYS` and `ESHOP`, because `readRecentPeriod` accepts just the periods that start
 * with `LAST_`.
 */
export const readSelfOperationFilters = (
  stored: Partial<Record<keyof SelfOperationFilters, unknown>>,
): SelfOperationFilters => ({
  ...readRecentPeriod(stored),
  bizLine: optionOr<OwnBusinessLine>(businessLines, stored.bizLine, 'AD'),
});

/** The costs of accounts that agents run themselves, and the two kinds of volume that others bring. */
export type OwnCostDay = {date: string} & Figures<
  | 'selfPerformanceCost'
  | 'inPerformanceCost'
  | 'outPerformanceCost'
  | 'selfPerformanceCostRate'
  | 'inPerformanceCostRate'
>;

/**
 * The filters are part of the query, so the business line has to be given even where a card offers
 * no choice.
 */
type OwnQuery = PeriodQuery & SelfOperationFilters;

export const selfOperationApi = {
  getPerformanceOwn: endpoint<OwnQuery, {performanceList?: readonly OwnCostDay[] | null}>(
    '/appMetrics/performance/own',
    'PERFORMANCE_OWN',
  ),

  // These stand ready: no card asks for them yet.
  getPerformanceOwnComparison: endpoint<OwnQuery & Levels, Comparison>(
    '/appMetrics/performance/own/comparison',
    'PERFORMANCE_OWN_COMPARISON',
  ),
  getPerformanceOwnTable: endpoint<OwnQuery, MarketRow>(
    '/appMetrics/performance/own/table',
    'PERFORMANCE_OWN_TABLE',
  ),
};
