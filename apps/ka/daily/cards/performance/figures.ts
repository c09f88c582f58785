import type {DeptNames} from '../scopeTitle';

type Figure = number | null;

/** The progress towards the target, up to yesterday. */
export type PerformanceFigures = DeptNames & {
  readonly cur_cost?: Figure;
  /** Missing where no target was entered. */
  readonly target_cost?: Figure;
  /** In percent. */
  readonly progress?: Figure;
  /** The part by which the progress is ahead of the time that has passed, in percent. */
  readonly comparative_progress?: Figure;
};

export const performanceFields = [
  'cur_cost',
  'target_cost',
  'progress',
  'comparative_progress',
] as const satisfies readonly (keyof PerformanceFigures)[];

export type PerformanceRequest = {double_month: boolean; dept_id?: number | string};

export type PerformanceCardData = PerformanceFigures & {
  /** The target is that of two months, not of one. */
  readonly isDoubleMonth?: boolean;
  readonly dept_id?: number | string;
  readonly cost_progress_date?: string;
};
