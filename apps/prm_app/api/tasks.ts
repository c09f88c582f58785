/*
 * Binds the task requests to their paths and decides which periods and tabs a task page offers.
 * `taskTabsOf` gives the tabs, from what the page was opened with or from the user's roles; the
 * value of a tab then goes into a `TaskQuery` as `performanceTaskTab`. The single-task and Tavrin
 * requests do without a tab.
 */
import {isRecord} from '@library/core/isRecord';
import type {Option} from '@library/shared/pickers';
import {endpoint} from './client';
import type {Figures, PeriodQuery} from './consumption';
import type {Details} from './endpoints';
import {type DateDimension, optionOr, periods} from './options';
import {type ForRoles, RoleId, seenByUser} from './roles';

/** Tasks are set for a month or a quarter. */
export const taskPeriods = [periods[0], periods[1]] as const;

/**
 * Stricter than `readPeriod`: `LAST_7_DAYS` is a known period but not one for tasks, so it gives
 * `THIS_MONTH`. `taskPeriods` picks by position, so reordering `periods` would change what is
 * accepted here.
 */
export const readTaskPeriod = ({
  dateDimension,
}: {
  dateDimension?: unknown;
}): {dateDimension: DateDimension} => ({
  dateDimension: optionOr<DateDimension>(taskPeriods, dateDimension, 'THIS_MONTH'),
});

/**
 * The order here is the order on the page. No role id is in two lists, so a user sees several tabs
 * only by having several roles.
 */
const taskTabs = [
  {
    value: 'DEFAULT_TAB',
    label: 'AD',
    canSeeRoleIds: [RoleId.channelSales, RoleId.channelSalesLeader, RoleId.channelOther],
  },
  {value: 'CORRIB', label: 'Corrib', canSeeRoleIds: [RoleId.corribSales, RoleId.corribSalesLeader]},
  {value: 'MCN', label: 'MCN', canSeeRoleIds: [RoleId.mcnSales, RoleId.mcnSalesLeader]},
] as const satisfies readonly (Option<string> & ForRoles)[];
export type TaskTab = (typeof taskTabs)[number]['value'];

/** The business lines whose tasks a page shows: those that it was opened with, or else those of the user's roles. */
export function taskTabsOf(given?: unknown): readonly Option<TaskTab>[] {
  // An empty array doesn't count as missing: it passes this line and gives no tabs, without
  // falling back to the roles.
  if (!Array.isArray(given)) return seenByUser(taskTabs);
  // Compares values, not labels: `[{value: 'MCN'}, {value: 'AD'}]` gives the MCN tab alone, since
  // the value of the AD tab is `DEFAULT_TAB`. Entries that aren't records are skipped, and
  // repeated ones don't repeat a tab.
  return taskTabs.filter(({value}) => given.some(tab => isRecord(tab) && tab['value'] === value));
}

/** The progress of a task, beside the period before and last year's. */
export type TaskProgress = Figures<
  | 'targetPerformanceCostRate'
  | 'performanceCost'
  | 'performanceTask'
  | 'performanceCostMom'
  | 'performanceCostMolm'
>;
export type SingleTaskDay = {date: string} & Figures<'performanceCost' | 'performanceCostMolm'>;
export type SingleTrend = {singleDatePerformanceList?: readonly SingleTaskDay[] | null};

export type TaskQuery = PeriodQuery & {performanceTaskTab: TaskTab};
export type TaskRow = {departmentName?: string | null} & Figures<
  'targetPerformanceCostRate' | 'performanceCost' | 'performanceCostMom'
>;

/**
 * The value is the same text as the label, but it is also what `TavrinQuery` sends, so translating
 * the page must leave the values as they are.
 */
export const tavrinCategories = [
  {value: '签单', label: '签单'},
  {value: '消耗', label: '消耗'},
] as const satisfies readonly Option<string>[];
type TavrinCategory = (typeof tavrinCategories)[number]['value'];
/**
 * `taskCategory` is any text or null here, whereas a query takes just the two categories above;
 * compare before passing it on.
 */
export type TavrinProgress = {taskCategory?: string | null} & Figures<
  'performanceCost' | 'targetPerformanceCost' | 'performanceCostQoq' | 'costProgressRate'
>;
type TavrinQuery = PeriodQuery & {taskCategory: TavrinCategory};
export type TavrinRow = {name?: string | null} & Figures<'costProgressRate' | 'performanceCost'>;

export const taskApi = {
  getPerformanceSingleTaskProgress: endpoint<PeriodQuery, TaskProgress>(
    '/appMetrics/performance-single/task-progress',
    'PERFORMANCE_SINGLE_TASK',
  ),
  getPerformanceSingleTrend: endpoint<PeriodQuery, SingleTrend>(
    '/appMetrics/performance-single/trend',
    'PERFORMANCE_SINGLE_TREND',
  ),
  getPerformanceTask: endpoint<TaskQuery, TaskProgress>('/appMetrics/performance/task', 'PERFORMANCE_TASK'),
  getPerformanceTaskDetail: endpoint<TaskQuery, {detailList?: readonly TaskRow[] | null}>(
    '/appMetrics/performance/task/detail',
    'PERFORMANCE_TASK_DETAIL',
  ),
  getTavrinPerformance: endpoint<PeriodQuery, {performanceVOList?: readonly TavrinProgress[] | null}>(
    '/appMetrics/tavrin/performance',
    'TAVRIN_PERFORMANCE',
  ),
  getTavrinPerformanceDetail: endpoint<TavrinQuery, Details<TavrinRow>>(
    '/appMetrics/tavrin/performance/detail',
    'TAVRIN_PERFORMANCE_DETAIL',
  ),
};
