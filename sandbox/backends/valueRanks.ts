import {accountsBy, accountsIn, isActive} from '../world/accounts';
import type {costsAt} from '../world/costs';
import {CONSUMER_GOODS, departmentChain} from '../world/departments';
import {findPerson} from '../world/people';
import type {ScopeFields} from './scope';

const chainOf = ({dept_id, sales_id}: ScopeFields) =>
  departmentChain(sales_id ? findPerson(sales_id)?.department : Number(dept_id));

export const isConsumerGoods = (scope: ScopeFields) => chainOf(scope).includes(CONSUMER_GOODS);

/** The ranks by growth among all companies or groups of the same business, such as 中国销售. */
export function valueRanks(
  of: 'company' | 'group',
  scope: ScopeFields,
  costs: ReturnType<typeof costsAt>,
): ReadonlyMap<number | string, number> {
  const active = accountsIn({department: chainOf(scope).at(-2)}).filter(isActive);
  const sorted = accountsBy(of, active)
    .map(({id, accounts}) => ({id, ratio: costs.soFar(accounts).ratio}))
    .toSorted((one, other) => other.ratio - one.ratio);
  return new Map(sorted.map(({id}, at) => [id, at + 1]));
}
