import type {CustomerCostCardData, CustomerSearch} from '../daily/cards/customer/customerCost';
import type {CommentRequest, DailyReportComment, ReportQuery} from '../daily/detail/model';
import type {
  DailyReportDraft,
  DailyReportModule,
  DailyReportRecord,
  LatestDailyReport,
} from '../daily/model/types';
import type {Completion, DailyReportNotice, FoundReport} from '../daily/list/model';
import type {CheckStatus, LinkedTask, SignInRequest, SignOutRequest, VisitRecord} from '../visits/model';
import {gateway} from './gatewayClient';
import type {AuthCodeItem, SaleUserInfo} from './user';

export {
  fetch,
  gateway,
  type GatewayCallbacks,
  type GatewayEnvelope,
  type GatewayRequestOptions,
} from './gatewayClient';

type Id = number | string;
type Nothing = Record<never, never>;
type Items<Row> = {readonly items?: readonly Row[]; readonly total_count?: number};
type Paged = {page: number; page_size: number};
type TeamOfDay = {dept_id: Id; level: number; report_date: string};
/** 1: the newest first. */
type Order = {key: string; order: number};

export type DepartmentItem = {
  readonly department_id: number;
  readonly department_name: string;
  readonly is_visible?: boolean;
  readonly child_departments?: readonly DepartmentItem[];
};
export type NewDataLight = {readonly type: number; readonly light: boolean};
export type ReminderSetting = {readonly setting_type: number; readonly setting_value: number};
export type ExportTypeItem = {readonly key: number; readonly value: string};
export type ReportExportRequest = {
  export_type: number;
  employee_ids: readonly Id[];
  /** "2024-05-01" */
  start_date: string;
  end_date: string;
};
export type FoundEmployee = {
  readonly employee_id: Id;
  readonly employee_name: string;
  readonly department_name?: string;
};
/** Somebody of the team, and how often he checked in on that day. */
export type TeamMember = {readonly sales_id: Id; readonly sales_name: string; readonly count?: number};
export type SignInCount = {
  /** All that are counted. */
  readonly sales_ids?: readonly Id[];
  readonly sign_in_ids?: readonly Id[];
  readonly sign_in_num?: number;
  readonly total_num?: number;
};
export type {LinkedTask};

const at = <Fields extends object = Record<string, unknown>, Data = any>(path: string) =>
  gateway.operation<Fields, Data>(`?path=${encodeURIComponent(path)}`);

