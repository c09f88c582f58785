import type {PayloadClient} from '@library/common/http';
import {bizAnalysis, incentiveTool, planning, selfService, tamsk} from './backends';

/** Whose figures: a department's or one salesperson's. */
export type Scope = {dept_id?: number | string; sales_id?: number | string};
/** Of whose customers only: a company's or a business group's. */
export type CompanyFields = {company_id?: number | string; group_name?: string};

export type Operation<Fields extends object, Data> = {
  backend: PayloadClient;
  path: string;
  /** Never there: they tell the compiler what goes out and comes back. */
  fields?: Fields;
  data?: Data;
};

const operationsOf =
  (backend: PayloadClient) =>
  <Fields extends object, Data = unknown>(path: string): Operation<Fields, Data> => ({backend, path});

export type SaleInfo = {
  /** The employee whose figures are shown. */
  auth_employee: {
    employee_id?: number;
    employee_name?: string;
    department?: string;
    is_front_line?: boolean;
  };
  opt_employee: {employee_id?: number; employee_name?: string};
};
export type DepartmentItem = {
  department_id: number;
  /** With all levels above, joined by "-". */
  department_name: string;
  child_departments?: readonly DepartmentItem[];
};

const onTamsk = operationsOf(tamsk);
export const tamskApi = {
  getSaleInfo: onTamsk<object, SaleInfo>('/sale/info/'),
  getDailyAnalysisDeptTree: onTamsk<
    {end: 1; not_contain_all_employee: true},
    {items?: readonly DepartmentItem[]}
  >('/sale/index_page_department_tree_query/'),
  /** When each module's figures are ready. */
  getModuleOutput: onTamsk<Scope, Readonly<Record<string, unknown>>>('/analysis/module_output/'),
};

export type DeptOrSalesInfo = {
  /** The tags name the business lines. */
  dept_info?: {tag?: readonly string[]; level?: number};
  sales_info?: {tag?: readonly string[]};
};
export type CostItem = {name: string; cost: number; ratio: number};
/** Today's real-time consumption; the ratio to yesterday is in percent. */
export type CostIndexAnswer = {
  total_cost?: number;
  today_active_count?: number;
  total_cost_diff_ratio?: number | string;
  total_cost_diff?: number;
  business_tag?: string;
  cost_items?: readonly CostItem[];
};
type TrendPoint = {dt: string; data: number};
export type RealtimeTrendAnswer = {
  legend_list?: readonly {key: 'today' | 'yesterday'; name: string}[];
  /** A point for each hour, from 0 o'clock. */
  trend?: {today?: readonly TrendPoint[]; yesterday?: readonly TrendPoint[]};
};
export type FestivalInfo = {
  festival_name: string;
  total_cost: number;
  progress: number;
  progress_lower: boolean;
};
/** A company or group in a ranked list, or one that a search has found. */
export type CompanyItem = {id?: number; name: string; cost: number; cost_ratio: number};

const onAnalysis = operationsOf(bizAnalysis);
type CostFields = Scope & CompanyFields;
export const bizAnalysisApi = {
  getDeptOrSalesInfo: onAnalysis<Scope, DeptOrSalesInfo>('/scope/info'),
  getWeekStart: onAnalysis<Scope, number>('/scope/week_start'),
  getCostIndex: onAnalysis<CostFields, CostIndexAnswer>('/cost/realtime/index'),
  getCostTrend: onAnalysis<CostFields, RealtimeTrendAnswer>('/cost/realtime/trend'),
  getCostSummaryTrend: onAnalysis<CostFields, RealtimeTrendAnswer>('/cost/realtime/trend/summary'),
  getCostRatioTrend: onAnalysis<CostFields, RealtimeTrendAnswer>('/cost/realtime/trend/ratio'),
  getRealtimeComponentAuth: onAnalysis<Scope & {in_view_scope: true}, {items?: readonly string[]}>(
    '/auth/realtime_component',
  ),
  getFestivalRealtimeInfo: onAnalysis<Scope, FestivalInfo | null>('/festival/realtime'),
  getCompanyRank: onAnalysis<Scope & {type: number}, {items?: readonly CompanyItem[]}>('/company/rank'),
  searchCompany: onAnalysis<Scope & {type: number; keyword: string}, {items?: readonly CompanyItem[]}>(
    '/company/search',
  ),
};

export const selfServiceBizApi = {getGoldCoin: operationsOf(selfService)<Scope>('/gold_coin')};

const onIncentives = operationsOf(incentiveTool);
export const incentiveToolApi = {
  bizAppraisalFrequency: onIncentives<{type: string}>('/appraisal/frequency'),
  homePageInfo: onIncentives<{frequency?: string; department_id?: number | string}>('/home_page/info'),
};
export const planningApi = {getProjectNoteList: operationsOf(planning)<{count: number}>('/project/notes')};
