import type {Option} from '@library/shared/pickers';
import {endpoint} from './client';
import type {Figures, PeriodQuery} from './consumption';
import {type DateDimension, optionOr, readRecentPeriod} from './options';

export const businessLines = [
  {value: 'AD', label: 'AD非游'},
  {value: 'ESHOP', label: 'Merrin'},
] as const satisfies readonly Option<string>[];
type BusinessLine = (typeof businessLines)[number]['value'];

export type SelfOperationFilters = {dateDimension: DateDimension; bizLine: BusinessLine};

export const readSelfOperationFilters = (
  stored: Partial<Record<keyof SelfOperationFilters, unknown>>,
): SelfOperationFilters => ({
  ...readRecentPeriod(stored),
  bizLine: optionOr<BusinessLine>(businessLines, stored.bizLine, 'AD'),
});

/** What agents run themselves, and the two kinds of volume that others bring. */
export type OwnCostDay = {date: string} & Figures<
  | 'selfPerformanceCost'
  | 'inPerformanceCost'
  | 'outPerformanceCost'
  | 'selfPerformanceCostRate'
  | 'inPerformanceCostRate'
>;

export const getPerformanceOwn = endpoint<
  PeriodQuery & SelfOperationFilters,
  {performanceList?: readonly OwnCostDay[] | null}
>('/appMetrics/performance/own', 'PERFORMANCE_OWN');
