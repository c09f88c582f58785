import type {Id} from '@library/core/id';
import {planningGet, planningPost} from '../api/systems';
import type {LinkedTask} from '../visits/model';
import {followChanged} from './changes';
import type {ProjectCustomerFilter} from './model/customerFilter';
import type {ProjectCustomerRow} from './model/customerRow';
import type {
  CompanyGroups,
  CompanyProject,
  EnrollRequest,
  ProjectAttachment,
  ProjectDetailInfo,
  ProjectGroupRecord,
  ProjectIssue,
  ProjectListFilter,
  ProjectRecord,
  VenueStage,
} from './record';

type Page<Filter = object> = {pageNumber: number; pageSize: number; filter?: Filter};
type Rows<Row> = {readonly items?: readonly Row[] | null; readonly total?: number};
type CustomerPage = Page<Partial<ProjectCustomerFilter>> & {
  /** `order` is one of the setting `customerOrders`. */
  orderBy?: {orderByField: string; order: number};
};

/** A part of a figure, such as its value in this period or its change. */
export type IndexSubConfig = {
  readonly subIndexType: number;
  readonly subIndexName: string;
  /** An `INDEX_FORMAT_TYPE`. */
  readonly formatType?: number;
  readonly listSupportSort?: boolean;
};

/** A figure that projects and cards can show. Empty lists restrict nothing. */
export type IndexConfigItem = {
  readonly indexKey: string;
  readonly name?: string;
  readonly formatType?: number;
  readonly showCard?: boolean;
  readonly displayCustomerType?: readonly number[] | null;
  /**
   * The granularities that the figure fits: in which the project counts its customers, and in which the user sees them.
   */
  readonly baseCustomerItemType?: readonly number[] | null;
  readonly customerItemType?: readonly number[] | null;
  readonly singleSubIndexConfig?: readonly IndexSubConfig[] | null;
  readonly cardSubIndexConfig?: readonly IndexSubConfig[] | null;
};

/** An account's progress towards its rewards. */
export type SprintProcess = {
  readonly cost?: number;
  readonly taskDone?: number;
  readonly taskTotal?: number;
  readonly stages?:
    | readonly {readonly name: string; readonly target: number; readonly finish?: boolean}[]
    | null;
};

export const projectApi = {
  getProjectList: planningPost<Page<ProjectListFilter>, Rows<ProjectRecord>>('/project/list'),
  getProjectDetail: planningGet<{projectId: number}, ProjectDetailInfo>('/project/detail'),
  /** The tasks that a customer's salespeople have been given. */
  searchIssueListBaseCustomerId: planningPost<{customerId: Id}, readonly LinkedTask[]>(
    '/assigned_task/related/list',
  ),
  getCustomerListBaseProject: planningPost<CustomerPage, Rows<ProjectCustomerRow>>('/customer/list/v2'),
  getIncentiveCustomerList: planningPost<CustomerPage, Rows<ProjectCustomerRow>>(
    '/activity/incentive/customer/list/v2',
  ),
  getActivitySprintProcess: planningPost<{projectId: Id; advId: Id}, SprintProcess>(
    '/activity/incentive/sprint_process',
  ),
  getIncentiveShareToken: planningPost<{projectId: Id; relationGroupId: Id}, {shareToken?: string}>(
    '/activity/incentive/share',
  ),
  likeProject: planningPost<{projectId: number; markFlag: boolean}, unknown>('/project/mark', {
    changes: followChanged,
  }),
  getAllAccountId: planningPost<Page<ProjectCustomerFilter>, readonly Id[]>('/customer/all_account_id'),
  getIssueList: planningGet<{projectId: Id}, readonly ProjectIssue[]>('/assigned_task/list'),
  enroll: planningPost<EnrollRequest, unknown>('/assigned_task/enroll'),
  cancelEnroll: planningPost<EnrollRequest, unknown>('/assigned_task/cancel_enroll'),
  getIssueListBaseEntity: planningPost<
    {projectId: Id; customerItemType: number; entityId: Id},
    readonly ProjectIssue[]
  >('/assigned_task/customer/taskDetail'),
  getRelateIssueList: planningGet<{assignedTaskId: Id}, readonly ProjectIssue[]>(
    '/assigned_task/relate/enroll_task/list',
  ),
  getVenueStageEnums: planningGet<object, readonly VenueStage[]>('/project/venue/list'),
  suggestCustomerListByName: planningPost<
    {customerName: string; customerItemType: number; pageNumber: number; pageSize: number},
    readonly {readonly customerName: string; readonly customerId: Id}[]
  >('/customer/suggest_name/v2'),
  /** `type` left out: projects of all types. */
  getProjectListByCompany: planningPost<
    {companyId: Id; type?: readonly Id[]},
    CompanyGroups & {readonly projectInfo?: readonly CompanyProject[] | null}
  >('/project/customer_analyze/list'),
  activityCalculate: planningPost<{projectId: Id; dailyCost: number}, {reward?: number}>(
    '/project/activity/calculate',
  ),
  sendActivityProgressBoardLink: planningPost('/project/activity/notice'),

  // These stand ready: no page asks for them yet.
  getDoingTask: planningPost('/assigned_task/query/ongoingTask'),
  exportCustomer: planningPost('/customer/export/v2'),
} as const;

type SpecialProjectFilter = {type?: number; status?: number; online?: number; startDateSort?: boolean};

/** Several projects under one name: the back end also calls them project groups. */
export const specialProjectApi = {
  getSpecialProjectList: planningPost<Page<SpecialProjectFilter>, Rows<ProjectGroupRecord>>('/special/list'),
  getProjectGroupDetail: planningGet<{specialId: number}, ProjectGroupRecord>('/special/detail'),
} as const;

/** A project's documents. */
export const attachmentApi = {
  getAttachmentList: planningGet<{projectId: Id}, readonly ProjectAttachment[]>('/project/result/list'),
} as const;

export const indexApi = {
  getDataIndexConfig: planningGet<object, readonly IndexConfigItem[]>('/index/config/v2'),
  getSingleIndexData: planningPost('/index/data/v2'),
  getIndexBaseProject: planningGet<{projectId: Id}>('/index/list/v2'),
  getIndexTargetOverview: planningPost('/index/target/overview'),
  getProjectIndexTarget: planningGet<{projectId: Id}>('/index/target/list'),
} as const;
