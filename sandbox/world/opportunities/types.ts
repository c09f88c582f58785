/** Money in yuan, times in milliseconds. */
export type BudgetRow = {
  budgetCycleId: string;
  budgetType: string;
  budgetAdType: string;
  startTime: number;
  endTime: number;
  estimatedAmount: number;
  gmvAmount?: number;
  trafficAmount?: number;
};

export type Task = {
  id: number;
  name: string;
  /** 0 is the system. */
  followers: readonly number[];
  confirmers: readonly number[];
  type: string;
  completionTime: number;
  detail: string;
};

/** What a customer has declared to want of a project. */
export type Intention = {project: string; intentionNum: string; [field: string]: string | number};

export type Opportunity = {
  id: number;
  ownerId: number;
  createdAt: number;
  /** "1": entered by a salesperson, "2": recommended by the system. */
  source: string;
  /** The fields of the form's first section, and the budgets with competitors. */
  base: {
    name: string;
    stage: string;
    recordType?: string;
    opportunityType?: string;
    [field: string]: unknown;
  };
  budget: readonly BudgetRow[];
  marketing?: Readonly<Record<string, unknown>>;
  /** Numbers of the linked projects, in their order. */
  projects: readonly string[];
  intention?: Intention;
  schedules: readonly number[];
  tasks: readonly Task[];
  /** The messenger's. */
  group?: number;
};
