import type {OptionValue} from '@library/shared/pickers';
import type {DateRangeValue} from './dateRange';
import {endpoint} from './client';

/** Whose figures: a department's or a salesperson's; without either those of all that the user may see. */
export type Scope = {deptId?: OptionValue; chooseSalesId?: OptionValue};

export type PeriodScope = Scope & DateRangeValue;

export type DayAmount = {date: string; amount?: number | null};

/** How the back end finds and sorts rows. */
export type SortedSearch = {sortBy?: string; sortType?: 'ASCEND' | 'DESCEND' | ''; searchName?: string};

export type List<Row> = {list?: readonly Row[] | null};

export type DeptItem = {
  departmentId?: OptionValue | null;
  departmentShowName?: string | null;
  employeeId?: OptionValue | null;
  employeeName?: string | null;
  isEmployee?: boolean;
  hasChild?: boolean;
  level?: number;
};

export type CardGroup = {groupName: string; cardLabels: readonly {code: string}[]};

/** Whose figures a user may see, and which cards. */
export const channelApi = {
  getRootDept: endpoint<object, readonly DeptItem[]>('/appDept/root/deptNode'),
  getChildDept: endpoint<{deptId: OptionValue}, readonly DeptItem[]>('/appDept/child/deptNode'),
  getCardGroupList: endpoint<object, readonly CardGroup[]>('/appMetrics/card-group'),
};
