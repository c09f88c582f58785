import type {AgentAccountRow, TrendRow} from '../../../apps/agent/api/accounts';
import type {ListAnswer} from '../../../apps/agent/api/lists';
import {type Answer, type Call, strict, needing} from '../../backend';
import {isAmong} from '../../cut';
import {agencyAccount, agencyCustomer} from '../../kinds/channel';
import {type AgencyAccount, followedIn} from '../../world/agency';
import {isActive} from '../../world/accounts';
import {costsAt} from '../../world/costs';
import {daysOf} from '../../world/dates';
import {type Figures, figuresFor, standingOf} from './figures';
import {
  accountsOf,
  followKinds,
  listFields,
  listPage,
  periodFields as days,
  setFollowed,
  withId,
} from './lists';

const todayFields = (figures: Figures): Partial<AgentAccountRow> => ({
  todayCost: figures.cost,
  todayConvertCnt: figures.convertCnt,
  todayCostPerConvert: figures.convertCost,
});
const periodFields = (figures: Figures): Partial<AgentAccountRow> => ({
  salesCost: figures.cost,
  salesConvertCnt: figures.convertCnt,
  salesConvertCost: figures.convertCost,
});

const standing = (accounts: readonly AgencyAccount[]): Partial<AgentAccountRow> => {
  const {yesterday, cash, balance} = standingOf(accounts);
  return {yesCost: yesterday, yesCashCost: cash, totalBalance: balance};
};

const accountList =
  (fieldsOf: typeof todayFields) =>
  (call: Call): ListAnswer<AgentAccountRow> => {
    const {query, world, person} = call;
    const followed = followedIn(world, person.id);
    const kinds: Record<string, (account: AgencyAccount) => boolean> = {
      ACTIVE: ({spender}) => isActive(spender),
      ATTENTION: ({id}) => followed.has(id),
    };
    const isWanted = kinds[query['optimizerAccountType'] ?? ''] ?? (() => true);
    const ofCompany = withId(accountsOf(call), query['companyId'], ({company}) => company.id);
    const accounts = withId(ofCompany, query['advId'], ({id}) => id).filter(
      account => isWanted(account) && isAmong(query['accountSource'], account.source),
    );
    const figures = figuresFor(call, fieldsOf === periodFields ? query : {});
    return listPage(accounts, query, {
      figures,
      row: ({item: account, figures: own}): AgentAccountRow => ({
        advId: account.id,
        advName: account.name,
        top: followed.has(account.id),
        ...standing([account]),
        ...fieldsOf(own),
      }),
      summary: all => ({...standing(accounts), ...fieldsOf(all)}),
    });
  };

const follow =
  (isFollowed: boolean): Answer =>
  call => {
    const {body, world, person} = call;
    const [account] = withId(accountsOf(call), body?.advId ?? 'none', ({id}) => id);
    setFollowed(followedIn(world, person.id), account?.id ?? '', isFollowed);
  };

const metricOf = (figures: Figures, metric = 'cost') =>
  figures[(metric in figures ? metric : 'cost') as keyof Figures];

/** The figures of each finished hour of one day. */
const hourTrend = (call: Call): TrendRow[] => {
  const {query, world} = call;
  const costs = costsAt(world.now());
  const accounts = withId(accountsOf(call), query['advId'] ?? 'none', ({id}) => id);
  const day = query['beginDate'] ?? costs.today;
  return Array.from({length: day === costs.today ? costs.hours : 24}, (_, hour): TrendRow => {
    // `Advertised` takes whole days, so the hour's cost stands as that of a day.
    const ofHour = accounts.map(({n, spender}) => {
      const cost = costs.ofHour([spender], day, hour);
      return {n, spender: {today: cost, yesterday: cost}};
    });
    const inOneDay = figuresFor(call, {beginDate: costs.yesterday, endDate: costs.yesterday});
    return {hour, value: metricOf(inOneDay(ofHour), query['metric'])};
  });
};

const dayTrend = (call: Call): TrendRow[] => {
  const {query} = call;
  const accounts = withId(accountsOf(call), query['advId'] ?? 'none', ({id}) => id);
  return daysOf({from: query['beginDate'] ?? '', to: query['endDate'] ?? ''}).map((date): TrendRow => ({
    date,
    value: metricOf(figuresFor(call, {beginDate: date, endDate: date})(accounts), query['metric']),
  }));
};

const path = '/optimize/adv-manage/adv-list';

const own = {companyId: agencyCustomer, advId: agencyAccount, accountSource: [0, 12], ...followKinds};
const trendFields = {advId: agencyAccount, metric: ['cost', 'convertCnt', 'convertCost'], ...days};

export const accounts = {
  [`GET ${path}/realtime/`]: strict(
    {...own, ...listFields(['todayCost', 'salesConvertCnt', 'todayXHourCpa'])},
    accountList(todayFields),
  ),
  [`GET ${path}/history/`]: strict(
    {...own, ...days, ...listFields(['salesCost', 'salesConvertCnt', 'salesConvertCost'])},
    needing(['beginDate', 'endDate'], accountList(periodFields)),
  ),
  // One list of followed accounts under two addresses.
  ...Object.fromEntries(
    ['realtime', 'history'].flatMap(list => [
      [`POST ${path}/${list}/top/add/`, strict({advId: agencyAccount}, follow(true))],
      [`POST ${path}/${list}/top/delete/`, strict({advId: agencyAccount}, follow(false))],
    ]),
  ),
  'GET /optimize/adv-account/metric-hour-trend/': strict(trendFields, needing(['advId'], hourTrend)),
  'GET /optimize/adv-account/metric-trend/': strict(
    trendFields,
    needing(['advId', 'beginDate', 'endDate'], dayTrend),
  ),
};
