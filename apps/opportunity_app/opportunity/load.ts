import type {Id} from '@library/core/id';
import {BackendFailure} from '@library/shared/http';
import {budgetApis, everyRow, opportunityApis} from '../api';
import {getFormValue} from './formValue';
import type {OpportunityFormValue} from './model';

type How = {signal?: AbortSignal | undefined};

/** The merchant projects that are linked to an opportunity. */
export const loadProjects = (oppId: Id, how?: How) =>
  everyRow(async page =>
    opportunityApis.getMerchantList({filter: {searchSource: 'oppInner', oppId}, ...page}, how),
  );

/** All stored data of an opportunity. */
export async function loadOpportunity(opportunityPk: Id, signal?: AbortSignal) {
  const how = {signal};
  const [detail, budgetList, marketInfo, merchantList] = await Promise.all([
    opportunityApis.getOpportunityDetail({opportunityPk}, how),
    budgetApis.getBudgetListByOpportunityId({opportunityPk}, how),
    opportunityApis.getMarketByOpportunityId({zorncrmOpportunityPk: opportunityPk}, how),
    loadProjects(opportunityPk, how),
  ]);
  return {detail, budgetList, marketInfo, merchantList};
}

/** The form for a stored opportunity, as it is by now. */
export async function loadForm(
  id: Id,
  recordType: string | undefined,
  signal?: AbortSignal,
): Promise<OpportunityFormValue> {
  const {detail, budgetList, marketInfo, merchantList} = await loadOpportunity(id, signal);
  if (!detail) throw new BackendFailure('refused', '商机不存在');
  return getFormValue(detail, budgetList, marketInfo, {items: merchantList}, recordType, id);
}
