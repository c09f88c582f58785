/*
 * Declares the back end operations that opportunity cards use: two reads, for the details and the
 * budgets, and one update of the stage.
 */
import type {Id} from '@library/core/id';
import {GET, planning} from '../../../api/systems';

type One = {opportunityPk: Id};

export type OpportunityDetail = {
  readonly name?: string;
  readonly stage?: string;
  readonly stageType?: string;
};
/**
 * One budget cycle. `loadOpportunity` adds up the amounts and counts only times above 0.
 */
export type OpportunityBudget = {
  readonly estimatedAmount: number;
  readonly startTime: number;
  readonly endTime: number;
};

/** Operations for the cards of daily reports. */
export const opportunityApi = {
  getOpportunityDetail: planning.operation<One, OpportunityDetail>('/opportunity/detail', GET),
  getBudgetListByOpportunityId: planning.operation<One, readonly OpportunityBudget[]>('/budget/list', GET),
  updateOpportunityStage: planning.operation<One & {stage: string}>('/opportunity/set_stage'),
};
