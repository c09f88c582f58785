/*
 * Ranks agents or customers by their costs, for ads and for corrib. The accounts within the
 * filters are grouped by one side, each group becomes a row, and the rows are sorted and passed to
 * `found`. Rows are made in two steps: a function first sees all accounts to fix the whole, then
 * returns another that turns one group into a row. So the whole is priced once and every share has
 * the same base.
 */
import type {RankingAnswer, RankingRow} from '../../../apps/prm_app/api';
import {type Answer, type Call, type KnownFields, strict} from '../../backend';
import {isAmong} from '../../cut';
import {industry, inScope, namedInScope, secondIndustry} from '../../kinds/channel';
import {type Account, accountsBy, type AccountSet, isActive} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {costsAt, type Spender} from '../../world/costs';
import {addDays} from '../../world/dates';
import {found, highestFirst} from './found';
import {figuresOf, ownDays, sortedBy} from './known';
import {comparedCosts} from './period';
import {accountsFor} from './scope';
import {spentBy} from './spending';

/**
 * The names double as dimensions for `accountsBy`.
 */
type Side = 'agent' | 'customer';

/** The channel's accounts within the caller's filters. */
const rankedFor = (call: Call) => {
  const {
    firstIndustryId,
    secondIndustryId,
    firstAgentCompanyId,
    customerId,
    agentCustomerName,
    customerName,
  } = call.query;
  // Accounts without an agent are dropped even from the ranking of customers. This test has to
  // come first, since later ones read `account.agent`.
  return accountsFor(call).filter(
    account =>
      account.agent !== undefined &&
      isActive(account) &&
      isAmong(firstIndustryId, account.company?.industry.code) &&
      isAmong(secondIndustryId, account.company?.secondIndustry) &&
      isAmong(firstAgentCompanyId, account.agent.id) &&
      isAmong(agentCustomerName, account.agent.name) &&
      isAmong(customerId, account.customer.id) &&
      isAmong(customerName, account.customer.name),
  );
};

const namesOf = (side: Side, {id, name}: AccountSet): RankingRow =>
  side === 'agent'
    ? {firstAgentCompanyId: Number(id), firstAgentCompanyName: name}
    : {customerId: Number(id), customerName: name};

function rowFigures(call: Call, spenders: readonly Spender[], whole: number): RankingRow {
  const {cost, ratio, yesterday, yesterdayRatio} = spentBy(call, spenders);
  const {today, ofDay} = costsAt(call.world.now());
  // Counts back from today, so 2 is the day before yesterday. The columns for 2 to 7 days ago,
  // together with yesterday's, make up the last seven days whatever period was asked for.
  const costOf = (daysAgo: number) => ofDay(spenders, addDays(today, -daysAgo));
  // A group that cost 25 of a whole of 100 gets a `columnRatio` of 0.25; a whole of 0 gives 0
  // instead of a division by zero.
  return {
    yesPerformanceCost: yesterday,
    yesPerformanceCostRate: yesterdayRatio,
    performanceRatio: ratio,
    columnRatio: whole === 0 ? 0 : cost / whole,
    b2dPerformanceCost: costOf(2),
    b3dPerformanceCost: costOf(3),
    b4dPerformanceCost: costOf(4),
    b5dPerformanceCost: costOf(5),
    b6dPerformanceCost: costOf(6),
    b7dPerformanceCost: costOf(7),
  };
}

/** The columns by which callers sort. */
const columns: Readonly<Record<string, keyof RankingRow>> = {
  YES_PERFORMANCE_COST: 'yesPerformanceCost',
  YES_PERFORMANCE_COST_RATE: 'yesPerformanceCostRate',
  YES_SINGLE_PERFORMANCE_COST: 'yesSinglePerformanceCost',
};

/** The highest costs of yesterday come first, unless the caller wants another order. */
function rank(
  call: Call,
  side: Side,
  rowsOf: (all: readonly Account[]) => (accounts: readonly Account[]) => RankingRow,
) {
  const all = rankedFor(call);
  const rowOf = rowsOf(all);
  const rows = accountsBy(side, all).map((set): RankingRow => ({
    ...namesOf(side, set),
    ...rowOf(set.accounts),
  }));
  const {sortBy} = call.query;
  // Callers sort by the names in `columns`, while the rows use others: YES_PERFORMANCE_COST
  // becomes `yesPerformanceCost`. The call is copied, so the original query stays as it was, and
  // without `sortBy` nothing is replaced.
  const sorted = {...call, query: {...call.query, ...(sortBy && {sortBy: columns[sortBy]})}};
  const name = side === 'agent' ? 'firstAgentCompanyName' : 'customerName';
  return found(sorted, highestFirst(rows, 'yesPerformanceCost'), name);
}

const ads = (call: Call, side: Side) =>
  rank(call, side, all => {
    const whole = spentBy(call, all).cost;
    return accounts => rowFigures(call, accounts, whole);
  });

const corrib = (call: Call, side: Side) =>
  rank(call, side, all => {
    const {ofYesterday} = comparedCosts(call);
    // The whole must use the same share as the rows, `corribDouble`, or the column ratios would
    // have the wrong base. The `corribSingle` cost stands beside it and enters no ratio.
    const whole = spentBy(call, channelShare(all, 'corribDouble')).cost;
    return (accounts): RankingRow => ({
      ...rowFigures(call, channelShare(accounts, 'corribDouble'), whole),
      yesSinglePerformanceCost: ofYesterday(channelShare(accounts, 'corribSingle')).cost,
    });
  });

const ofIndustry: KnownFields = {
  firstIndustryId: industry,
  secondIndustryId: secondIndustry('firstIndustryId'),
};
/**
 * Ad rows have no `yesSinglePerformanceCost`, so that column is left out here and offered for
 * corrib alone.
 */
const adFields: KnownFields = {
  ...ofIndustry,
  ...sortedBy('YES_PERFORMANCE_COST', 'YES_PERFORMANCE_COST_RATE'),
};
const corribFields: KnownFields = {
  ...ownDays,
  ...ofIndustry,
  ...sortedBy(...Object.keys(columns)),
  searchName: 'any',
};

/**
 * Each ranking takes a filter from the other side: agents can be narrowed by customer, customers
 * by agent.
 */
export const rankingRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/performance/agent': strict(
    figuresOf('PERFORMANCE_AGENT', {...adFields, customerId: inScope('customer')}),
    (call): RankingAnswer => ({
      companyPerformanceList: ads(call, 'agent'),
    }),
  ),
  'GET /appMetrics/performance/customer': strict(
    figuresOf('PERFORMANCE_CUSTOMER', {...adFields, firstAgentCompanyId: inScope('agent')}),
    (call): RankingAnswer => ({
      performanceList: ads(call, 'customer'),
    }),
  ),
  'GET /appMetrics/performance/agent/corrib': strict(
    figuresOf('CORRIB_PERFORMANCE_AGENT', {...corribFields, customerName: namedInScope('customer')}),
    (call): RankingAnswer => ({
      companyPerformanceList: corrib(call, 'agent'),
    }),
  ),
  'GET /appMetrics/performance/customer/corrib': strict(
    figuresOf('CORRIB_PERFORMANCE_CUSTOMER', {...corribFields, agentCustomerName: namedInScope('agent')}),
    (call): RankingAnswer => ({performanceList: corrib(call, 'customer')}),
  ),
};
