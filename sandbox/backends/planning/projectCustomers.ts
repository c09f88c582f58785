/*
 * Answers requests for a project's customer table: a page of rows, the ids behind them, and name
 * suggestions. A table request passes `filtered`, which checks the nested filter before the body;
 * then `rowsFor` picks the accounts, groups them into sets, adds sums to each set and sorts.
 * `list` cuts the page only after that, and `rowOf` turns the sets left into rows, with names from
 * a set's first account and figures from its sums.
 */
import type {PageAnswer} from '@library/shared/data';
import type {IndexValue} from '../../../apps/ka/pages/ProjectDynamics/IndexValues';
import type {projectApi} from '../../../apps/ka/projects/api';
import type {
  IncentiveMetric,
  MetricPeriod,
  ProjectCustomerRow,
} from '../../../apps/ka/projects/model/customerRow';
import {
  type Answer,
  type AnswerTo,
  type Backend,
  type Call,
  type KnownFields,
  strict,
  needing,
} from '../../backend';
import {cutPage} from '../../cut';
import {incentiveProject} from '../../kinds/analysis';
import {page, record} from '../../kinds/values';
import type {Account, AccountSet} from '../../world/accounts';
import {type Day, dayOf, type Period} from '../../world/dates';
import {fullNameOf} from '../../world/departments';
import {enumsNamed} from '../../world/enums';
import {CATEGORY, FORMAT, GRANULARITY, ORDER} from '../../world/enums/projects';
import {findPerson} from '../../world/people';
import {relationGroupOf} from '../../world/projects';
import {cents, columns as allColumns, columnsOf, formatOf, valueOf} from './projectIndexes';
import {
  accountsFor,
  type CustomerFilter,
  customerFields,
  incentiveFields,
  levelOf,
  periodsOf,
  projectOf,
  rewardChance,
  setsBy,
  type Sums,
  sumsFor,
} from './projectSums';

type Row = AccountSet & {sums: Sums};

/**
 * Share of a row's cost that is shown as its reward, rounded to a whole number: a cost of 12,340
 * gives 246.8 and so 247.
 */
const REWARD = 0.02;

/** The metrics of an incentive activity: for the time of the activity, the time before it, or both. */
const metrics = [
  {key: 'incentiveCost', name: '消耗', unit: FORMAT.money, during: true, before: false, read: 'cost'},
  {key: 'contrastCost', name: '消耗', unit: FORMAT.money, during: false, before: true, read: 'before'},
  {key: 'costRatio', name: '消耗环比', unit: FORMAT.ratio, during: true, before: true, read: 'ratio'},
] as const;

/** The rows in the order of `orderBy`, an index's id or a metric; without one the highest costs come first. */
function rowsFor(call: Call): Row[] {
  const {filter = {}, orderBy} = call.body ?? {};
  const project = projectOf(filter.projectId);
  // An index id wins over a metric's key. If neither matches, `worth` below falls back to the
  // cost.
  const column = columnsOf(project).find(({indexId}) => String(indexId) === orderBy?.orderByField);
  const metric = metrics.find(({key}) => key === orderBy?.orderByField);
  // A figure without a value, such as the ratio of a project that hasn't begun, counts as 0. Left
  // undefined, it would make the subtraction below NaN, which gives the sort no order.
  const worth = ({sums}: Row) => (column ? valueOf(column, sums) : sums[metric?.read ?? 'cost']) ?? 0;
  // The comparison puts the higher worth first, and -1 turns it round. For worths 5 and 3 it gives
  // -2, so 5 leads; ascending gives 2, so 3 leads. A missing order counts as descending, and equal
  // rows stay as `setsBy` gave them.
  const up = Number(orderBy?.order) === ORDER.ascending ? -1 : 1;
  return setsBy(filter.customerItemType, accountsFor(call, filter))
    .map(set => ({...set, sums: sumsFor(call, set.accounts, filter)}))
    .toSorted((one, other) => up * (worth(other) - worth(one)));
}

/** The columns of a row, which differ by granularity. */
function detailsOf(account: Account, granularity: number, isIncentive: boolean): ProjectCustomerRow {
  const isOf = (...kinds: readonly number[]) => kinds.includes(granularity);
  const {relationGroup, group, company: ofCompany, customer: ofCustomer, account: ofAccount} = GRANULARITY;
  const owner = findPerson(account.ownerId);
  // A field stays undefined where the accounts of one row may differ in it: a company's row names
  // no customer, and a group's row names neither customer nor company.
  const customer = isOf(ofAccount, ofCustomer) ? account.customer : undefined;
  const company = isOf(ofAccount, ofCustomer, ofCompany) ? account.company : undefined;
  const industry = isOf(ofCustomer) ? company?.industry : undefined;
  const hasGroup = isOf(group) || (isOf(ofCustomer, ofCompany) && !isIncentive);
  // Rows of an incentive project show the relation group in place of the company group, unless the
  // rows are company groups themselves.
  const hasRelation = isOf(relationGroup) || (isIncentive && !isOf(group));
  const relation = hasRelation ? relationGroupOf(account) : undefined;
  return {
    accountId: isOf(ofAccount) ? account.id : undefined,
    accountName: isOf(ofAccount) ? account.name : undefined,
    customerId: customer?.id,
    customerName: customer?.name,
    customerSale: customer && {
      employeeId: account.ownerId,
      employeeName: owner?.name,
      departmentName: fullNameOf(owner?.department),
    },
    companyId: company?.id,
    companyName: company?.name,
    industryTagDesc: industry?.name,
    secondIndustryTagDesc: industry?.children.find(({code}) => code === company?.secondIndustry)?.name,
    groupName: hasGroup ? account.company?.group : undefined,
    relationGroupId: relation?.id,
    relationGroupName: relation?.name,
  };
}

