import {budgetApis, everyRow, opportunityApis} from '../api';
import type {Id} from './model';

/** All that is stored of an opportunity. */
export async function loadOpportunity(opportunityPk: Id, signal?: AbortSignal) {
  const how = {signal};
  const filter = {searchSource: 'oppInner', oppId: opportunityPk} as const;
  const [detail, budgetList, marketInfo, merchantList] = await Promise.all([
    opportunityApis.getOpportunityDetail({opportunityPk}, how),
    budgetApis.getBudgetListByOpportunityId({opportunityPk}, how),
    opportunityApis.getMarketByOpportunityId({zorncrmOpportunityPk: opportunityPk}, how),
    everyRow(async page => opportunityApis.getMerchantList({filter, ...page}, how)),
  ]);
  return {detail, budgetList, marketInfo, merchantList};
}
