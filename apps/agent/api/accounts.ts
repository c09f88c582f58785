import type {Id} from '@library/core/id';
import {agency} from './client';
import type {ListAnswer, Paging, Period, Sorting, Value} from './lists';

/** An advertiser's account. Today's figures have field names of their own, those of a period have the others. */
export type AgentAccountRow = {
  advId: Id;
  advName?: string;
  /** Whether the user follows the account. */
  top?: boolean;
  totalBalance?: Value;
  yesCost?: Value;
  yesCashCost?: Value;

  todayCost?: Value;
  todayConvertCnt?: Value;
  todayCostPerConvert?: Value;

  salesCost?: Value;
  salesConvertCnt?: Value;
  salesConvertCost?: Value;
};

export type AccountQuery = Paging &
  Sorting & {companyId?: Id; advId?: Id; optimizerAccountType?: string; accountSource?: number};

/** A point of a trend: a finished hour of a day, or a whole day as "2024-05-15". */
export type TrendRow = {hour?: number | string; date?: string; value?: Value};
export type TrendQuery = Period & {advId: Id; metric: string};
type ById = {advId: Id};

const path = '/optimize/adv-manage/adv-list';
const read = {method: 'GET'} as const;

export const accountApis = {
  accountList: agency.operation<AccountQuery, ListAnswer<AgentAccountRow>>(`${path}/realtime/`, read),
  accountListHistory: agency.operation<AccountQuery & Period, ListAnswer<AgentAccountRow>>(
    `${path}/history/`,
    read,
  ),
  /** Each list has its own endpoints to follow an account. */
  accountListRealtimeTop: agency.operation<ById>(`${path}/realtime/top/add/`),
  accountListRealtimeTopDelete: agency.operation<ById>(`${path}/realtime/top/delete/`),
  accountListHistoryTop: agency.operation<ById>(`${path}/history/top/add/`),
  accountListHistoryTopDelete: agency.operation<ById>(`${path}/history/top/delete/`),
  /** The trend by the hour, in spite of the name. */
  accountDetailMetricDailyTrend: agency.operation<TrendQuery, readonly TrendRow[]>(
    '/optimize/adv-account/metric-hour-trend/',
    read,
  ),
  accountDetailMetricTrend: agency.operation<TrendQuery, readonly TrendRow[]>(
    '/optimize/adv-account/metric-trend/',
    read,
  ),
};
