import {type Call, Mistake} from '../../backend';
import {type Account, accountsBy, accountsByDepartment, type AccountSet} from '../../world/accounts';
import {rootsOf} from '../../world/people';

/** The accounts by department; in the scope of a salesperson, by owner. */
export function departmentsFor({query, person}: Call, accounts: readonly Account[]): readonly AccountSet[] {
  const department = query['deptId'] ?? rootsOf(person)[0];
  if (query['chooseSalesId'] || !department) return accountsBy('owner', accounts);
  const wanted = new Set(accounts);
  return accountsByDepartment(Number(department)).map(set => ({
    ...set,
    accounts: set.accounts.filter(account => wanted.has(account)),
  }));
}

const dimensions: Readonly<
  Record<string, (call: Call, accounts: readonly Account[]) => readonly AccountSet[]>
> = {
  2: departmentsFor,
  3: (_call, accounts) => accountsBy('customer', accounts),
  4: (_call, accounts) => accountsBy('owner', accounts),
  5: (_call, accounts) => accountsBy('agentGroup', accounts),
  6: (_call, accounts) => accountsBy('agent', accounts),
};

/** The accounts by the dimension that the caller names: department, customer, agent … */
export function splitByDimension(call: Call, accounts: readonly Account[]): readonly AccountSet[] {
  const split = dimensions[call.query['dimension'] ?? ''];
  if (!split) throw new Mistake('Missing field dimension');
  return split(call, accounts);
}

/** The same dimensions under the names that some callers use. */
export const rowDimensions: Readonly<Record<string, 'agent' | 'customer'>> = {
  AGENT: 'agent',
  CUSTOMER: 'customer',
};
