import type {BudgetRow} from '../../../apps/opportunity_app/budget/model';
import type {
  CompetitiveMediaInfo,
  MarketingRecord,
  MerchantProject,
  OpportunityBaseInfo,
} from '../../../apps/opportunity_app/opportunity/model';

export type Task = {
  id: number;
  name: string;
  /** The ids of people; 0 is the system. */
  followers: readonly number[];
  confirmers: readonly number[];
  type: string;
  completionTime: number;
  detail: string;
};

/** A customer's intention to sponsor a project. */
export type Intention = {project: string} & Omit<MerchantProject, `merchantProject${string}`>;

export type Opportunity = {
  id: number;
  ownerId: number;
  createdAt: number;
  /** "1": entered by a salesperson, "2": recommended by the system. */
  source: string;
  /** The fields of the form's first section, with the budgets for competitors. */
  base: OpportunityBaseInfo & CompetitiveMediaInfo & {name: string; stage: string};
  budget: readonly BudgetRow[];
  marketing?: MarketingRecord;
  /** Numbers of the linked projects, in their order. */
  projects: readonly string[];
  intention?: Intention;
  schedules: readonly number[];
  tasks: readonly Task[];
  /** The id of the bound group in the messenger. */
  group?: number;
  /** Since it was made. Other phones may still show it as it was. */
  isChanged?: true;
  isRemoved?: true;
};
