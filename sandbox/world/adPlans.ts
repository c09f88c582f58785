import {type Account, market} from './accounts';
import type {Spender} from './costs';

/** An ad plan. The plans of an account share its cost. */
export type AdPlan = Spender & {id: number; name: string; account: Account};

/** The plans of some accounts with their shares of today's and yesterday's cost. All other accounts have one plan. */
const shares: Readonly<
  Record<string, readonly (readonly [name: string, today: number, yesterday: number])[]>
> = {
  70003: [
    ['夏季新品', 0.4, 0.48],
    ['老客召回', 0.6, 0.52],
  ],
  70004: [
    ['试驾预约', 0, 0.5],
    ['新车上市', 1, 0.5],
  ],
};

export const adPlans: readonly AdPlan[] = market.flatMap(account => {
  const plans = shares[account.id] ?? [[`${account.name}常规投放`, 1, 1] as const];
  return plans.map(([name, today, yesterday], at) => ({
    id: 9_000_000 + 1000 * (Number(account.id) % 10) + at + 1,
    name,
    account,
    today: account.today * today,
    yesterday: account.yesterday * yesterday,
  }));
});

export const plansOf = (account: Account) => adPlans.filter(plan => plan.account === account);
