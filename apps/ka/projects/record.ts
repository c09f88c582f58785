type Code = number | string;

/** A project or an activity, as every list has it. */
export type ProjectRecord = {
  readonly id: number;
  readonly name: string;
  /** A `PROJECT_CATEGORY`. */
  readonly category: number;
  readonly showStatus?: number;
  /** Whether the user follows the project. */
  readonly markFlag?: boolean;
  readonly promotionStage?: number;
  readonly promotionProduct?: Code;
  readonly activityType?: Code;
  readonly specialTag?: Code;
  /** The special project that it belongs to. */
  readonly specialId?: number;
  readonly specialName?: string;
  readonly tag?: readonly string[] | null;
  /** "2024-05-01" */
  readonly startDate?: string;
  readonly endDate?: string;
  /** The code of its stage in a venue; if missing, its dates decide. */
  readonly venueStage?: Code;
  readonly quintarActivityPriority?: number;
  readonly activityProjectInfoVo?: IncentiveState | null;
};

export type IncentiveState = {
  readonly activityId?: Code;
  readonly activityStatus?: string;
  readonly activityStatusCode?: number;
  readonly activityRewardStatus?: string;
  readonly activityRewardStatusCode?: number;
  readonly activityGroupName?: string;
  readonly posterUri?: string;
};

/** An empty list restricts nothing. */
export type ProjectListFilter = {
  category?: number;
  name?: string;
  specialId?: number;
  startDateSort?: boolean;
  specialTag?: Code;
  activityType?: readonly Code[];
  customerCultivateLevelType?: readonly Code[];
  customerType?: readonly Code[];
  promotionStageList?: readonly Code[];
  priorityList?: readonly Code[];
  showStatusList?: readonly number[];
  markFlag?: boolean;
  participationFlag?: boolean;
  startDateLte?: string;
  endDateGte?: string;
};

/** Fields that only a project's own page gets. */
export type ProjectDetailInfo = ProjectRecord & {
  /** The granularity in which the project counts its customers, and the one that the table shows first. */
  readonly customerItemType?: number;
  readonly defaultCustomerItemType?: number;
  /** The customers that the project is for. */
  readonly customerType?: readonly Code[];
  readonly customerLevel?: readonly Code[];
  readonly industryTagList?: readonly Code[];
  readonly activityCalculate?: boolean;
  readonly componentId?: Code;
  readonly quintarActivityId?: Code;
  readonly quintarActivityType?: number;
  readonly ownerList?: readonly {readonly employeeId: Code; readonly employeeName: string}[];
  readonly industryCodes?: readonly number[];
  readonly caseId?: Code;
};

/** A project in which a company takes part, with what is known of its special project. */
export type CompanyProject = ProjectRecord & {
  readonly cityName?: string;
  readonly customerItemType?: number;
  readonly defaultCustomerItemType?: number;
  readonly specialProjectType?: number;
  readonly specialProjectTag?: readonly string[] | null;
  readonly specialProjectDescription?: string;
  readonly specialProjectCardDescription?: string;
};

/** The group and the relation group of a company. */
export type CompanyGroups = {
  readonly groupName?: string;
  readonly relatedGroupId?: Code;
  readonly relatedGroupName?: string;
};

/** Several projects under one name. */
export type ProjectGroupRecord = {
  readonly specialId: number;
  readonly name?: string;
  readonly status?: number;
  readonly tag?: readonly string[] | null;
  readonly startDate?: string;
  readonly endDate?: string;
  readonly picUrl?: string;
  /** The kinds of its projects, in their order. */
  readonly category?: readonly number[] | null;
  readonly shareLink?: string;
  readonly description?: string;
  readonly cardDescription?: string;
};

/** A period of a venue. */
export type Stage = {readonly code: Code; readonly startDate: string; readonly endDate: string};

/** A venue: activities around one occasion, in stages. */
export type VenueStage = {
  readonly code: Code;
  readonly name: string;
  readonly valid?: boolean;
  readonly enums?: readonly Stage[] | null;
};

/** A task that a project gives to the salespeople. */
export type ProjectIssue = {
  readonly assignedTaskId: number;
  /** An `ISSUE_CHANNEL` and an `ISSUE_STATUS`. */
  readonly channel: number;
  readonly status: number;
  readonly canCancelEnroll?: boolean;
  readonly name?: string;
  readonly projectName?: string;
  readonly startDate?: string;
  readonly endDate?: string;
  /** Whether the customer has done the task. */
  readonly finish?: boolean;
  readonly description?: string;
};

export type EnrollRequest = {
  assignedTaskIds: readonly number[];
  customerItemType: number;
  customerIds?: readonly Code[];
  companyIds?: readonly Code[];
  accountIds?: readonly Code[];
};

export type ProjectAttachment = {
  readonly id: Code;
  readonly projectResultName?: string;
  readonly href?: string;
};

export type IndexTarget = {
  readonly indexKey: string;
  readonly subIndexType?: number;
  /** In percent. */
  readonly progress?: number | string;
  readonly indexData?: Code;
  readonly target?: Code;
  readonly targetFormatType?: number;
};

/** A salon's target for some days, and how far it has been reached. */
export type ProjectTargetTracking = {
  /** The part of the time that has passed, in percent. */
  readonly timeProgress?: number | string;
  readonly targetStartDate: string;
  readonly targetEndDate: string;
  readonly indexTargetVoList?: readonly IndexTarget[] | null;
};
