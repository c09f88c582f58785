import {departmentChain} from './departments';
import {type Person, people} from './people';

/** A customer's account: what it spends in a day, in yuan. */
type Account = {
  id: number;
  company: {id: number; name: string; group?: string};
  salesId: number;
  product: '竞价' | '品牌';
  today: number;
  yesterday: number;
};

const 晨光 = '晨光集团';
export const accounts: readonly Account[] = [
  {
    id: 70001,
    company: {id: 5001, name: '晨光美妆', group: 晨光},
    salesId: 1000011,
    product: '竞价',
    today: 2_400_000,
    yesterday: 2_000_000,
  },
  {
    id: 70002,
    company: {id: 5002, name: '晨光日化', group: 晨光},
    salesId: 1000012,
    product: '品牌',
    today: 647_000,
    yesterday: 500_000,
  },
  {
    id: 70003,
    company: {id: 5003, name: '味来食品', group: '味来集团'},
    salesId: 1000013,
    product: '竞价',
    today: 1_000_000,
    yesterday: 1_250_000,
  },
  {
    id: 70004,
    company: {id: 5004, name: '远山汽车', group: '远山集团'},
    salesId: 1000014,
    product: '品牌',
    today: 200_000,
    yesterday: 800_000,
  },
  {
    id: 70005,
    company: {id: 5005, name: '小店通'},
    salesId: 1000015,
    product: '竞价',
    today: 300_000,
    yesterday: 240_000,
  },
  {
    id: 70006,
    company: {id: 5006, name: '星火服务'},
    salesId: 1000016,
    product: '竞价',
    today: 800_000,
    yesterday: 800_000,
  },
];

/** How a day's consumption spreads over its hours, in thousandths. */
const weights = [
  10, 6, 4, 3, 3, 4, 10, 20, 35, 60, 70, 75, 70, 65, 65, 55, 55, 55, 55, 60, 70, 70, 50, 30,
] as const;

export type Day = 'today' | 'yesterday';
export const costOf = (account: Account, day: Day, hour: number) =>
  (account[day] * (weights[hour] ?? 0)) / 1000;

/** The hours that are over, in the company's time. */
export const finishedHours = (now: number) => new Date(now + 8 * 3_600_000).getUTCHours();

export const costIn = (list: readonly Account[], day: Day, hour: number) =>
  list.reduce((sum, account) => sum + costOf(account, day, hour), 0);

export const costUntil = (list: readonly Account[], day: Day, hours: number) =>
  weights.slice(0, hours).reduce((sum, _weight, hour) => sum + costIn(list, day, hour), 0);

const personOf = (id: number) => people.find(person => person.id === id);

export type ScopeFields = {
  dept_id?: number | string;
  sales_id?: number | string;
  company_id?: number | string;
  group_name?: string;
};

export const accountsOf = ({dept_id, sales_id, company_id, group_name}: ScopeFields) =>
  accounts.filter(
    ({salesId, company}) =>
      (!dept_id || departmentChain(personOf(salesId)?.department).includes(Number(dept_id))) &&
      (!sales_id || salesId === Number(sales_id)) &&
      (!company_id || company.id === Number(company_id)) &&
      (!group_name || company.group === group_name),
  );

/** Leaders see their departments and all below, everybody else himself. */
export const rootsOf = ({sees, isLeader, department}: Person): readonly number[] =>
  sees ?? (isLeader && department ? [department] : []);

export function mayView(person: Person, {dept_id, sales_id}: ScopeFields): boolean {
  const roots = rootsOf(person);
  const isBelow = (department: number | undefined) =>
    departmentChain(department).some(id => roots.includes(id));
  if (dept_id) return isBelow(Number(dept_id)) || Number(dept_id) === person.department;
  return !sales_id || Number(sales_id) === person.id || isBelow(personOf(Number(sales_id))?.department);
}
