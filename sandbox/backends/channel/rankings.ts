import {type Answer, type Call, type KnownFields, strict} from '../../backend';
import {isAmong} from '../../cut';
import {industry, inScope, namedInScope, secondIndustry} from '../../kinds/channel';
import {type Account, accountsBy, type AccountSet, isActive} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {costsAt, type Spender} from '../../world/costs';
import {addDays} from '../../world/dates';
import {found} from './found';
import {figuresOf, ownDays, sortedBy} from './known';
import {comparedCosts} from './period';
import {accountsFor} from './scope';
import {spentBy} from './spending';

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

const namesOf = (side: Side, {id, name}: AccountSet) =>
  side === 'agent'
    ? {firstAgentCompanyId: id, firstAgentCompanyName: name}
    : {customerId: id, customerName: name};

const EARLIER_DAYS = [2, 3, 4, 5, 6, 7];

function rowFigures(call: Call, spenders: readonly Spender[], whole: number) {
  const {cost, ratio, yesterday, yesterdayRatio} = spentBy(call, spenders);
  const costs = costsAt(call.world.now());
  return {
    yesPerformanceCost: yesterday,
    yesPerformanceCostRate: yesterdayRatio,
    performanceRatio: ratio,
    columnRatio: whole === 0 ? 0 : cost / whole,
    ...Object.fromEntries(
      EARLIER_DAYS.map(days => [
        `b${days}dPerformanceCost`,
        costs.ofDay(spenders, addDays(costs.today, -days)),
      ]),
    ),
  };
}

/** Column YES_PERFORMANCE_COST is the field `yesPerformanceCost`. */
const fieldOf = (column: string) =>
  column.toLowerCase().replaceAll(/_(.)/g, (_all, letter: string) => letter.toUpperCase());

/** The highest costs of yesterday come first, unless the caller wants another order. */
function rank(
  call: Call,
  side: Side,
  rowsOf: (all: readonly Account[]) => (accounts: readonly Account[]) => {yesPerformanceCost: number},
) {
  const all = rankedFor(call);
  const rowOf = rowsOf(all);
  const rows = accountsBy(side, all)
    .map(set => ({...namesOf(side, set), ...rowOf(set.accounts)}))
    .toSorted((one, other) => other.yesPerformanceCost - one.yesPerformanceCost);
  const {sortBy} = call.query;
  const sorted = {...call, query: {...call.query, ...(sortBy && {sortBy: fieldOf(sortBy)})}};
  return found(sorted, rows, (side === 'agent' ? 'firstAgentCompanyName' : 'customerName') as never);
}

const ads = (call: Call, side: Side) =>
  rank(call, side, all => {
    const whole = spentBy(call, all).cost;
    return accounts => rowFigures(call, accounts, whole);
  });

const corrib = (call: Call, side: Side) =>
  rank(call, side, all => {
    const {ofYesterday} = comparedCosts(call);
    const whole = spentBy(call, channelShare(all, 'corribDouble')).cost;
    return accounts => ({
      ...rowFigures(call, channelShare(accounts, 'corribDouble'), whole),
      yesSinglePerformanceCost: ofYesterday(channelShare(accounts, 'corribSingle')).cost,
    });
  });

const ofIndustry: KnownFields = {
  firstIndustryId: industry,
  secondIndustryId: secondIndustry('firstIndustryId'),
};
const columns = ['YES_PERFORMANCE_COST', 'YES_PERFORMANCE_COST_RATE'];
const adFields: KnownFields = {...ofIndustry, ...sortedBy(...columns)};
const corribFields: KnownFields = {
  ...ownDays,
  ...ofIndustry,
  ...sortedBy(...columns, 'YES_SINGLE_PERFORMANCE_COST'),
  searchName: 'any',
};

export const rankingRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/performance/agent': strict(
    figuresOf('PERFORMANCE_AGENT', {...adFields, customerId: inScope('customer')}),
    call => ({
      companyPerformanceList: ads(call, 'agent'),
    }),
  ),
  'GET /appMetrics/performance/customer': strict(
    figuresOf('PERFORMANCE_CUSTOMER', {...adFields, firstAgentCompanyId: inScope('agent')}),
    call => ({
      performanceList: ads(call, 'customer'),
    }),
  ),
  'GET /appMetrics/performance/agent/corrib': strict(
    figuresOf('CORRIB_PERFORMANCE_AGENT', {...corribFields, customerName: namedInScope('customer')}),
    call => ({
      companyPerformanceList: corrib(call, 'agent'),
    }),
  ),
  'GET /appMetrics/performance/customer/corrib': strict(
    figuresOf('CORRIB_PERFORMANCE_CUSTOMER', {...corribFields, agentCustomerName: namedInScope('agent')}),
    call => ({performanceList: corrib(call, 'customer')}),
  ),
};
