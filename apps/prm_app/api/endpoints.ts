import type {OptionValue} from '@library/shared/pickers';
import type {DateRangeValue} from './dateRange';
import {endpoint} from './client';

/** The department or salesperson whose figures are asked for; without either, all that the user may see. */
export type Scope = {deptId?: OptionValue; chooseSalesId?: OptionValue};

export type PeriodScope = Scope & DateRangeValue;

export type DayAmount = {date: string; amount?: number | null};

/** The fields by which the back end sorts rows. */
export type Sort = {sortBy?: string | undefined; sortType?: 'ASCEND' | 'DESCEND' | '' | undefined};

/** The fields by which it finds and sorts them. */
export type SortedSearch = Sort & {searchName?: string};

export type List<Row> = {list?: readonly Row[] | null};
export type Details<Row> = {detailVOList?: readonly Row[] | null};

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

/** The departments and the cards that a user may see. */
export const channelApi = {
  getRootDept: endpoint<object, readonly DeptItem[]>('/appDept/root/deptNode'),
  getChildDept: endpoint<{deptId: OptionValue}, readonly DeptItem[]>('/appDept/child/deptNode'),
  getCardGroupList: endpoint<object, readonly CardGroup[]>('/appMetrics/card-group'),
};
