import type {Id} from '@library/core/id';
import type {BudgetRow} from '../budget/model';
import type {Code} from './cascaderCodes';

export type {OpportunityRow} from '@library/shared/opportunities';

/** A customer or an agent in a list. Pickers return it, too. */
export type CustomerRow = {
  readonly customerId: Id;
  readonly customerName: string;
  /** 1: not submitted, 2: in approval, 3: approved. */
  readonly status?: number;
  readonly subName?: string;
  readonly companyId?: Id;
};

export type CompetitiveMediaInfo = {
  /** Both budgets are in 万 within the app, and in yuan for the back end. */
  carHomeBudget?: number;
  yiCheBudget?: number;
  carCustomerBudgetType?: string;
  lessThanCarHomeReasonType?: readonly string[];
  lessThanCarHomeReason?: string;
  lessThanYiCheReasonType?: readonly string[];
  lessThanYiCheReason?: string;
};

export type OpportunityBaseInfo = {
  name?: string;
  customerId?: Id;
  customerName?: string;
  companyId?: Id;
  opportunityType?: string;
  stage?: string;
  recordType?: string;
  brand?: string;
  description?: string;
  lostReason?: string;
  reasonForDefeat?: string;
  /** In milliseconds. */
  exceptOrderDate?: number;
  actualOrderDate?: number;
  pushProgressAndCustomerFeedback?: string;
  stuckPointAndSupportRequired?: string;
};

export type TirrelGroup = {groupId: Id; groupName: string; avatar?: string};

/** A stored opportunity. Its amounts are in yuan. */
export type OpportunityDetailRecord = OpportunityBaseInfo &
  CompetitiveMediaInfo & {
    opportunityPk: Id;
    customerStatus?: number;
    source?: string;
    stageType?: string;
    tirrelGroupInfo?: TirrelGroup;
  };

export type MerchantProject = {
  merchantProjectNum: string;
  merchantProjectName: string;
  productLine?: string;
  endDate?: string;
  /** The customer's intention for this project, if one was declared. */
  intentionNum?: string;
  intentionName?: string;
  intentionStatusDesc?: string;
  intentionAuditStatusDesc?: string;
  intentionPrice?: number;
  intentionHardAdPrice?: number;
  intentionCommercialCost?: number;
};

/** The fields that the stored record, the form and a save have in common. */
type MarketingFields = {
  product?: readonly string[];
  marketingId?: Id;
  zorncrmOpportunityPk?: Id;
  firstLevelMarketingScenario?: readonly Code[];
  secondLevelMarketingScenario?: readonly Code[];
  firstAdvertisingProduct?: readonly Code[];
  secondAdvertisingProduct?: readonly Code[];
  merchantProjectForm?: readonly string[];
  budgetDepartment?: string;
  budgetType?: string;
  cooperationBusinessLineType?: readonly string[];
  orderMode?: number;
  contentAndTraffic?: readonly number[];
  reasonsForNotBuyingTraffic?: string;
  cdcLabel?: readonly string[];
};

/** In the stored record the two metrics have names of their own. */
export type MarketingRecord = MarketingFields & {
  advertisingFirstMetric?: string;
  advertisingSecondMetric?: readonly string[];
};

/** The form has the chosen projects as whole rows, a save only their numbers. */
export type OpportunityMarketingInfo<Project = MerchantProject> = MarketingFields & {
  firstAdvertisingMetric?: string;
  secondAdvertisingMetric?: readonly string[];
  merchantProjectInfo?: {merchantProjectNumber: readonly Project[]};
};

export const GroupValueEnum = {CreateGroup: '1', BindGroup: '2', NoNeedGroup: '3'} as const;
export type GroupValue = (typeof GroupValueEnum)[keyof typeof GroupValueEnum];

/** The messenger group of an opportunity. A request of its own saves it. */
export type TirrelGroupInfo = {
  /** The group that is bound already. */
  tirrelGroupId?: Id;
  tirrelGroupName?: string;
  autoCreateTirrelGroup: false;
  groupValue: GroupValue;
  /** The group to be bound. */
  nextTirrelGroupId?: Id;
  nextTirrelGroupName?: string;
};

/** The sections that an edit has changed. The back end keeps all others as they are. */
type ChangeFlags = {
  updateOppoBaseInfo?: boolean;
  updateOppoBudgetInfo?: boolean;
  updateOppoMarketingInfo?: boolean;
};

export type OpportunityFormValue = ChangeFlags & {
  oppoBaseInfo: OpportunityBaseInfo;
  competitiveMediaInfo: CompetitiveMediaInfo;
  tirrelGroupInfo: TirrelGroupInfo;
  oppoBudgetInfo: readonly BudgetRow[];
  oppoMarketingInfo: OpportunityMarketingInfo;
  opportunityPk?: Id | undefined;
  updateTirrelGroupInfo?: boolean;
};

/** A save. All amounts are in yuan. */
export type OpportunitySaveRequest = ChangeFlags & {
  oppoBaseInfo: OpportunityBaseInfo;
  oppoBudgetInfo: readonly BudgetRow[];
  oppoMarketingInfo: OpportunityMarketingInfo<string>;
  competitiveMediaInfo: CompetitiveMediaInfo;
  opportunityPk?: Id;
  /** The place where it was created: 2 the mini-program, 3 the app. */
  createPort?: 2 | 3;
};

export type ScheduleRow = {
  cartId: Id;
  cartName: string;
  money?: number | string;
  /** "2024-05-15 00:00:00" */
  startTime?: string;
  endTime?: string;
  statusName?: string;
};

/** A person; the system itself has the id "0". */
export type TaskPerson = {employeeId: Id; employeeName: string; email?: string};

export type FollowUpTask = {
  oppoTaskPk: Id;
  name: string;
  followEmployees?: readonly TaskPerson[];
  confirmEmployees?: readonly TaskPerson[];
  recordTypeName?: string;
  completionTime?: number | string;
  detail?: string;
};

/** The opportunity that pickers and the form return to their callers. */
export type OpportunitySelection = {
  opportunity_id: Id;
  opportunity_name: string;
  opportunity_stage_id?: string;
  /** Empty while the names of the stages are unknown. */
  opportunity_stage_name: string;
};

export type PotentialCustomerResult = {customer_id: Id; customer_name: string; company_id?: Id};
