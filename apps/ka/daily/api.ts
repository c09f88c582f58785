import type {Id} from '@library/core/id';
import {gatewayOperation, type ItemList} from '../api/gateway';
import {planningGet, planningPost, tamskPost} from '../api/systems';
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
  getProjectCardList: tamskPost<
    {dept_id?: Id; project_id?: Id; report_date?: string; cursor: string; limit: number},
    /** `limit` and `total_count` count reports, each of which may have several cards. */
    {readonly items?: readonly ProjectFollowCard[] | null; readonly total_count?: number}
  >('/daily_report/v2/card/list/'),
  getTemplate: tamskPost<{employee_id: Id}, {readonly template?: readonly TemplateModule[] | null}>(
    '/daily_report/v2/match_template/',
  ),
  getDailyReportList: planningPost<
    ReportListQuery & {cursor: string; limit: number},
    /** `totalCount` counts the rows from this page's first one on. */
    {readonly items?: readonly DailyReportListItem[] | null; readonly totalCount?: number}
  >('/daily_report/list'),
  getDailyReportDetail: planningPost<DailyReportQuery, DailyReportRecord>('/daily_report/detail'),
  saveDailyReport: planningPost<DailyReportSaveRequest, Id>('/daily_report/save', {changes: reportChanged}),
  getLevelDepartmentLeader: planningGet('/daily_report/same_level_leader'),
  getTeamEmployeeList: planningGet('/daily_report/same_dept_employee'),
  getCooperateTeamEmployeeList: planningGet('/daily_report/collaborative_team'),
  getDefaultReceiverConfig: planningGet<object, ReceiverLists>('/daily_report/default_receiver'),
  getSwitchReport: planningPost<
    Partial<ReportListQuery> & {cursor?: Id},
    {readonly prev?: SwitchNeighbour | null; readonly next?: SwitchNeighbour | null}
  >('/daily_report/prev_and_next'),
  getCostCardData: tamskPost<CostRequest, DeptCost>('/daily_report/card/relate/cost/'),
  getPerformanceCardData: tamskPost<PerformanceRequest, PerformanceFigures>(
    '/daily_report/card/relate/cost_progress/',
  ),
  getAutoAddCustomer: tamskPost<AutoAddRequest, {readonly items?: readonly CustomerCostCardData[] | null}>(
    '/daily_report/card/auto/relate/customer/',
  ),
  getCostByCompanyId: tamskPost<CardPeriodParams & {company_id: Id}, CostFigures>(
    '/daily_report/card/get_company_cost_by_id/',
  ),
  getCostByCustomerId: tamskPost<CardPeriodParams & {customer_id: Id}, CostFigures>(
    '/daily_report/card/get_customer_cost_by_id/',
  ),
  getWarnIndexList: planningPost<{dailyReportDate: string}, readonly WarnIndexRecord[]>(
    '/daily_report/warn_index',
  ),
} as const;

/** Operations on daily reports at the gateway, whose own toasts tell of failures. */
export const dailyGateway = {
  readDailyReportInfo: gatewayOperation<{report_id: Id}>('/daily_report/read/'),
  deleteDailyReport: gatewayOperation<{report_id: Id}>('/daily_report/delete/', {changes: reportChanged}),
  getComment: gatewayOperation<ReportQuery, ItemList<DailyReportComment>>(
    '/daily_report/segment/comment/query/',
  ),
  addComment: gatewayOperation<CommentRequest>('/daily_report/segment/comment/add/'),
  delComment: gatewayOperation<{comment_id: Id}>('/daily_report/segment/comment/delete/'),
  searchDailyReport: gatewayOperation<
    {cursor: string; limit: number; keyword: string},
    {items?: readonly FoundReport[]; total?: number; search_by?: number}
  >('/daily_report/v2/search/'),
  checkIsWriteDailyReport: gatewayOperation<
    {emp_id: Id; report_date_start: string; report_date_end: string},
    ItemList<{readonly report_date: string}>
  >('/daily_report/v2/emp_daily_report/'),
  getUnCompletedUser: gatewayOperation<TeamOfDay, ItemList<{emp_id: Id; emp_name: string}>>(
    '/daily_report/v2/unwrite_employee_list/',
  ),
  getCompletedDial: gatewayOperation<TeamOfDay, Completion>('/daily_report/v2/dial/'),
  cancelNewDataDot: gatewayOperation<{type: number; report_date?: string}>('/daily_report/v2/visit/'),
  getNewDataDot: gatewayOperation<{has_new_mention?: boolean; report_date?: string}, ItemList<NewDataLight>>(
    '/daily_report/v2/light/',
  ),
  searchCustomer: gatewayOperation<
    CustomerSearch,
    {items?: readonly CustomerCostCardData[] | null; total?: number}
  >('/daily_report/card/relate/customer/'),
  getLatestReport: gatewayOperation<object, LatestDailyReport>('/daily_report/v2/import_last_report/'),
  likeDailyReport: gatewayOperation<{report_id: Id}>('/daily_report/v2/like/'),
  dislikeDailyReport: gatewayOperation<{report_id: Id}>('/daily_report/v2/cancel_like/'),
  getLikeList: gatewayOperation<ReportQuery, {like_creator_id_list?: readonly Id[]}>(
    '/daily_report/v2/query_like_list/',
  ),
  getMyNoticeList: gatewayOperation<
    {end_time_cursor: string; limit: number; notify_type: readonly number[]},
    ItemList<DailyReportNotice> & {next_end_time_cursor?: string; has_next?: boolean}
  >('/daily_report/v2/my_notify_list/'),
  saveDraft: gatewayOperation<{report_date: string; modules: readonly DailyReportModule[]}>(
    '/daily_report/v2/draft/save/',
  ),
  getDraft: gatewayOperation<{report_date: string}, DailyReportDraft>('/daily_report/v2/draft/query/'),
  getDailyCaseList: gatewayOperation<object, ItemList<DailyReportRecord>>('/daily_report/v2/case_list/'),
  getDailyDeptTree: gatewayOperation<object, ItemList<DepartmentItem>>(
    '/sale/daily_report_whole_department_tree_query/',
  ),
  getDailyDefaultDeptId: gatewayOperation<object, {dept_id?: number}>('/sale/default_dept/daily_report/'),
} as const;