const chances = enumsNamed(['TODAY_REWARD_PROBABILITY'])['TODAY_REWARD_PROBABILITY'] ?? [];

/**
 * Builds a row for display. Of the project's columns only those with a `part` become items, so
 * column 100 is left out and 101 carries the cost. Only incentive projects get the metrics.
 */
function rowOf({accounts, sums}: Row, filter: CustomerFilter, today: Day): ProjectCustomerRow {
  const project = projectOf(filter['projectId']);
  const isIncentive = project.category === CATEGORY.incentive;
  // The first account stands for the set in the details and in `customerType`, while level, chance
  // and sums cover all accounts. An empty set would add no details, because spreading undefined
  // adds nothing.
  const [first] = accounts;
  const chance = chances.find(({code}) => code === rewardChance(accounts))?.desc;
  // `sumsFor` gets its days from the same function, so the dates shown with a metric are the ones
  // its value covers.
  const {period, before} = periodsOf(filter, today);
  const days = ({from, to}: Period): MetricPeriod => ({startDate: from, endDate: to});
  return {
    ...(first && detailsOf(first, Number(filter['customerItemType']), isIncentive)),
    customerType: first?.product === '品牌' ? 1 : 2,
    customerLevel: levelOf(accounts),
    customerCultivateStatus: sums.cost > 0 ? 3 : 1,
    indexItemList: columnsOf(project)
      .filter(({part}) => part)
      .map((column): IndexValue => ({
        indexId: column.indexId,
        indexKey: column.indexKey,
        name: column.name,
        formatType: formatOf(column),
        value: column.indexKey === 'todayRewardProbabilityIndex' ? chance : valueOf(column, sums),
      })),
    extraIndexItemList: [
      {key: 'merchantList', value: sums.brandCost > 0 ? ['夏日焕新招商包'] : []},
      {key: 'quintarActivityAccountReachRewardAmount', value: Math.round(sums.cost * REWARD)},
    ],
    metricDataList: isIncentive
      ? metrics.map((metric): IncentiveMetric => ({
          metricKey: metric.key,
          metricName: metric.name,
          unitType: metric.unit,
          sortable: true,
          value: cents(sums[metric.read]),
          metricUnit: {
            incentivePeriod: metric.during ? days(period) : undefined,
            contrastPeriod: metric.before ? days(before) : undefined,
          },
        }))
      : undefined,
  };
}

/**
 * `total` counts the rows before the cut. Sorting needs the sums of every set, but `rowOf` runs
 * only for the page's rows.
 */
const list = (call: Call): PageAnswer<ProjectCustomerRow> => {
  const {filter = {}, pageNumber, pageSize} = call.body ?? {};
  const rows = rowsFor(call);
  const today = dayOf(call.world.now());
  return {
    total: rows.length,
    items: cutPage(rows, pageNumber, pageSize).map(row => rowOf(row, filter, today)),
  };
};

/** Suggests customers that take part in projects, by a part of their names. */
const suggest = (call: Call): AnswerTo<typeof projectApi.suggestCustomerListByName> => {
  const {customerName = '', customerItemType, pageNumber, pageSize} = call.body ?? {};
  // Looks only at accounts of project 9001 that the caller may see. An empty name, the default, is
  // part of any string and so keeps every set.
  const found = setsBy(customerItemType, accountsFor(call, {projectId: 9001})).filter(({name}) =>
    name.includes(customerName),
  );
  return cutPage(found, pageNumber, pageSize).map(({id, name}) => ({customerId: id, customerName: name}));
};

const paged = {pageNumber: page, pageSize: page};
/** An index's id or a metric. */
const sortable = [...allColumns.map(({indexId}) => indexId), ...metrics.map(({key}) => key)];

/** Refuses unknown fields in the filter, too, not only in the body. */
const filtered =
  (fields: KnownFields, answer: Answer): Answer =>
  call => {
    const checkFilter = needing(
      ['projectId', 'customerItemType'],
      strict(fields, () => undefined),
    );
    // Passes the filter off as the body, with an empty query, so that the field checks apply one
    // level down. The result is dropped, so only a thrown refusal stops the request. After this
    // the outer check can accept the filter as 'any'.
    void checkFilter({...call, query: {}, body: call.body?.filter ?? {}});
    const orderBy = record({orderByField: sortable, order: Object.values(ORDER)});
    return strict({...paged, filter: 'any', orderBy}, answer)(call);
  };

/** The rows of a project's table. */
export const projectCustomers: Backend['routes'] = {
  'POST /customer/list/v2': filtered(customerFields, list),
  'POST /activity/incentive/customer/list/v2': filtered(
    {...incentiveFields, projectId: incentiveProject},
    list,
  ),
  // The ids of all accounts that fit the filter. The request's page doesn't count.
  'POST /customer/all_account_id': filtered({...customerFields, ...incentiveFields}, call =>
    rowsFor(call).map(({id}) => id),
  ),
  'POST /customer/suggest_name/v2': strict(
    {...paged, customerName: 'any', customerItemType: Object.values(GRANULARITY)},
    suggest,
  ),
};