/** What the sales system can be asked for. Operations without types get them from the first who calls them. */
export const gatewayApi = {
  getUserInfo: at<Nothing, SaleUserInfo>('/sale/info/'),
  getAuthCodes: at<{auth_type_list: readonly string[]}, {auth_code_list?: readonly AuthCodeItem[]}>(
    '/auth/codes/v2/',
  ),
  getDeptTree: at<Nothing, Items<DepartmentItem>>('/sale/whole_department_tree_query/'),
  getDailyDeptTree: at<Nothing, Items<DepartmentItem>>('/sale/daily_report_whole_department_tree_query/'),
  getDefaultDeptId: at<Nothing, {dept_id?: number}>('/sale/default_dept/'),
  getDailyDefaultDeptId: at<Nothing, {dept_id?: number}>('/sale/default_dept/daily_report/'),
  getDepartment: at<Nothing, Items<DepartmentItem>>('/sale/department_tree_query/'),
  getPersonFromVorm: at<
    {
      key_word: string;
      limit: number;
      auth_required?: boolean;
      active_only?: boolean;
      /** People of the user's own department come first. */
      current_department_priority?: boolean;
    },
    {items?: readonly FoundEmployee[]; count?: number}
  >('/sale/query/'),

  opportunityMode: at('/pipeline/mode/'),
  opportunityDetail: at('/pipeline/info/'),
  opportunityContacts: at('/pipeline/contacts/'),
  getCustomerList: at('/opportunity/list/'),
  createCustomer: at('/opportunity/create/'),
  updateOpportunityStage: at('/opportunity/set_stage/'),
  createContact: at('/opportunity/contact/add/'),

  readDailyReportInfo: at<{report_id: Id}>('/daily_report/read/'),
  deleteDailyReport: at<{report_id: Id}>('/daily_report/delete/'),
  getComment: at<ReportQuery, Items<DailyReportComment>>('/daily_report/segment/comment/query/'),
  addComment: at<CommentRequest>('/daily_report/segment/comment/add/'),
  delComment: at<{comment_id: Id}>('/daily_report/segment/comment/delete/'),
  searchDailyReport: at<
    {cursor: string; limit: number; keyword: string},
    {items?: readonly FoundReport[]; total?: number; search_by?: number}
  >('/daily_report/v2/search/'),
  checkIsWriteDailyReport: at<
    {emp_id: Id; report_date_start: string; report_date_end: string},
    Items<{readonly report_date: string}>
  >('/daily_report/v2/emp_daily_report/'),
  getUnCompletedUser: at<TeamOfDay, Items<{emp_id: Id; emp_name: string}>>(
    '/daily_report/v2/unwrite_employee_list/',
  ),
  getCompletedDial: at<TeamOfDay, Completion>('/daily_report/v2/dial/'),
  cancelNewDataDot: at<{type: number; report_date?: string}>('/daily_report/v2/visit/'),
  getNewDataDot: at<{has_new_mention?: boolean; report_date?: string}, Items<NewDataLight>>(
    '/daily_report/v2/light/',
  ),
  searchPipeline: at('/daily_report/card/relate/pipeline/'),
  searchCustomer: at<CustomerSearch, {items?: readonly CustomerCostCardData[] | null; total?: number}>(
    '/daily_report/card/relate/customer/',
  ),
  getCost: at('/daily_report/card/relate/cost/'),
  getLatestReport: at<Nothing, LatestDailyReport>('/daily_report/v2/import_last_report/'),
  likeDailyReport: at<{report_id: Id}>('/daily_report/v2/like/'),
  dislikeDailyReport: at<{report_id: Id}>('/daily_report/v2/cancel_like/'),
  getLikeList: at<ReportQuery, {like_creator_id_list?: readonly Id[]}>('/daily_report/v2/query_like_list/'),
  getMyNoticeList: at<
    {end_time_cursor: string; limit: number; notify_type: readonly number[]},
    Items<DailyReportNotice> & {next_end_time_cursor?: string; has_next?: boolean}
  >('/daily_report/v2/my_notify_list/'),
  saveDraft: at<{report_date: string; modules: readonly DailyReportModule[]}>('/daily_report/v2/draft/save/'),
  getDraft: at<{report_date: string}, DailyReportDraft>('/daily_report/v2/draft/query/'),
  getFollowLog: at('/daily_report/card/query_by_opportunity_id/'),
  getDailyCaseList: at<Nothing, Items<DailyReportRecord>>('/daily_report/v2/case_list/'),

  reportExport: at<ReportExportRequest>('/report/export/'),
  getExportTypes: at<Nothing, Items<ExportTypeItem>>('/report/export_type/'),

  checkIn: at<SignInRequest, {id?: Id}>('/opportunity/visit/sign_in/v2/'),
  checkOut: at<SignOutRequest, {id?: Id}>('/opportunity/visit/sign_out/'),
  updateVisit: at<{id: Id; remark: string}>('/opportunity/visit/record/update/'),
  getCheckInInfo: at<{id: Id}, VisitRecord>('/opportunity/visit/record/info/'),
  getCheckList: at<
    Paged & {status_list: readonly CheckStatus[]; order_by?: readonly Order[]},
    Items<VisitRecord>
  >('/opportunity/visit/personal_record/list/'),
  getWaitVisitList: at<Nothing, Items<VisitRecord>>('/opportunity/visit/to_sign_in/list/'),
  getCheckInRecord: at<
    Paged & {date: string; only_not_sign_in?: boolean; sales_ids?: readonly Id[]; dept_id?: Id},
    Items<TeamMember>
  >('/opportunity/visit/team_record/query/'),
  getCheckInCount: at<{date: string; dept_id?: Id}, SignInCount>(
    '/opportunity/visit/team_record/sign_in_count/',
  ),
  getCheckDayDetail: at<{sales_id: Id; date: string}, Items<VisitRecord>>(
    '/opportunity/visit/sign_in_detail/query/',
  ),
  /** "2024-05": its days with visits. */
  getCheckDateDetail: at<{sales_id: Id; month: string}, Items<{date: string; count: number}>>(
    '/opportunity/visit/sign_in_times/',
  ),

  getSettings: at<Nothing, Items<ReminderSetting>>('/app/setting/notify/query/'),
  updateSettings: at<ReminderSetting>('/app/setting/notify/upsert/'),

  getTalvexCompany: at('/customer/talvex/search_company/'),
  getOrvaneCompany: at('/customer/name/orvane_check/'),
  talvexCheck: at('/customer/talvex/check_unique/'),
  createPotentialCustomer: at('/customer/potential_customer/'),
  ROICalculator: at('/analysis/common/roi_calculation/'),
} as const;
