/*
 * Answers the search for agent companies and the small-business figures: contacts with customers,
 * the share of active customers and the Merrin costs. Each small-business route starts from
 * `accountsFor` and narrows the accounts to its needs before counting or adding up. The trends go
 * through `byTeam`, which splits the accounts as `departmentsFor` does and builds one named series
 * for each set.
 */
import type {
  AgentCompany,
  Compared,
  Connection,
  ConnectionRow,
  List,
  NamedTrend,
  TrendDay,
} from '../../../apps/prm_app/api';
import {listText} from '../../kinds/values';
import {type Answer, type Call, Refusal, strict} from '../../backend';
import {isAmong} from '../../cut';
import {agent as anyAgent} from '../../kinds/business';
import {type Account, accountsBy, isActive} from '../../world/accounts';
import {agents} from '../../world/agents';
import {channelShare} from '../../world/channel';
import {costsAt} from '../../world/costs';
import {daysOf} from '../../world/dates';
import {departmentsFor} from './split';
import {costsByDay, periodFor} from './period';
import {accountsFor} from './scope';
import {spentBy} from './spending';
import {figuresOf, ofToday} from './known';

/** The contacts of each agent with customers who advertise by themselves. */
const connectionsOf = (accounts: readonly Account[]): Connection => {
  // Counts agents, not accounts: three agents with forty accounts between them give 300 calls, 240
  // of them successful.
  const count = accountsBy('agent', accounts).length;
  return {
    callCnt: 100 * count,
    callSuccessCnt: 80 * count,
    sendMessageCnt: 50 * count,
    authCnt: 20 * count,
  };
};

/**
 * The keys are the values that the query may have, the values are the dimensions for `accountsBy`.
 * A new entry here extends both the check and the grouping.
 */
const showTypes: Readonly<Record<string, 'agent' | 'owner'>> = {AGENT_COMPANY: 'agent', OWNER: 'owner'};

/**
 * Keeps the answer short when a common part of a name matches many agents.
 */
const FOUND = 20;

/** The daily cost from which a customer counts as active. */
const ACTIVE = 50_000;

/**
 * A fraction from 0 to 1, with the limit included: of daily costs of 60,000, 50,000, 49,999 and 0,
 * two count, which gives 0.5. Each account is asked for alone because the limit applies to one
 * account, not to the group. No accounts give 0.
 */
const activeShare = (call: Call, accounts: readonly Account[], day: string) => {
  const costs = costsAt(call.world.now());
  const active = accounts.filter(account => costs.ofDay([account], day) >= ACTIVE);
  return accounts.length > 0 ? active.length / accounts.length : 0;
};

/**
 * Turns a function for one team's days into a handler for all teams. The `isActive` filter decides
 * which accounts belong to the series at all; the limit `ACTIVE` is a separate test that
 * `activeShare` makes for each day.
 */
const byTeam = (daysFor: (call: Call, accounts: readonly Account[]) => readonly TrendDay[]) => (call: Call) =>
  departmentsFor(call, accountsFor(call).filter(isActive)).map(({name, accounts}): NamedTrend => ({
    name,
    list: daysFor(call, accounts),
  }));

const merrinCosts = (accounts: readonly Account[]) => channelShare(accounts, 'merrin');

export const companyRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/company/list': strict({agentCompanyName: 'any'}, ({query}) =>
    agents
      .filter(({name}) => name.includes((query['agentCompanyName'] ?? '').trim()))
      .slice(0, FOUND)
      .map(({id, name}): AgentCompany => ({agentCompanyId: id, agentCompanyName: name})),
  ),
};

export const smallBusinessRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/smb/self-customer-connection/funnel': strict(
    figuresOf('SELF_CUSTOMER_CONNECTION_FUNNEL', {...ofToday, agentCompanyIds: listText(anyAgent)}),
    (call): Connection => {
      const chosen: unknown = JSON.parse(call.query['agentCompanyIds'] || '[]');
      // Accounts without an agent must go first, as the id is read from the agent.
      return connectionsOf(accountsFor(call).filter(({agent}) => agent && isAmong(chosen, agent.id)));
    },
  ),
  'GET /appMetrics/smb/self-customer-connection/detail': strict(
    figuresOf('SELF_CUSTOMER_CONNECTION_DETAIL', {...ofToday, showType: Object.keys(showTypes)}),
    (call): List<ConnectionRow> => {
      const dimension = showTypes[call.query['showType'] ?? ''];
      if (!dimension) throw new Refusal(400, '维度不存在');
      // Applies to both dimensions, so an owner's row also counts only the agents and leaves out
      // accounts that have none.
      const accounts = accountsFor(call).filter(({agent}) => agent);
      return {
        list: accountsBy(dimension, accounts).map(({name, accounts: among}): ConnectionRow => ({
          name,
          ...connectionsOf(among),
        })),
      };
    },
  ),
  'GET /appMetrics/smb/active-customer': strict(figuresOf('ACTIVE_CUSTOMER'), (call): Compared => {
    const accounts = accountsFor(call).filter(isActive);
    const days = daysOf(periodFor(call)).map(day => activeShare(call, accounts, day));
    // The ratio compares the last day with the first, not with an earlier period. Daily shares of
    // 0.4, 0.5 and 0.6 give a value of 0.5 and a ratio of 0.5. A first day of 0 gives null, since
    // nothing can be divided by it, and the defaults cover a period without days.
    const [first = 0, last = 0] = [days[0], days.at(-1)];
    return {
      value: days.reduce((sum, share) => sum + share, 0) / (days.length || 1),
      ratio: first > 0 ? last / first - 1 : null,
    };
  }),
  'GET /appMetrics/smb/active-customer/trend': strict(
    figuresOf('ACTIVE_CUSTOMER_TREND'),
    byTeam((call, accounts) =>
      daysOf(periodFor(call)).map((date): TrendDay => ({date, value: activeShare(call, accounts, date)})),
    ),
  ),
  'GET /appMetrics/smb/eshop-cost': strict(figuresOf('ESHOP_COST_PERFORMANCE'), (call): Compared => {
    const {cost, ratio} = spentBy(call, merrinCosts(accountsFor(call)));
    return {value: cost, ratio};
  }),
  'GET /appMetrics/smb/eshop-cost/trend': strict(
    figuresOf('ESHOP_COST_TREND_PERFORMANCE'),
    byTeam((call, accounts) =>
      costsByDay(call, merrinCosts(accounts)).map(({date, cost}): TrendDay => ({date, value: cost})),
    ),
  ),
};
