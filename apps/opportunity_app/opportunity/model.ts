import type {Id} from '@library/core/id';
import type {BudgetRow} from '../budget/model';

export type {OpportunityRow} from '@library/shared/opportunities';

/** A customer or an agent as lists show it, and as the pickers hand it over. */
export type CustomerRow = {
  readonly customerId: Id;
  readonly customerName: string;
  /** 1: not submitted, 2: in approval, 3: approved. */
  readonly status?: number;
  readonly subName?: string;
  readonly companyId?: Id;
};

export type CompetitiveMediaInfo = {
  /** Both in 万 within the app, in yuan on the wire. */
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

/** A stored opportunity; its amounts are in yuan. */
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
  /** What the customer has declared to want, once he has. */
  intentionNum?: string;
  intentionName?: string;
  intentionStatusDesc?: string;
  intentionAuditStatusDesc?: string;
  intentionPrice?: number;
  intentionHardAdPrice?: number;
  intentionCommercialCost?: number;
};

/** What the stored record, the form and the body of a save have in common. */
type MarketingFields = {
  product?: readonly string[];
  marketingId?: Id;
  zorncrmOpportunityPk?: Id;
  firstLevelMarketingScenario?: readonly string[];
  secondLevelMarketingScenario?: readonly string[];
  firstAdvertisingProduct?: readonly string[];
  secondAdvertisingProduct?: readonly string[];
  merchantProjectForm?: readonly string[];
  budgetDepartment?: string;
  budgetType?: string;
  cooperationBusinessLineType?: readonly string[];
  orderMode?: number;
  contentAndTraffic?: readonly number[];
  reasonsForNotBuyingTraffic?: string;
  cdcLabel?: readonly string[];
};

/** The stored record has names of its own for the two metrics. */
export type MarketingRecord = MarketingFields & {
  advertisingFirstMetric?: string;
  advertisingSecondMetric?: readonly string[];
};

/** In the form the chosen projects are whole rows, in the body of a save their numbers. */
export type OpportunityMarketingInfo<Project = MerchantProject> = MarketingFields & {
  firstAdvertisingMetric?: string;
  secondAdvertisingMetric?: readonly string[];
  merchantProjectInfo?: {merchantProjectNumber: readonly Project[]};
};

export const GroupValueEnum = {CreateGroup: '1', BindGroup: '2', NoNeedGroup: '3'} as const;
export type GroupValue = (typeof GroupValueEnum)[keyof typeof GroupValueEnum];

/** The messenger group of an opportunity. It is saved by a request of its own. */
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

/** Which sections an edit has changed: the others keep what is stored. */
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
  opportunityPk?: Id;
  updateTirrelGroupInfo?: boolean;
};

/** All amounts in yuan. */
export type OpportunitySaveRequest = ChangeFlags & {
  oppoBaseInfo: OpportunityBaseInfo;
  oppoBudgetInfo: readonly BudgetRow[];
  oppoMarketingInfo: OpportunityMarketingInfo<string>;
  competitiveMediaInfo: CompetitiveMediaInfo;
  opportunityPk?: Id;
  /** Where it was made: 2 in the mini-program, 3 in the app. */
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

/** The system's own id is "0". */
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

/** What pickers and the form hand to whoever opened them. */
export type OpportunitySelection = {
  opportunity_id: Id;
  opportunity_name: string;
  opportunity_stage_id?: string;
  /** Empty as long as the names of the stages aren't known. */
  opportunity_stage_name: string;
};

/** A potential customer who has just been created. */
export type PotentialCustomerResult = {customer_id: Id; customer_name: string; company_id?: Id};
