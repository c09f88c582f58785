import type {Id} from '@library/core/id';
import {GET, planning} from '../api/systems';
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

type IndexNumber = number | string | null;
export type SubIndexData = {readonly subIndexType: number; readonly indexData?: IndexNumber};
/** A figure for all customers that a filter finds, with its parts. */
export type SingleIndexData = {
  readonly indexData?: IndexNumber;
  readonly cardSubIndexData?: readonly SubIndexData[] | null;
};

export type SprintStage = {readonly name: string; readonly target: number; readonly finish?: boolean};
/** An account's progress towards its rewards. */
export type SprintProcess = {
  readonly cost?: number;
  readonly taskDone?: number;
  readonly taskTotal?: number;
  readonly stages?: readonly SprintStage[] | null;
};

export const projectApi = {
  getProjectList: planning.operation<Page<ProjectListFilter>, Rows<ProjectRecord>>('/project/list'),
  getProjectDetail: planning.operation<{projectId: number}, ProjectDetailInfo>('/project/detail', GET),
  /** The tasks that a customer's salespeople have been given. */
  searchIssueListBaseCustomerId: planning.operation<{customerId: Id}, readonly LinkedTask[]>(
    '/assigned_task/related/list',
  ),
  getCustomerListBaseProject: planning.operation<CustomerPage, Rows<ProjectCustomerRow>>('/customer/list/v2'),
  getIncentiveCustomerList: planning.operation<CustomerPage, Rows<ProjectCustomerRow>>(
    '/activity/incentive/customer/list/v2',
  ),
  getActivitySprintProcess: planning.operation<{projectId: Id; advId: Id}, SprintProcess>(
    '/activity/incentive/sprint_process',
  ),
  getIncentiveShareToken: planning.operation<{projectId: Id; relationGroupId: Id}, {shareToken?: string}>(
    '/activity/incentive/share',
  ),
  likeProject: planning.operation<{projectId: number; markFlag: boolean}, unknown>('/project/mark', {
    changes: followChanged,
  }),
  getAllAccountId: planning.operation<Page<ProjectCustomerFilter>, readonly Id[]>('/customer/all_account_id'),
  getIssueList: planning.operation<{projectId: Id}, readonly ProjectIssue[]>('/assigned_task/list', GET),
  enroll: planning.operation<EnrollRequest, unknown>('/assigned_task/enroll'),
  cancelEnroll: planning.operation<EnrollRequest, unknown>('/assigned_task/cancel_enroll'),
  getIssueListBaseEntity: planning.operation<
    {projectId: Id; customerItemType: number; entityId: Id},
    readonly ProjectIssue[]
  >('/assigned_task/customer/taskDetail'),
  getRelateIssueList: planning.operation<{assignedTaskId: Id}, readonly ProjectIssue[]>(
    '/assigned_task/relate/enroll_task/list',
    GET,
  ),
  getVenueStageEnums: planning.operation<object, readonly VenueStage[]>('/project/venue/list', GET),
  suggestCustomerListByName: planning.operation<
    {customerName: string; customerItemType: number; pageNumber: number; pageSize: number},
    readonly {readonly customerName: string; readonly customerId: Id}[]
  >('/customer/suggest_name/v2'),
  /** `type` left out: projects of all types. */
  getProjectListByCompany: planning.operation<
    {companyId: Id; type?: readonly Id[]},
    CompanyGroups & {readonly projectInfo?: readonly CompanyProject[] | null}
  >('/project/customer_analyze/list'),
  activityCalculate: planning.operation<{projectId: Id; dailyCost: number}, {reward?: number}>(
    '/project/activity/calculate',
  ),
  sendActivityProgressBoardLink: planning.operation('/project/activity/notice'),

  // These stand ready: no page asks for them yet.
  getDoingTask: planning.operation('/assigned_task/query/ongoingTask'),
  exportCustomer: planning.operation('/customer/export/v2'),
} as const;

type SpecialProjectFilter = {type?: number; status?: number; online?: number; startDateSort?: boolean};

/** Several projects under one name: the back end also calls them project groups. */
export const specialProjectApi = {
  getSpecialProjectList: planning.operation<Page<SpecialProjectFilter>, Rows<ProjectGroupRecord>>(
    '/special/list',
  ),
  getProjectGroupDetail: planning.operation<{specialId: number}, ProjectGroupRecord>('/special/detail', GET),
} as const;

/** A project's documents. */
export const attachmentApi = {
  getAttachmentList: planning.operation<{projectId: Id}, readonly ProjectAttachment[]>(
    '/project/result/list',
    GET,
  ),
} as const;

export const indexApi = {
  getDataIndexConfig: planning.operation<object, readonly IndexConfigItem[]>('/index/config/v2', GET),
  getSingleIndexData: planning.operation<object, SingleIndexData>('/index/data/v2'),
  getIndexBaseProject: planning.operation<{projectId: Id}>('/index/list/v2', GET),
  getIndexTargetOverview: planning.operation('/index/target/overview'),
  getProjectIndexTarget: planning.operation<{projectId: Id}>('/index/target/list', GET),
} as const;
