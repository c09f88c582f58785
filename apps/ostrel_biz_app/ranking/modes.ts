import {settings} from '../settings';

/** The kinds of rows that a ranking can have. */
export type RankingMode = 'department' | 'sales' | 'company' | 'customer';

export const TAB_TEAM = 'team';
export const TAB_CUS = 'customer';
export type RankingTab = typeof TAB_TEAM | typeof TAB_CUS;

export const pageTabList: readonly {key: RankingTab; text: string}[] = [
  {key: TAB_TEAM, text: '团队排名'},
  {key: TAB_CUS, text: '客户排名'},
];

export type TeamMode = 'department' | 'sales';
export type CustomerMode = 'company' | 'customer';
export type ModeItem<Mode = RankingMode> = {key: Mode; text: string};

export const TEAM_CONSUMPTION_DEP = 'department';
export const teamConsumptionModeList: readonly ModeItem<TeamMode>[] = [
  {key: TEAM_CONSUMPTION_DEP, text: '部门'},
  {key: 'sales', text: '销售'},
];

export const CUSTOMER_CONSUMPTION_COMPANY = 'company';
export const customerConsumptionModeList: readonly ModeItem<CustomerMode>[] = [
  {key: CUSTOMER_CONSUMPTION_COMPANY, text: '公司'},
  {key: 'customer', text: '客户'},
];

/** The field by which rows are sorted. Without it the back end chooses the order. */
export type Sorter = {sorterField?: string; sorterAsc?: boolean};
export const defaultSorter: Sorter = {sorterField: 'sell_cost', sorterAsc: false};

/** The back end's codes. */
export const sorterOrder = settings.rankingOrders;
export const submitType: Readonly<Record<RankingMode, number>> = settings.rankingTypes;

/** The column of the value ranking, which only consumer-goods departments have. */
export const RANK = 'rank';
export const RANK_TITLE = '价值排名';

export const dataTips: readonly {title: string; text: string}[] = [
  {title: '今日消耗', text: '今天0点至最近一个整点的消耗，每小时更新。'},
  {title: '较昨日', text: '今日消耗与昨日同一时段消耗相比的涨跌幅度。'},
  {title: RANK_TITLE, text: '公司在消费品行业中按消耗增长情况的排名，数值越小价值越高。'},
];

/** The key, if there is an item for it: links and stored choices may name one that doesn't exist, or no longer. */
export const known = <Key extends string>(items: readonly {key: Key}[], key: unknown): Key | undefined =>
  items.find(item => item.key === key)?.key;
