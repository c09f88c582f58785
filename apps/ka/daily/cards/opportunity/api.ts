import type {Id} from '@library/core/id';
import {planningGet, planningPost} from '../../../api/systems';

type One = {opportunityPk: Id};

export type OpportunityDetail = {
  readonly name?: string;
  readonly stage?: string;
  readonly stageType?: string;
};
export type OpportunityBudget = {
  readonly estimatedAmount: number;
  readonly startTime: number;
  readonly endTime: number;
};

/** Operations for the cards of daily reports. */
export const opportunityApi = {
  getOpportunityDetail: planningGet<One, OpportunityDetail>('/opportunity/detail'),
  getBudgetListByOpportunityId: planningGet<One, readonly OpportunityBudget[]>('/budget/list'),
  updateOpportunityStage: planningPost<One & {stage: string}>('/opportunity/set_stage'),
};
