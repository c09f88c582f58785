import type {Id} from '@library/core/id';

/** The fields of an opportunity that lists show. */
export type OpportunityRow = {
  readonly opportunityPk: Id;
  readonly opportunityName: string;
  readonly source?: string;
  readonly customerName?: string;
  readonly stageType?: string;
  readonly stage?: string;
  /** In yuan. */
  readonly budget?: number | string;
  readonly budgetStartTime?: number | string;
  readonly budgetEndTime?: number | string;
};

/** Entered by a salesperson, or recommended by the system. */
export const OPPORTUNITY_SOURCE = {MANUAL: '1', SYSTEM: '2'} as const;
