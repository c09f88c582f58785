import {type Backend, strict} from '../../backend';
import {accountsBy, isActive} from '../../world/accounts';
import {costsAt} from '../../world/costs';
import {accountsOf, readingScope, type ScopeFields} from '../scope';

const GROUPS = 2;
const COMPANIES = 3;
const scopeFields = {dept_id: 'any', sales_id: 'any', type: [GROUPS, COMPANIES]} as const;

/** Companies, or business groups, with the highest costs of today first. */
function rank(scope: ScopeFields, type: number, now: number) {
  const costs = costsAt(now);
  const active = accountsOf(scope).filter(isActive);
  return accountsBy(type === GROUPS ? 'group' : 'company', active)
    .map(({id, name, accounts}) => {
      const {cost, ratio} = costs.soFar(accounts);
      return {...(type !== GROUPS && {id}), name, cost, cost_ratio: ratio};
    })
    .toSorted((one, other) => other.cost - one.cost);
}

export const companies: Backend['routes'] = {
  'POST /company/rank': strict(
    scopeFields,
    readingScope((scope, {body, world}) => ({
      items: rank(scope, body.type, world.now()),
    })),
  ),
  'POST /company/search': strict(
    {...scopeFields, keyword: 'any'},
    readingScope((scope, {body, world}) => ({
      items: rank(scope, body.type, world.now()).filter(({name}) => name.includes(body.keyword)),
    })),
  ),
};
