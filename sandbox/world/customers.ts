/*
 * Keeps the customers of the sandbox CRM. Compact seeds state what differs, `seed` completes them
 * with defaults, and the one list kept in the world then serves the lookups by id, owner, team and
 * company. `addCustomer` appends to that same list, so the lookups find new customers at once.
 * Creation times are counted back from the world's current day.
 */
import type {World} from '.';
import {accounts} from './accounts';
import {type Company, findCompany, number} from './companies';
import {addDays, dayOf, timeAt} from './dates';
import {industries} from './industries';
import {findPerson, peopleSeenBy, type Person} from './people';

export type Customer = {
  id: number;
  name: string;
  company?: Company;
  /** The salesperson of the customer, who may have left the company. */
  ownerId?: number;
  kind: 'direct' | 'virtual' | 'agent' | 'other';
  status: '审批通过' | '审批中' | '未提交审批' | '已作废';
  tag: '存量客户' | '新客' | '无投放客户' | '失效客户';
  type: '品牌直客' | '效果直客' | '代理商';
  /** Whether the customer has an account that may advertise, even without any costs. */
  isBound: boolean;
  /** In milliseconds. */
  createdAt: number;
};

/**
 * `company` is an id here; `seed` replaces it with the company itself.
 */
type Seed = Partial<Omit<Customer, 'company'>> & {
  id: number;
  name: string;
  company?: number;
  /** The number of days since the customer was reported, at nine o'clock. */
  age: number;
};

/**
 * The order matters, because the 美妆客户 take their status by their number modulo 4: 04 is 已作废, 05
 * 审批通过, 06 审批中 and 07 未提交审批.
 */
const statuses = ['已作废', '审批通过', '审批中', '未提交审批'] as const;

const numbered = (count: number, create: (at: number) => Seed) =>
  Array.from({length: count}, (_, at) => create(at));

/** More customers of a company, without an account. */
const more = (first: number, count: number, company: number, seed: Partial<Seed> = {}) =>
  numbered(count, at => ({
    id: first + at,
    name: `${findCompany(company)?.name}${seed.kind === 'virtual' ? '虚拟客户' : '分部'}${number(at + 1, 2)}`,
    company,
    age: 120 + (at % 900),
    ...seed,
  }));

/**
 * New seeds must stay clear of the ids 61001 to 62000, which `addCustomer` hands out. Of the
 * eleven further customers of company 5003 only the first four get an override; for the others the
 * index finds nothing, and spreading that adds nothing.
 */
const seeds: readonly Seed[] = [
  {id: 60001, name: '晨光美妆', company: 5001, ownerId: 1000011, type: '品牌直客', age: 800},
  ...numbered(44, at => ({
    id: 60002 + at,
    name: `美妆客户${number(at + 2, 2)}`,
    ownerId: 1000011,
    status: statuses[(at + 2) % 4],
    age: at + 1,
  })),
  {id: 60101, name: '晨光日化', company: 5002, ownerId: 1000012, tag: '新客', type: '品牌直客', age: 60},
  {id: 60102, name: '味来食品', company: 5003, ownerId: 1000013, age: 90},
  {id: 60103, name: '远山汽车', company: 5004, ownerId: 1000014, type: '品牌直客', age: 200},
  {id: 60104, name: '小店通', company: 5005, ownerId: 1000015, age: 300},
  {id: 60105, name: '星火服务', company: 5006, ownerId: 1000016, age: 400},
  {id: 60106, name: findCompany(5007)?.name ?? '', company: 5007, ownerId: 1000015, tag: '新客', age: 30},
  ...more(60201, 2, 5001),
  ...more(60203, 2, 5001, {kind: 'other'}),
  ...more(60205, 11, 5002),
  ...more(62001, 1000, 5002, {kind: 'virtual'}),
  ...more(60216, 11, 5003).map((seed, at) => ({
    ...seed,
    ...[{ownerId: 1000001}, {ownerId: 1000012}, {ownerId: 1000019}, {age: 0, status: '审批中' as const}][at],
  })),
  {id: 60401, name: '星河代理', kind: 'agent', age: 150},
  {id: 60402, name: '味来代理', company: 5003, kind: 'agent', age: 160},
  {id: 60403, name: '云帆代理', kind: 'agent', age: 170},
  ...numbered(41, at => ({
    id: 60501 + at,
    name: `汽车商行${number(at + 1, 2)}`,
    ownerId: 1000014,
    age: 210 + at,
  })),
  ...numbered(65, at => ({
    id: 4_080_101 + at,
    name: findCompany(5101 + at)?.name ?? '',
    company: 5101 + at,
    ownerId: 1000023,
    age: 500 + at,
  })),
];

