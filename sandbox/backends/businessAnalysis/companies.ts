/*
 * Two routes answer with companies or business groups, ordered by what they have cost today. Both
 * go through one ranking, which takes the active accounts of the scope, gathers them by company or
 * group and sorts the totals; the search then cuts that ranking down by name, so its hits keep
 * their order.
 */
import type {bizAnalysisApi, CompanyItem} from '../../../apps/ostrel_biz_app/api/operations';
import type {AnswerTo, Backend} from '../../backend';
import {aboutScope} from '../../kinds/analysis';
import {accountsBy, isActive} from '../../world/accounts';
import {costsAt} from '../../world/costs';
import {accountsOf, type ScopeFields} from '../scope';

/**
 * These codes differ from the 4 and 5 with which the consumption list tells companies from groups.
 */
const GROUPS = 2;
const COMPANIES = 3;
const types = [GROUPS, COMPANIES];

/** Companies, or business groups, with the highest costs of today first. */
function rank(scope: ScopeFields, type: number, now: number) {
  const costs = costsAt(now);
  const active = accountsOf(scope).filter(isActive);
  return accountsBy(type === GROUPS ? 'group' : 'company', active)
    .map(({id, name, accounts}): CompanyItem => {
      const {cost, ratio} = costs.soFar(accounts);
      // Groups get no id, and a company's is turned into a number for the answer.
      return {id: type === GROUPS ? undefined : Number(id), name, cost, cost_ratio: ratio};
    })
    .toSorted((one, other) => other.cost - one.cost);
}

export const companies: Backend['routes'] = {
  'POST /company/rank': aboutScope(
    {type: types},
    (scope, {body, world}): AnswerTo<typeof bizAnalysisApi.getCompanyRank> => ({
      items: rank(scope, body.type, world.now()),
    }),
  ),
  'POST /company/search': aboutScope(
    {type: types, keyword: 'any'},
    (scope, {body, world}): AnswerTo<typeof bizAnalysisApi.searchCompany> => ({
      items: rank(scope, body.type, world.now()).filter(({name}) => name.includes(body.keyword)),
    }),
  ),
};
