import type {Id} from '@library/core/id';
import type {BudgetRow, BudgetType} from '../budget/model';
import {listCall} from './answers';
import {planning} from './backends';

const get = {method: 'GET'} as const;

export const budgetApis = {
  /** In how many ways a budget of a mode may be spread, in their order. */
  getBudgetSplitType: listCall<{opportunityType: string}, BudgetType>(
    planning.operation('/budget/budgetSplitType', get),
  ),
  /** With amounts in yuan. */
  getBudgetListByOpportunityId: listCall<{opportunityPk: Id}, BudgetRow>(
    planning.operation('/budget/list', get),
  ),
};
