/*
 * Serves the lists of customers with today's costs, along with the choices for their filters:
 * industries, salespeople and business lines. For a list, the accounts of the scope are filtered
 * first, then gathered into companies or groups, and only then searched by keyword, turned into
 * rows, sorted and cut into a page. Filters therefore decide which accounts count towards a row,
 * not just which rows appear.
 */
import type {
  consumeApi,
  ConsumeCompanyRow,
  ConsumeSale,
  IndustryItem,
  SaleListItem,
} from '../../../apps/ka/components/consume/api';
import {type AnswerTo, type Backend, type Call, strict} from '../../backend';
import {cutPage, isAmong} from '../../cut';
import {aboutScope, industryStep} from '../../kinds/analysis';
import {companyGroup, seenPerson} from '../../kinds/business';
import {page, record} from '../../kinds/values';
import {type Account, accountsBy, accountsIn, type AccountSet, isActive} from '../../world/accounts';
import {balanceOf} from '../../world/businessLines';
import type {Company} from '../../world/companies';
import {costsAt} from '../../world/costs';
import {fullNameOf} from '../../world/departments';
import {industries} from '../../world/industries';
import {peopleSeenBy} from '../../world/people';
import {accountsOf, type ScopeFields} from '../scope';
import {isConsumerGoods, valueRanks} from '../valueRanks';

const COMPANY = 4;
/**
 * A balance for 6 days has status 2, one for exactly 7 has none and is left out when a status is
 * asked for.
 */
const ENOUGH_DAYS = 7;
const ASCENDING = 1;

/** 1: the balance is empty, 2: it lasts for less than a week. */
const balanceStatusOf = ({daysOfBalance: days}: Company) =>
  days === 0 ? 1 : days < ENOUGH_DAYS ? 2 : undefined;

/**
 * Tells whether an account passes the filters of the list. The group is compared here because
 * `list` takes it out of the scope before it looks up the accounts.
 */
function fits(account: Account, fields: any): boolean {
  const {company, ownerId} = account;
  // The checks below read the company, so accounts without one have to drop out first.
  if (!company || !isActive(account)) return false;
  const {company_status, balance_status, is_tail, query_sales_ids, industry, group_name} = fields;
  // The industry arrives as a path from the first level down, and only its last step counts:
  // `[1901, 190102]` looks for 190102, which may match the company's first or second level.
  return (
    isAmong(company_status, company.status) &&
    isAmong(balance_status, balanceStatusOf(company)) &&
    (!is_tail || company.isTail === true) &&
    isAmong(query_sales_ids, ownerId) &&
    isAmong(industry?.slice(-1), company.industry.code, company.secondIndustry) &&
    (!group_name || company.group === group_name)
  );
}

/** Today's costs by company or by group. */
function list(scope: ScopeFields, {body, world}: Call): AnswerTo<typeof consumeApi.getTodayCostList> {
  // Without a keyword the empty string is used, which every name includes, so no row is lost.
  const {type, keyword = '', order_by: order, page_number, page_size} = body;
  const dimension = Number(type) === COMPANY ? 'company' : 'group';
  const costs = costsAt(world.now());
  // The ranks are worked out without the keyword and the sort order, so a company keeps its rank
  // when a search leaves it as the only row.
  const ranks = valueRanks(dimension, scope, costs);

  // The costs and the salespeople come from the accounts that passed the filters, while the
  // balance adds up what `accountsIn` finds for the whole company or group. A narrower filter can
  // thus lower a row's cost and leave its balance as it is.
  const rowOf = ({id, name, accounts}: AccountSet): ConsumeCompanyRow => {
    const {cost, diff, ratio} = costs.soFar(accounts);
    const group = accounts[0]?.company?.group ?? '';
    return {
      id,
      company_id: dimension === 'company' ? id : undefined,
      company_name: dimension === 'company' ? name : undefined,
      group_name: group,
      sub_name: group,
      sales: accountsBy('owner', accounts).map((owner): ConsumeSale => ({
        employee_id: owner.id,
        employee_name: owner.name,
      })),
      rank: ranks.get(id),
      sell_cost: cost,
      sell_cost_diff: diff,
      sell_cost_ratio: ratio,
      yesterday_cost: costs.ofDay(accounts, costs.yesterday),
      balance: accountsIn({[dimension]: id}).reduce((sum, account) => sum + balanceOf(account).all, 0),
    };
  };
  // The search must not find companies by their group's name, so the group is left out of the scope.
  const rows = accountsBy(
    dimension,
    accountsOf({...scope, group_name: undefined}).filter(account => fits(account, body)),
  )
    .filter(({id, name}) => name.includes(keyword) || String(id) === keyword)
    .map(rowOf);
  // Sorting needs finished rows, since it reads their fields, and must come before the page is
  // cut, or each page would be sorted on its own. Without an order the rows stay as `accountsBy`
  // gave them.
  if (order) {
    const way = Number(order.order) === ASCENDING ? 1 : -1;
    // A row without the figure counts as 0, so among positive ranks a missing one comes first when
    // ascending.
    const valueOf = (row: ConsumeCompanyRow) =>
      Number(row[order.order_by_field as keyof ConsumeCompanyRow] ?? 0);
    rows.sort((one, other) => way * (valueOf(one) - valueOf(other)));
  }
  // The total counts the rows of all pages: with 65 rows and pages of 20, page 4 holds 5 and the
  // total is still 65.
  return {items: cutPage(rows, page_number, page_size), total: rows.length};
}

/** The figures by which the lists can be sorted. */
const figures: readonly (keyof ConsumeCompanyRow)[] = [
  'rank',
  'sell_cost',
  'sell_cost_diff',
  'sell_cost_ratio',
  'yesterday_cost',
  'balance',
];

/** The salespeople whom the caller may see, by name or id. */
const salespeople = ({person, body}: Call) => {
  // Part of an id is enough here, whereas the keyword of the cost list must equal the whole id.
  const word = String(body?.keyword ?? '');
  // Salespeople without an active account are not offered, as filtering by them would leave the
  // list empty.
  const owners = new Set(
    accountsOf({})
      .filter(isActive)
      .map(({ownerId}) => ownerId),
  );
  return peopleSeenBy(person)
    .filter(({id, name}) => owners.has(id) && (name.includes(word) || String(id).includes(word)))
    .map(({id, name, department}): SaleListItem => ({
      employee_id: id,
      employee_name: name,
      department_name: fullNameOf(department),
    }));
};

/** An industry without a second level has no `children` at all. */
const industryTree = () =>
  industries.map(({code, name, children}): IndustryItem => ({
    code,
    name,
    children: children.length > 0 ? children : undefined,
  }));

/** The customers' consumption, for the lists of the key-account app. */
export const consumption: Backend['routes'] = {
  'POST /cost/index/cost/list': aboutScope(
    {
      type: [4, 5],
      page_number: page,
      page_size: page,
      order_by: record({order_by_field: figures, order: [1, 2]}),
      company_status: [1, 2, 3],
      balance_status: [1, 2],
      is_tail: [true],
      query_sales_ids: seenPerson,
      industry: industryStep,
      keyword: 'any',
      // The group that was opened last, also after a change of the department.
      group_name: companyGroup,
    },
    list,
  ),
  'GET /common/industry/tree': strict({}, industryTree),
  'POST /sale/query': strict({keyword: 'any'}, salespeople),
  'POST /business_line': aboutScope(
    {query_type: [1]},
    (scope): AnswerTo<typeof consumeApi.getBusinessLine> => ({
      business_line: isConsumerGoods(scope) ? ['BIG_FIVE'] : [],
    }),
  ),
};
