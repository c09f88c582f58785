type Code = number | string;

/** A project or an activity, as every list has it. */
export type ProjectRecord = {
  readonly id: number;
  readonly name: string;
  /** A `PROJECT_CATEGORY`. */
  readonly category: number;
  readonly showStatus?: number;
  /** The user follows it. */
  readonly markFlag?: boolean;
  readonly promotionStage?: number;
  readonly promotionProduct?: Code;
  readonly activityType?: Code;
  readonly specialTag?: Code;
  /** What it is a part of. */
  readonly specialId?: number;
  readonly specialName?: string;
  readonly tag?: readonly string[] | null;
  /** "2024-05-01" */
  readonly startDate?: string;
  readonly endDate?: string;
  /** Where it stands in a venue; by its dates without one. */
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

/** What a project's own page knows besides. */
export type ProjectDetailInfo = ProjectRecord & {
  /** By what its customers are counted, and with what the table starts. */
  readonly customerItemType?: number;
  readonly defaultCustomerItemType?: number;
  /** Whom it is for. */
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

/** What a company belongs to. */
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

/** A part of a venue's time. */
export type Stage = {readonly code: Code; readonly startDate: string; readonly endDate: string};

/** Where activities of one occasion stand together. */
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
  /** Of one customer: done. */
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

/** What a salon should bring within some days, and has brought. */
export type ProjectTargetTracking = {
  /** How much of the time has passed, in percent. */
  readonly timeProgress?: number | string;
  readonly targetStartDate: string;
  readonly targetEndDate: string;
  readonly indexTargetVoList?:
    | readonly {
        readonly indexKey: string;
        readonly subIndexType?: number;
        /** In percent. */
        readonly progress?: number | string;
        readonly indexData?: Code;
        readonly target?: Code;
        readonly targetFormatType?: number;
      }[]
    | null;
};
