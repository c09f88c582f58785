/** What is ranked. */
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

/** By which field the rows are sorted; without one they come as the back end likes. */
export type Sorter = {sorterField?: string; sorterAsc?: boolean};
export const defaultSorter: Sorter = {sorterField: 'sell_cost', sorterAsc: false};

/** As the back end calls them. */
export const sorterOrder = {descend: 1, ascend: 2};
export const submitType: Readonly<Record<RankingMode, number>> = {
  department: 1,
  sales: 2,
  customer: 3,
  company: 4,
};

/** The value ranking: only consumer-goods departments have it. */
export const RANK = 'rank';
export const RANK_TITLE = '价值排名';

export const dataTips: readonly {title: string; text: string}[] = [
  {title: '今日消耗', text: '今天0点至最近一个整点的消耗，每小时更新。'},
  {title: '较昨日', text: '今日消耗与昨日同一时段消耗相比的涨跌幅度。'},
  {title: RANK_TITLE, text: '公司在消费品行业中按消耗增长情况的排名，数值越小价值越高。'},
];

/** Links and stored choices may name what there isn't, or isn't any more. */
export const known = <Key extends string>(items: readonly {key: Key}[], key: unknown): Key | undefined =>
  items.find(item => item.key === key)?.key;
