import type {Id} from '@library/core/id';
import {analysis, GET, sales} from '../../api/systems';
import type {DepartmentItem} from '../../app/api';

export const ConsumeTypeEnum = {COMPANY: 4, GROUP: 5} as const;
export type ConsumeType = (typeof ConsumeTypeEnum)[keyof typeof ConsumeTypeEnum];

/** 1 ascending, 2 descending. */
export type ConsumeOrder = {order_by_field: string; order: 1 | 2};

export type ConsumeListRequest = {
  type: ConsumeType;
  page_number: number;
  page_size: number;
  order_by?: ConsumeOrder;
  sales_id?: Id;
  dept_id?: Id;
  /** 1 cancelled or revoked, 2 soon to be, 3 in order. */
  company_status?: readonly number[];
  /** 1: nothing is left, 2: it won't last a week. */
  balance_status?: readonly number[];
  is_tail?: true;
  query_sales_ids?: readonly Id[];
  /** The path of codes, of which the last one counts. */
  industry?: readonly Id[];
  keyword?: string;
  /** Only this group's companies. */
  group_name?: string;
};

export type ConsumeSale = {readonly employee_id?: Id; readonly employee_name?: string};

/** A company, or a group, with a field for each figure. */
export type ConsumeCompanyRow = {
  readonly id?: Id;
  readonly company_id?: Id;
  readonly company_name?: string;
  readonly group_name?: string;
  /** Its brand division. */
  readonly sub_name?: string;
  readonly sales?: readonly ConsumeSale[] | null;
  readonly rank?: number | null;
  readonly sell_cost?: number | null;
  readonly sell_cost_diff?: number | null;
  readonly sell_cost_ratio?: number | null;
  readonly yesterday_cost?: number | null;
  readonly balance?: number | null;
};

export type SaleListItem = {
  readonly employee_id: Id;
  readonly employee_name: string;
  /** "商业化-中国销售-行业一部" */
  readonly department_name?: string;
};

export type IndustryItem = {
  readonly name: string;
  readonly code: Id;
  readonly children?: readonly IndustryItem[] | null;
};

type Items<Row> = {readonly items?: readonly Row[] | null};

export const consumeApi = {
  getTodayCostList: analysis.operation<
    ConsumeListRequest,
    Items<ConsumeCompanyRow> & {readonly total?: number}
  >('/cost/index/cost/list'),
  getIndustryTree: analysis.operation<object, readonly IndustryItem[]>('/common/industry/tree', GET),
  getSaleList: analysis.operation<{keyword: string}, readonly SaleListItem[]>('/sale/query'),
  /** Of a department or a salesperson. */
  getBusinessLine: analysis.operation<
    {dept_id?: Id; sales_id?: Id; query_type: 1},
    {readonly business_line?: readonly string[] | null}
  >('/business_line'),
  /** The departments whose figures the user may see: none for a salesperson. */
  getDailyAnalysisDeptTree: sales.operation<
    {not_contain_all_employee: boolean; end: number; root_dept_id_list: readonly Id[]},
    Items<DepartmentItem>
  >('/sale/index_page_department_tree_query/'),
} as const;
