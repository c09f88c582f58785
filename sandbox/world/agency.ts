import type {World} from '.';
import {accountsIn, type Account, isActive} from './accounts';
import {type Company, number} from './companies';
import {balanceOf} from './businessLines';
import type {Spender} from './costs';

/** An account that an agency looks after. `n` is the number of its customer. */
export type AgencyAccount = {
  id: string;
  name: string;
  n: number;
  company: Company;
  /** 0 is an ordinary advertiser, 12 one of the shop platform. */
  source: 0 | 12;
  spender: Spender;
  balance: number;
};

export type Plan = {
  id: string;
  name: string;
  account: AgencyAccount;
  spender: Spender;
  /** 0 runs, 1 is paused, 2 is frozen. */
  optStatus: 0 | 1 | 2;
  landingType: string;
  pricing: string;
  budget: number;
  bid: number;
  /** The number of days since the plan began. */
  age: number;
  /** The reason why the plan can't be started. */
  obstacle?: string;
};

const FIRST_CUSTOMER = 5300;
const nothing: Spender = {today: 0, yesterday: 0};

function withSpareAccount(main: Account): AgencyAccount[] {
  const {id, name, company} = main;
  if (!company) return [];
  const n = company.id - FIRST_CUSTOMER;
  const account: AgencyAccount = {
    id: String(id),
    name,
    n,
    company,
    source: n % 12 === 0 ? 12 : 0,
    spender: main,
    balance: balanceOf(main).all,
  };
  const spare = {id: String(4_260_000 + n), name: `${company.name}-备用账户`, spender: nothing, balance: 0};
  return n % 10 === 0 ? [account, {...account, ...spare}] : [account];
}

/** All accounts of an agency's customers, with those that have no costs. */
export const agencyAccounts = (agent: number | undefined): readonly AgencyAccount[] =>
  agent ? accountsIn({agent}).flatMap(withSpareAccount) : [];

const share = ({today, yesterday, dayBefore}: Spender, part: number): Spender => ({
  today: today * part,
  yesterday: yesterday * part,
  ...(dayBefore !== undefined && {dayBefore: dayBefore * part}),
});

const FROZEN = 119;
const REFUSED = 118;

function plansOf(account: AgencyAccount): Plan[] {
  const {n, spender, company} = account;
  if (!isActive(spender)) return [];
  const id = (kind: 1 | 2) => `4261000000${number(n, 5)}${kind}`;
  return [
    {
      id: id(1),
      name: `${company.name}-拉新`,
      account,
      spender: share(spender, 0.6),
      optStatus: n === FROZEN ? 2 : 0,
      landingType: 'LINK',
      pricing: 'oCPC',
      budget: 112_000 - n * 100,
      bid: 80 + (n % 40),
      age: 30,
    },
    {
      id: id(2),
      name: `${company.name}-曝光`,
      account,
      spender: share(spender, 0.4),
      optStatus: 1,
      landingType: 'APP',
      pricing: 'CPM',
      budget: 72_000 - n * 100,
      bid: 50 + (n % 40),
      age: 20,
      ...(n === REFUSED && {obstacle: '计划审核不通过'}),
    },
  ];
}

/** The plans of an agency. A change is seen by everybody who works for it. */
export const agencyPlans = (world: World, agent: number | undefined): readonly Plan[] =>
  world.keep(`plans of agency ${agent}`, () => agencyAccounts(agent).flatMap(plansOf));

/** The ids of the companies and accounts that a person follows. */
export const followedIn = (world: World, person: number) =>
  world.keep(`followed by ${person} of an agency`, () => new Set<string>());
