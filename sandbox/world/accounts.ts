import {isAmong} from '../cut';
import {type Agent, agentOfCustomer} from './agents';
import {channelCompanies, type Company, findCompany, number} from './companies';
import type {Spender} from './costs';
import {childrenOf, departmentChain, findDepartment} from './departments';
import {findPerson, people} from './people';

/** An advertiser account. All figures of the sandbox are sums over accounts. */
export type Account = Spender & {
  /** Ids of the channel's accounts are texts: they have more digits than a number keeps. */
  id: number | string;
  name: string;
  customer: {id: number; name: string};
  company?: Company;
  ownerId: number;
  product: '竞价' | '品牌';
  agent?: Agent;
};

const TRAFFIC = 205091;

type Row = readonly [
  id: number,
  customer: number,
  company: number,
  owner: number,
  product: Account['product'],
  yesterday: number,
  today: number,
];

const rows: readonly Row[] = [
  [70001, 60001, 5001, 1000011, '竞价', 2_000_000, 2_400_000],
  [70002, 60101, 5002, 1000012, '品牌', 500_000, 647_000],
  [70003, 60102, 5003, 1000013, '竞价', 1_250_000, 1_000_000],
  [70004, 60103, 5004, 1000014, '品牌', 800_000, 200_000],
  [70005, 60104, 5005, 1000015, '竞价', 240_000, 300_000],
  [70006, 60105, 5006, 1000016, '竞价', 800_000, 800_000],
  // An account that begins to spend today and doubles its department's cost.
  [70007, 60106, 5007, 1000015, '竞价', 0, 180_000],
  ...Array.from({length: 65}, (_, at): Row => {
    const k = at + 1;
    return [70600 + k, 4_080_100 + k, 5100 + k, 1000023, '竞价', 10_000 * k, 10_000 * k];
  }),
];

const spending = rows.map(([id, customer, companyId, ownerId, product, yesterday, today]): Account => {
  const company = findCompany(companyId) as Company;
  const {name} = company;
  return {id, name, customer: {id: customer, name}, company, ownerId, product, yesterday, today};
});

/** The accounts with which shares and averages are compared: the whole company, or the market. */
export const market = spending.slice(0, 6);

const idle = (
  id: number,
  name: string,
  customer: Account['customer'],
  ownerId: number,
  company?: Company,
): Account => ({
  id,
  name,
  customer,
  ownerId,
  product: '竞价',
  yesterday: 0,
  today: 0,
  ...(company && {company}),
});

const idleAccounts = [
  ...Array.from({length: 27}, (_, at) =>
    idle(
      70101 + at,
      `晨光美妆${number(at + 2, 2)}`,
      {id: 60001, name: '晨光美妆'},
      1000011,
      findCompany(5001),
    ),
  ),
  ...Array.from({length: 41}, (_, at) => {
    const name = `汽车商行${number(at + 1, 2)}`;
    return idle(70501 + at, name, {id: 60501 + at, name}, 1000014);
  }),
];

const chains = new Map(people.map(({id, department}) => [id, departmentChain(department)]));
const departmentsOf = (ownerId: number) => chains.get(ownerId) ?? [];

const channelAccounts = channelCompanies.map((company, at): Account => {
  const n = at + 1;
  const agent = agentOfCustomer(n) as Agent;
  const yesterday = 1000 * n;
  return {
    id: `1770000000000000${number(n, 3)}`,
    name: `${company.name}-主账户`,
    customer: company,
    company,
    ownerId: agent.ownerId,
    product: '竞价',
    agent,
    yesterday,
    today: yesterday * 1.2,
    dayBefore: yesterday * (departmentsOf(agent.ownerId).includes(TRAFFIC) ? 1.25 : 0.8),
  };
});

export const accounts: readonly Account[] = [...spending, ...idleAccounts, ...channelAccounts];

/** The ways to choose and to group accounts, each with the id and name of the group. */
const dimensions = {
  account: ({id, name}) => ({id, name}),
  customer: ({customer}) => customer,
  company: ({company}) => company,
  group: ({company}) => company?.group && {id: company.group, name: company.group},
  owner: ({ownerId}) => findPerson(ownerId),
  product: ({product}) => ({id: product, name: product}),
  agent: ({agent}) => agent,
  agentGroup: ({agent}) => agent?.group && {id: agent.group, name: agent.group},
  industry: ({company}) => company && {id: company.industry.code, name: company.industry.name},
  secondIndustry: ({company}) => {
    const second = company?.industry.children.find(({code}) => code === company.secondIndustry);
    return second && {id: second.code, name: second.name};
  },
} satisfies Record<
  string,
  (account: Account) => {id: number | string; name: string} | undefined | '' | false
>;

export type Dimension = keyof typeof dimensions;

const partOf = (account: Account, dimension: Dimension) => dimensions[dimension](account) || undefined;

type Wanted = number | string | readonly (number | string)[] | undefined;

/** The accounts to choose. A missing field doesn't restrict them; a department includes all below it. */
export type Scope = Partial<Record<Dimension | 'department', Wanted>>;

/** `accountsIn({department: 120311, product: '竞价'})`. Ids may be numbers or texts, as callers send them. */
export const accountsIn = ({department, ...scope}: Scope): readonly Account[] =>
  accounts.filter(
    account =>
      isAmong(department, ...departmentsOf(account.ownerId)) &&
      Object.entries(scope).every(([dimension, wanted]) =>
        isAmong(wanted, partOf(account, dimension as Dimension)?.id),
      ),
  );

/** Accounts without costs today and yesterday are in no ranking, company selector or list of costs. */
export const isActive = ({today, yesterday}: Spender) => today > 0 || yesterday > 0;

export type AccountSet = {id: number | string; name: string; accounts: readonly Account[]};

/** The accounts grouped by customer, company … */
export function accountsBy(dimension: Dimension, among: readonly Account[]): AccountSet[] {
  const sets = new Map<number | string, AccountSet & {accounts: Account[]}>();
  for (const account of among) {
    const part = partOf(account, dimension);
    if (!part) continue;
    const set = sets.get(part.id) ?? {id: part.id, name: part.name, accounts: []};
    set.accounts.push(account);
    sets.set(part.id, set);
  }
  return [...sets.values()];
}

/** The accounts grouped by the departments just below this one; a department without any is its own group. */
export function accountsByDepartment(above: number): AccountSet[] {
  const children = childrenOf(above);
  const listed = children.length > 0 ? children : [findDepartment(above)].filter(one => one !== undefined);
  return listed.map(({id, name}) => ({id, name, accounts: accountsIn({department: id})}));
}
