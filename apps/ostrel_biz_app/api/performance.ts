import type {TrendData} from '@library/shared/charts/TrendChart';
import type {CompanyFields, Scope} from './operations';

/** Of this month, or of the two months to which it belongs. */
export const PerfDateType = {month: 1, twoMonths: 4} as const;
export type PerfFields = Scope & {date_type: (typeof PerfDateType)[keyof typeof PerfDateType]};

/** In yuan; progress in percent. */
export type PerfCostProgress = {
  progress_info?: {
    perf_cost?: number;
    /** What counts, where only a part of it may. */
    perf_cost_limit?: number;
    target_perf_cost?: number;
    progress?: number;
  };
  time_progress?: number;
  perf_cost_date?: string;
  /** What is expected, by its kind. */
  predict_info?: Readonly<Record<string, number>>;
};
export type PerfCostProgressAnswer = {
  industry?: PerfCostProgress;
  self?: PerfCostProgress;
  /** Which explanation of the prediction holds. */
  oppo_strategy_type?: number;
  bid_strategy_type?: number;
};

/** One department's part; ratios in percent, to the period before and to the same one last year. */
export type DeptPerformanceRow = {
  /** With all levels above, joined by "-". */
  name: string;
  perf_cost: number;
  chain_ratio?: number;
  year_ratio?: number;
  managerId?: number;
  managerName?: string;
};
export type PerformanceProgress = {
  perf_cost?: number;
  target_cost?: number;
  cost_progress?: number;
  time_progress?: number;
  time_progress_diff?: number;
};
export type DeptPerformanceAnswer = {
  items?: readonly DeptPerformanceRow[];
  progress?: PerformanceProgress;
};
export type PerformanceTrendAnswer = TrendData;

/** By department, or by the kind of advertising. */
export const CostDimension = {department: 1, deliveryForm: 2} as const;
export type CostDimensionFields = Scope &
  CompanyFields & {dimension: (typeof CostDimension)[keyof typeof CostDimension]};
/** Today's cost; the ratio to yesterday in percent. */
export type CostDimensionRow = {
  name: string;
  cost: number;
  ratio?: number;
  managerId?: number;
  managerName?: string;
};

export type ProductPeriodFields = {
  /** 0 for days, 2 for months, else the day on which the weeks begin. */
  period_type: number;
  this_period_start_date: string;
  this_period_end_date: string;
  last_period_start_date: string;
  last_period_end_date: string;
};
export type ProductFields = Scope &
  ProductPeriodFields & {module: string; trend_start_date: string; trend_end_date: string};

/** The difference is in percentage points or pieces; ratio and share are in percent. */
export type ProductIndicator = {
  data?: number;
  chain_diff?: number;
  chain_ratio?: number | string;
  proportion?: number;
};
export type SendProductIndexDetail = {
  data?: number;
  data_trend?: readonly {dt: string; data: number}[];
  items?: Readonly<Record<string, ProductIndicator | undefined>>;
};
