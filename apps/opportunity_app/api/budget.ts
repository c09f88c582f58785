import type {Id} from '@library/core/id';
import {type BudgetAdType, type BudgetRow, type BudgetType, BudgetTypeEnum} from '../budget/model';
import {isRecord} from '@library/core/isRecord';
import type {CallOptions} from '@library/shared/http';
import {listCall} from './answers';
import {planning} from './backends';

const get = {method: 'GET'} as const;

const splitTypes = listCall<{opportunityType: string}, unknown>(
  planning.operation('/budget/budgetSplitType', get),
);
const rows = listCall<{opportunityPk: Id}, BudgetRow>(planning.operation('/budget/list', get));

const known: readonly BudgetType[] = Object.values(BudgetTypeEnum).filter(code => code !== '');

/** The code as a text; empty if none was ever chosen. */
const codeOf = <Code extends string>(code: Code | null | undefined) => String(code ?? '') as Code;

export const budgetApis = {
  /** The splits that a mode offers for budgets, in their order. */
  getBudgetSplitType: async (fields: {opportunityType: string}): Promise<readonly BudgetType[]> =>
    (await splitTypes(fields)).flatMap(code => known.find(one => one === String(code)) ?? []),
  /** The amounts are in yuan. */
  getBudgetListByOpportunityId: async (
    fields: {opportunityPk: Id},
    options?: CallOptions,
  ): Promise<readonly BudgetRow[]> =>
    (await rows(fields, options)).filter(isRecord).map(row => ({
      ...row,
      budgetType: codeOf<BudgetType>(row.budgetType),
      budgetAdType: codeOf<BudgetAdType>(row.budgetAdType),
    })),
};
