/*
 * Ties each back-end operation of the daily reports to its path and to the types of its fields and
 * data. Nothing is sent until an entry is called; the helpers from `endpoint.ts` then add their
 * system's prefix and a default limit of 15 seconds. `planningGet` and `planningPost` serve the
 * reports, their receivers and the warnings, `tamskPost` the templates, the project cards and the
 * cards' figures. For `tamskPost` the path is the value of the address's `path` parameter, so it
 * can't carry a query of its own after a question mark.
 */
import type {CostFigures, CostRequest, DeptCost} from '../daily/cards/cost/figures';
import type {AutoAddRequest, CustomerCostCardData} from '../daily/cards/customer/customerCost';
import type {PerformanceFigures, PerformanceRequest} from '../daily/cards/performance/figures';
import type {CardPeriodParams} from '../daily/cards/period';
import type {WarnIndexRecord} from '../daily/cards/warning/warnIndex';
import type {
  DailyReportQuery,
  DailyReportRecord,
  DailyReportSaveRequest,
  ReceiverLists,
  TemplateModule,
} from '../daily/model/types';
import type {SwitchNeighbour} from '../daily/detail/model';
import type {ProjectFollowCard} from '../daily/followLog/model';
import type {DailyReportListItem, ReportListQuery} from '../daily/list/model';
import {planningGet, planningPost, tamskPost} from './endpoint';

/**
 * An id can be a number or a string, and `7 === '7'` is false, so convert both sides before
 * comparing ids or using them as keys of a `Map`. The paged lists take a string as `cursor`, while
 * `getSwitchReport` takes an id. The totals differ in name, too: `total_count` for project cards,
 * `totalCount` for reports.
 */
type Id = number | string;

/** Operations without types get them from the first who calls them. */
export const dailyReportApi = {
  getProjectCardList: tamskPost<
    {dept_id?: Id; project_id?: Id; report_date?: string; cursor: string; limit: number},
    /** The cards of so many reports, and how many reports there are. */
    {readonly items?: readonly ProjectFollowCard[] | null; readonly total_count?: number}
  >('/daily_report/v2/card/list/'),
  getTemplate: tamskPost<{employee_id: Id}, {readonly template?: readonly TemplateModule[] | null}>(
    '/daily_report/v2/match_template/',
  ),
  getDailyReportList: planningPost<
    ReportListQuery & {cursor: string; limit: number},
    /** Rows of one page, and how many there are from its first one on. */
    {readonly items?: readonly DailyReportListItem[] | null; readonly totalCount?: number}
  >('/daily_report/list'),
  getDailyReportDetail: planningPost<DailyReportQuery, DailyReportRecord>('/daily_report/detail'),
  saveDailyReport: planningPost<DailyReportSaveRequest, Id>('/daily_report/save'),
  getLevelDepartmentLeader: planningGet('/daily_report/same_level_leader'),
  getTeamEmployeeList: planningGet('/daily_report/same_dept_employee'),
  getCooperateTeamEmployeeList: planningGet('/daily_report/collaborative_team'),
  getDefaultReceiverConfig: planningGet<Record<never, never>, ReceiverLists>(
    '/daily_report/default_receiver',
  ),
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
