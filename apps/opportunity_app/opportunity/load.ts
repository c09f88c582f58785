import type {Id} from '@library/core/id';
import {budgetApis, everyRow, opportunityApis} from '../api';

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
