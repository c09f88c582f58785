import type {RankingRow, tamskApi} from '../../../apps/ostrel_biz_app/api/operations';
import {type Answer, type AnswerTo, type Call, strict} from '../../backend';
import {cutPage} from '../../cut';
import {seenDepartment, seenPerson} from '../../kinds/business';
import * as values from '../../kinds/values';
import {
  type Account,
  type AccountSet,
  accountsBy,
  accountsByDepartment,
  isActive,
} from '../../world/accounts';
import {costsAt} from '../../world/costs';
import {findCustomer} from '../../world/customers';
import {findDepartment} from '../../world/departments';
import {departmentNameOf, findPerson} from '../../world/people';
import {accountsOf, readingScope, type ScopeFields} from '../scope';
import {isConsumerGoods, valueRanks} from '../valueRanks';

type Costs = ReturnType<typeof costsAt>;
type Fields = Omit<RankingRow, 'id'>;

function figuresOf(accounts: readonly Account[], costs: Costs): Fields {
  const {cost, before, diff, ratio} = costs.soFar(accounts);
  const ofProduct = (product: string) => costs.soFar(accounts.filter(one => one.product === product)).cost;
  return {
    sell_cost: cost,
    yesterday_cost: before,
    cost_diff: diff,
    cost_ratio: ratio,
    bid_cost: ofProduct('竞价'),
    brand_cost: ofProduct('品牌'),
  };
}

/** The departments just below the scope's; for a salesperson the own one. */
function departmentsOf(scope: ScopeFields): AccountSet[] {
  if (!scope.sales_id) return accountsByDepartment(Number(scope.dept_id));
  const own = findDepartment(findPerson(scope.sales_id)?.department);
  return own ? [{id: own.id, name: own.name, accounts: accountsOf(scope)}] : [];
}

function customerFields({name, accounts}: AccountSet, {world}: Call): Fields {
  const isNew = accounts.some(({customer}) => findCustomer(world, customer.id)?.tag === '新客');
  return {
    name,
    sales: accountsBy('owner', accounts).map(owner => ({name: owner.name})),
    sub_name: accounts[0]?.company?.group ?? '',
    customer_tag: isNew ? '新客' : undefined,
  };
}

const DEPARTMENTS = 1;
const SALES = 2;
const CUSTOMERS = 3;
const COMPANIES = 4;

/** The rows of each kind of ranking, with the fields that aren't figures. */
const kinds: Readonly<
  Record<
    number,
    {sets: (scope: ScopeFields) => AccountSet[]; fields: (set: AccountSet, call: Call) => Fields}
  >
> = {
  [DEPARTMENTS]: {sets: departmentsOf, fields: ({name}): Fields => ({department_name: name})},
  [SALES]: {
    sets: scope => accountsBy('owner', accountsOf(scope)),
    fields: ({id, name}): Fields => {
      const person = findPerson(id);
      return {sale_name: name, department_name: person && departmentNameOf(person)};
    },
  },
  [CUSTOMERS]: {sets: scope => accountsBy('customer', accountsOf(scope)), fields: customerFields},
  [COMPANIES]: {sets: scope => accountsBy('company', accountsOf(scope)), fields: customerFields},
};

const ASCENDING = 2;

function sortRows(
  rows: readonly RankingRow[],
  orders: readonly {key: keyof RankingRow; order: number}[] = [],
) {
  const [first] = orders;
  if (!first) return rows;
  const way = first.order === ASCENDING ? 1 : -1;
  const of = (row: RankingRow) => Number(row[first.key] ?? 0);
  return rows.toSorted((one, other) => way * (of(one) - of(other)));
}

const costList = readingScope((scope, call): AnswerTo<typeof tamskApi.getCostList> => {
  const {type, keyword = '', order_by, page, page_size} = call.body;
  const costs = costsAt(call.world.now());
  const ranks = type === COMPANIES ? valueRanks('company', scope, costs) : undefined;
  const kind = kinds[type];
  const rows = (kind?.sets(scope) ?? [])
    .map(set => ({...set, accounts: set.accounts.filter(isActive)}))
    .filter(({name, accounts}) => accounts.length > 0 && name.includes(keyword))
    .map((set): RankingRow => ({
      id: set.id,
      ...kind?.fields(set, call),
      ...figuresOf(set.accounts, costs),
      rank: ranks?.get(set.id),
    }));
  return {data: cutPage(sortRows(rows, order_by), page, page_size), total: rows.length};
});

/** The columns by which a ranking can be sorted. */
const figures: readonly (keyof RankingRow)[] = [
  'sell_cost',
  'yesterday_cost',
  'cost_diff',
  'cost_ratio',
  'bid_cost',
  'brand_cost',
  'rank',
];

/** Rankings by today's costs, and the kind of the scope. */
export const ranking: Readonly<Record<string, Answer>> = {
  '/analysis/cost/list/': strict(
    {
      dept_id: seenDepartment,
      sales_id: seenPerson,
      type: Object.keys(kinds),
      order_by: values.record({key: figures, order: [1, ASCENDING]}),
      page: values.page,
      page_size: values.page,
      keyword: 'any',
    },
    costList,
  ),
  '/analysis/cost/auth/': strict(
    {dept_id: seenDepartment, sales_id: seenPerson},
    readingScope((scope): AnswerTo<typeof tamskApi.auth> => ({
      consumer_goods_dept: isConsumerGoods(scope),
    })),
  ),
};
