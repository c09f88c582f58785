import {saleInfo} from '@library/shared/services/sales';
import type {GoldCoins, GroupPushFields, ProjectNotes} from './activities';
import {bizAnalysis, planning, selfService, tamsk} from './backends';
import type {AccountDiagnoseResult, DiagnoseConclusion, PlanDiagnoseResult} from './diagnosis';
import type {
  CostDimensionFields,
  CostDimensionRow,
  DeptPerformanceAnswer,
  PerfCostProgressAnswer,
  PerfFields,
  PerformanceTrendAnswer,
  ProductFields,
  SendProductIndexDetail,
} from './performance';

/** The department or the salesperson whose figures are asked for. */
export type Scope = {dept_id?: number | string; sales_id?: number | string};
/** Restricts the figures to the customers of a company or business group. */
export type CompanyFields = {company_id?: number | string; group_name?: string};

export type DepartmentItem = {
  department_id: number;
  /** With the names of all levels above, joined by "-". */
  department_name: string;
  child_departments?: readonly DepartmentItem[];
};

/** A row of a ranking: its name, and all figures that its columns may show. */
export type RankingRow = {
  id: number | string;
  /** The name of a company or customer; departments and salespeople have a field of their own. */
  name?: string;
  department_name?: string;
  sale_name?: string;
  customer_tag?: string;
  sales?: readonly {name: string}[] | null;
  sub_name?: string;
  sell_cost?: number;
  yesterday_cost?: number;
  cost_diff?: number;
  cost_ratio?: number;
  bid_cost?: number;
  brand_cost?: number;
  /** The rank of a company by its value. */
  rank?: number;
};
export type RankingFields = Scope & {
  /** The code of the ranking. */
  type: number;
  order_by?: readonly {key: string; order: number}[];
  page: number;
  page_size: number;
  keyword?: string;
};

export const tamskApi = {
  getSaleInfo: saleInfo(tamsk),
  getDailyAnalysisDeptTree: tamsk.operation<
    {end: 1; not_contain_all_employee: true},
    {items?: readonly DepartmentItem[]}
  >('/sale/index_page_department_tree_query/'),
  getCostList: tamsk.operation<RankingFields, {data?: readonly RankingRow[]; total?: number}>(
    '/analysis/cost/list/',
  ),
  /** What is particular about a department, or about that of a salesperson. */
  auth: tamsk.operation<Scope, {consumer_goods_dept?: boolean}>('/analysis/cost/auth/'),
  /** The days up to which each module has figures. */
  getModuleOutput: tamsk.operation<Scope, Readonly<Record<string, unknown>>>('/analysis/module_output/'),
};

export type DeptOrSalesInfo = {
  /** `tag` names the business lines. */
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
export type TrendPoint = {dt: string; data: number};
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

type CostFields = Scope & CompanyFields;
export const bizAnalysisApi = {
  getDeptOrSalesInfo: bizAnalysis.operation<Scope, DeptOrSalesInfo>('/scope/info'),
  getWeekStart: bizAnalysis.operation<Scope, number>('/scope/week_start'),
  getCostIndex: bizAnalysis.operation<CostFields, CostIndexAnswer>('/cost/realtime/index'),
  getCostTrend: bizAnalysis.operation<CostFields, RealtimeTrendAnswer>('/cost/realtime/trend'),
  getCostSummaryTrend: bizAnalysis.operation<CostFields, RealtimeTrendAnswer>('/cost/realtime/trend/summary'),
  getCostRatioTrend: bizAnalysis.operation<CostFields, RealtimeTrendAnswer>('/cost/realtime/trend/ratio'),
  getRealtimeComponentAuth: bizAnalysis.operation<Scope & {in_view_scope: true}, {items?: readonly string[]}>(
    '/auth/realtime_component',
  ),
  getFestivalRealtimeInfo: bizAnalysis.operation<Scope, FestivalInfo | null>('/festival/realtime'),
  getPerfCostProgress: bizAnalysis.operation<PerfFields, PerfCostProgressAnswer>('/perf/progress'),
  getDeptPerformance: bizAnalysis.operation<PerfFields, DeptPerformanceAnswer>('/perf/departments'),
  getPerformanceTrend: bizAnalysis.operation<PerfFields, PerformanceTrendAnswer>('/perf/trend'),
  getCostByDimension: bizAnalysis.operation<CostDimensionFields, {items?: readonly CostDimensionRow[]}>(
    '/cost/realtime/dimension',
  ),
  getSendProductDetailsForIndex: bizAnalysis.operation<ProductFields, SendProductIndexDetail>(
    '/product/index',
  ),
  /** The codes of the reports that a user may use. */
  getComponentAuth: bizAnalysis.operation<Scope & {in_view_scope: true}, {items?: readonly string[]}>(
    '/auth/component',
  ),
  getInGroupInPushList: bizAnalysis.operation<GroupPushFields, {total_count?: number}>(
    '/customer/in_group_in_push',
  ),
  getCompanyRank: bizAnalysis.operation<Scope & {type: number}, {items?: readonly CompanyItem[]}>(
    '/company/rank',
  ),
  searchCompany: bizAnalysis.operation<
    Scope & {type: number; keyword: string},
    {items?: readonly CompanyItem[]}
  >('/company/search'),
  getDiagnoseConclusion: bizAnalysis.operation<CostFields, Partial<DiagnoseConclusion>>('/diagnose/groups'),
  getDiagnoseConclusionOfAccount: bizAnalysis.operation<{adv_id: number | string}, AccountDiagnoseResult>(
    '/diagnose/account',
  ),
  getDiagnoseConclusionOfPlan: bizAnalysis.operation<{ad_id: number | string}, PlanDiagnoseResult>(
    '/diagnose/plan',
  ),
};

export const selfServiceBizApi = {getGoldCoin: selfService.operation<Scope, GoldCoins>('/gold_coin/index')};

export const planningApi = {
  getProjectNoteList: planning.operation<{count: number}, ProjectNotes>('/project/note_list'),
};
