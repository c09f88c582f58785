import type {Id} from '@library/core/id';
import {gateway, type ItemList} from '../api/gateway';
import {GET, planning, sales} from '../api/systems';
import type {DepartmentItem} from '../app/api';
import type {CostFigures, CostRequest, DeptCost} from './cards/cost/figures';
import {reportChanged} from './changes';
import type {AutoAddRequest, CustomerCostCardData, CustomerSearch} from './cards/customer/customerCost';
import type {PerformanceFigures, PerformanceRequest} from './cards/performance/figures';
import type {CardPeriodParams} from './cards/period';
import type {WarnIndexRecord} from './cards/warning/warnIndex';
import type {CommentRequest, DailyReportComment, ReportQuery, SwitchNeighbour} from './detail/model';
import type {ProjectFollowCard} from './followLog/model';
import type {
  Completion,
  DailyReportListItem,
  DailyReportNotice,
  FoundReport,
  ReportListQuery,
} from './list/model';
import type {
  DailyReportDraft,
  DailyReportModule,
  LatestDailyReport,
  DailyReportQuery,
  DailyReportRecord,
  DailyReportSaveRequest,
  ReceiverLists,
  TemplateModule,
} from './model/types';

type TeamOfDay = {dept_id: Id; level: number; report_date: string};

export type NewDataLight = {readonly type: number; readonly light: boolean};

export const dailyReportApi = {
  getProjectCardList: sales.operation<
    {dept_id?: Id; project_id?: Id; report_date?: string; cursor: string; limit: number},
    /** `limit` and `total_count` count reports, each of which may have several cards. */
    {readonly items?: readonly ProjectFollowCard[] | null; readonly total_count?: number}
  >('/daily_report/v2/card/list/'),
  getTemplate: sales.operation<{employee_id: Id}, {readonly template?: readonly TemplateModule[] | null}>(
    '/daily_report/v2/match_template/',
  ),
  getDailyReportList: planning.operation<
    ReportListQuery & {cursor: string; limit: number},
    /** `totalCount` counts the rows from this page's first one on. */
    {readonly items?: readonly DailyReportListItem[] | null; readonly totalCount?: number}
  >('/daily_report/list'),
  getDailyReportDetail: planning.operation<DailyReportQuery, DailyReportRecord>('/daily_report/detail'),
  saveDailyReport: planning.operation<DailyReportSaveRequest, Id>('/daily_report/save', {
    changes: reportChanged,
  }),
  getLevelDepartmentLeader: planning.operation('/daily_report/same_level_leader', GET),
  getTeamEmployeeList: planning.operation('/daily_report/same_dept_employee', GET),
  getCooperateTeamEmployeeList: planning.operation('/daily_report/collaborative_team', GET),
  getDefaultReceiverConfig: planning.operation<object, ReceiverLists>('/daily_report/default_receiver', GET),
  getSwitchReport: planning.operation<
    Partial<ReportListQuery> & {cursor?: Id},
    {readonly prev?: SwitchNeighbour | null; readonly next?: SwitchNeighbour | null}
  >('/daily_report/prev_and_next'),
  getCostCardData: sales.operation<CostRequest, DeptCost>('/daily_report/card/relate/cost/'),
  getPerformanceCardData: sales.operation<PerformanceRequest, PerformanceFigures>(
    '/daily_report/card/relate/cost_progress/',
  ),
  getAutoAddCustomer: sales.operation<
    AutoAddRequest,
    {readonly items?: readonly CustomerCostCardData[] | null}
  >('/daily_report/card/auto/relate/customer/'),
  getCostByCompanyId: sales.operation<CardPeriodParams & {company_id: Id}, CostFigures>(
    '/daily_report/card/get_company_cost_by_id/',
  ),
  getCostByCustomerId: sales.operation<CardPeriodParams & {customer_id: Id}, CostFigures>(
    '/daily_report/card/get_customer_cost_by_id/',
  ),
  getWarnIndexList: planning.operation<{dailyReportDate: string}, readonly WarnIndexRecord[]>(
    '/daily_report/warn_index',
  ),
} as const;

/** Operations on daily reports at the gateway, whose own toasts tell of failures. */
export const dailyGateway = {
  readDailyReportInfo: gateway.operation<{report_id: Id}>('/daily_report/read/'),
  deleteDailyReport: gateway.operation<{report_id: Id}>('/daily_report/delete/', {changes: reportChanged}),
  getComment: gateway.operation<ReportQuery, ItemList<DailyReportComment>>(
    '/daily_report/segment/comment/query/',
  ),
  addComment: gateway.operation<CommentRequest>('/daily_report/segment/comment/add/'),
  delComment: gateway.operation<{comment_id: Id}>('/daily_report/segment/comment/delete/'),
  searchDailyReport: gateway.operation<
    {cursor: string; limit: number; keyword: string},
    {items?: readonly FoundReport[]; total?: number; search_by?: number}
  >('/daily_report/v2/search/'),
  checkIsWriteDailyReport: gateway.operation<
    {emp_id: Id; report_date_start: string; report_date_end: string},
    ItemList<{readonly report_date: string}>
  >('/daily_report/v2/emp_daily_report/'),
  getUnCompletedUser: gateway.operation<TeamOfDay, ItemList<{emp_id: Id; emp_name: string}>>(
    '/daily_report/v2/unwrite_employee_list/',
  ),
  getCompletedDial: gateway.operation<TeamOfDay, Completion>('/daily_report/v2/dial/'),
  cancelNewDataDot: gateway.operation<{type: number; report_date?: string}>('/daily_report/v2/visit/'),
  getNewDataDot: gateway.operation<{has_new_mention?: boolean; report_date?: string}, ItemList<NewDataLight>>(
    '/daily_report/v2/light/',
  ),
  searchCustomer: gateway.operation<
    CustomerSearch,
    {items?: readonly CustomerCostCardData[] | null; total?: number}
  >('/daily_report/card/relate/customer/'),
  getLatestReport: gateway.operation<object, LatestDailyReport>('/daily_report/v2/import_last_report/'),
  likeDailyReport: gateway.operation<{report_id: Id}>('/daily_report/v2/like/'),
  dislikeDailyReport: gateway.operation<{report_id: Id}>('/daily_report/v2/cancel_like/'),
  getLikeList: gateway.operation<ReportQuery, {like_creator_id_list?: readonly Id[]}>(
    '/daily_report/v2/query_like_list/',
  ),
  getMyNoticeList: gateway.operation<
    {end_time_cursor: string; limit: number; notify_type: readonly number[]},
    ItemList<DailyReportNotice> & {next_end_time_cursor?: string; has_next?: boolean}
  >('/daily_report/v2/my_notify_list/'),
  saveDraft: gateway.operation<{report_date: string; modules: readonly DailyReportModule[]}>(
    '/daily_report/v2/draft/save/',
  ),
  getDraft: gateway.operation<{report_date: string}, DailyReportDraft>('/daily_report/v2/draft/query/'),
  getDailyCaseList: gateway.operation<object, ItemList<DailyReportRecord>>('/daily_report/v2/case_list/'),
  getDailyDeptTree: gateway.operation<object, ItemList<DepartmentItem>>(
    '/sale/daily_report_whole_department_tree_query/',
  ),
  getDailyDefaultDeptId: gateway.operation<object, {dept_id?: number}>('/sale/default_dept/daily_report/'),
} as const;