/**
 * Computed once when the module loads, not for each world.
 */
const withAccount = new Set(accounts.map(({customer}) => customer.id));

/**
 * 已作废 wins over an account. A tag stated in a seed, such as 新客, still replaces the result.
 */
const tagOf = (id: number, status: Customer['status']): Customer['tag'] => {
  if (status === '已作废') return '失效客户';
  return withAccount.has(id) ? '存量客户' : '无投放客户';
};

/**
 * The stated fields come after the defaults and replace them. `isBound` follows from the status,
 * so a customer without an account is bound too unless it is 已作废.
 */
const seed = (world: World): Customer[] =>
  seeds.map(({company, age, kind = 'direct', status = '审批通过', ...fields}): Customer => ({
    kind,
    status,
    tag: tagOf(fields.id, status),
    type: kind === 'agent' ? '代理商' : '效果直客',
    isBound: status !== '已作废',
    createdAt: timeAt(addDays(dayOf(world.now()), -age), 9),
    ...fields,
    company: findCompany(company),
  }));

/** The customers of the CRM, with all changes since the start. */
export const customersIn = (world: World) => world.keep('customers', () => seed(world));

export const findCustomer = (world: World, id: unknown) =>
  customersIn(world).find(customer => String(customer.id) === String(id));

export const customersOf = (world: World, owner: number) =>
  customersIn(world).filter(({ownerId}) => ownerId === owner);

/** The customers of a salesperson, or of all salespeople below a leader; the newest first. */
export function customersSeenBy(world: World, person: Person) {
  const owners = new Set(peopleSeenBy(person).map(({id}) => id));
  // Customers without an owner are in nobody's view. `toSorted` makes a copy, so the kept list
  // stays in the order of entry.
  return customersIn(world)
    .filter(({ownerId}) => ownerId && owners.has(ownerId))
    .toSorted((one, other) => other.createdAt - one.createdAt);
}

/**
 * Without `kind`, customers of all kinds count. An undefined company becomes NaN and matches
 * nothing, not even customers that have no company.
 */
export const customersOfCompany = (world: World, company: unknown, kind?: Customer['kind']) =>
  customersIn(world).filter(
    customer => customer.company?.id === Number(company) && (!kind || customer.kind === kind),
  );

const FIRST_NEW = 61001;

export function addCustomer(world: World, fields: Pick<Customer, 'name'> & Partial<Customer>): Customer {
  const all = customersIn(world);
  // The upper bound is needed because seeded ids continue at 62001 and would otherwise count as
  // new. It leaves room for 1000 additions.
  const newest = all.filter(({id}) => id >= FIRST_NEW && id < 62001).length;
  // The id is set after `fields`, so a caller can replace any default but not the id.
  const customer: Customer = {
    kind: 'direct',
    status: '审批中',
    tag: '无投放客户',
    type: '效果直客',
    isBound: false,
    createdAt: world.now(),
    ...fields,
    id: FIRST_NEW + newest,
  };
  all.push(customer);
  return customer;
}

/** The customers that a person follows, by id, with the times from which on. */
export function followedBy(world: World, person: Person): Map<number, number> {
  const all = world.keep('followed customers', () => new Map<number, Map<number, number>>());
  // This person starts with three customers: 60001 followed since yesterday at ten, 60002 since a
  // day earlier and 60004 since three days ago.
  const first = person.id === 1000001 ? [60001, 60002, 60004] : [];
  const own =
    all.get(person.id) ??
    new Map(first.map((id, at) => [id, timeAt(addDays(dayOf(world.now()), -at - 1), 10)]));
  // Stored on the first read already, so that changes a caller makes to the returned map last.
  all.set(person.id, own);
  return own;
}

/** The industry of the customer's company. Without a company the name tells it, as in 美妆客户02. */
export const industryOf = ({company, name}: Customer) =>
  company?.industry ?? industries.find(one => name.startsWith(one.name));

export const ownerOf = ({ownerId}: Customer) => findPerson(ownerId);
