import type {
  EnrollRequest,
  ProjectAttachment,
  ProjectDetailInfo,
  ProjectGroupRecord,
  ProjectIssue,
  ProjectListFilter,
  ProjectRecord,
  VenueStage,
} from '../projects/record';
import type {LinkedTask} from '../visits/model';
import {planningGet, planningPost, WITHIN_15_SECONDS} from './endpoint';

type Id = number | string;
type Page<Filter = object> = {pageNumber: number; pageSize: number; filter?: Filter};
type Rows<Row> = {readonly items?: readonly Row[] | null; readonly total?: number};

/** Whoever waits for a page must not wait for ever. */
const get = <Fields extends object = Record<string, unknown>, Data = any>(path: string) =>
  planningGet<Fields, Data>(path, WITHIN_15_SECONDS);
const post = <Fields extends object = Record<string, unknown>, Data = any>(path: string) =>
  planningPost<Fields, Data>(path, WITHIN_15_SECONDS);

/** Operations without types get them from the first who calls them. */
export const projectApi = {
  getProjectList: post<Page<ProjectListFilter>, Rows<ProjectRecord>>('/project/list'),
  getProjectDetail: get<{projectId: number}, ProjectDetailInfo>('/project/detail'),
  /** The tasks that a customer's salespeople have been given. */
  searchIssueListBaseCustomerId: post<{customerId: Id}, readonly LinkedTask[]>('/assigned_task/related/list'),
  getCustomerListBaseProject: post('/customer/list/v2'),
  getIncentiveCustomerList: post('/activity/incentive/customer/list/v2'),
  getActivitySprintProcess: post('/activity/incentive/sprint_process'),
  getIncentiveShareToken: post<{projectId: Id; relationGroupId: Id}, {shareToken?: string}>(
    '/activity/incentive/share',
  ),
  likeProject: post<{projectId: number; markFlag: boolean}, unknown>('/project/mark'),
  getDoingTask: post('/assigned_task/query/ongoingTask'),
  getAllAccountId: post<Page, readonly Id[]>('/customer/all_account_id'),
  getIssueList: get<{projectId: Id}, readonly ProjectIssue[]>('/assigned_task/list'),
  enroll: post<EnrollRequest, unknown>('/assigned_task/enroll'),
  cancelEnroll: post<EnrollRequest, unknown>('/assigned_task/cancel_enroll'),
  getIssueListBaseEntity: post<
    {projectId: Id; customerItemType: number; entityId: Id},
    readonly ProjectIssue[]
  >('/assigned_task/customer/taskDetail'),
  getRelateIssueList: get<{assignedTaskId: Id}, readonly ProjectIssue[]>(
    '/assigned_task/relate/enroll_task/list',
  ),
  getVenueStageEnums: get<object, readonly VenueStage[]>('/project/venue/list'),
  suggestCustomerListByName: post<
    {customerName: string; customerItemType: number; pageNumber: number; pageSize: number},
    readonly {readonly customerName: string; readonly customerId: Id}[]
  >('/customer/suggest_name/v2'),
  exportCustomer: post('/customer/export/v2'),
  getProjectListByCompany: post('/project/customer_analyze/list'),
  activityCalculate: post<{projectId: Id; dailyCost: number}, {reward?: number}>(
    '/project/activity/calculate',
  ),
  sendActivityProgressBoardLink: post('/project/activity/notice'),
} as const;

type SpecialProjectFilter = {type?: number; status?: number; online?: number; startDateSort?: boolean};

/** Several projects under one name: the back end also calls them project groups. */
export const specialProjectApi = {
  getSpecialProjectList: post<Page<SpecialProjectFilter>, Rows<ProjectGroupRecord>>('/special/list'),
  getProjectGroupDetail: get<{specialId: number}, ProjectGroupRecord>('/special/detail'),
} as const;

/** A project's documents. */
export const attachmentApi = {
  getAttachmentList: get<{projectId: Id}, readonly ProjectAttachment[]>('/project/result/list'),
} as const;
