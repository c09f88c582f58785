import type {Id} from '@library/core/id';
import {planChanged} from '../plans/changes';
import type {AgentAccountRow} from './accounts';
import {agency} from './client';
import type {ListAnswer, Paging, Period, Sorting, Value} from './lists';

export type PlanRecord = {
  adId: Id;
  adName?: string;
  advertiserId?: Id;
  advertiserName?: string;
  /** The status as a text for users. */
  status?: string;
  /** 0 runs, 1 is paused, 2 is frozen. */
  optStatus?: number;
  /** In yuan; missing if the budget is unlimited. */
  budget?: Value;
  bid?: Value;
  budgetMode?: number | string;
  /** The number of days since the plan began. */
  budgetStartTime?: Value;
  pricing?: string;

  cost?: Value;
  showCnt?: Value;
  convertCnt?: Value;
  conversionCost?: Value;
  conversionRate?: Value;
  cpm?: Value;
  clickCnt?: Value;
  cpc?: Value;
  ctr?: Value;
};

export type PlanQuery = Paging &
  Sorting &
  Period & {
    advertiserId?: readonly Id[] | Id;
    companyId?: Id;
    adId?: Id;
    landingType?: readonly string[];
    status?: string;
    pricing?: readonly string[];
  };

/** The result of changing one plan: `code` 0 is done. */
export type PlanResult = {code?: number | string; data?: Id; msg?: string};
type Change<Fields> = Fields & {adId: readonly Id[]};

const path = '/optimize/ad-manage';
const read = {method: 'GET'} as const;
const changing = {changes: planChanged};

export const planApis = {
  planList: agency.operation<PlanQuery, ListAnswer<PlanRecord>>(`${path}/ad-list`, read),
  /** The accounts whose plans are shown as long as none is chosen. */
  adListDefaultAdvList: agency.operation<object, readonly Pick<AgentAccountRow, 'advId' | 'advName'>[]>(
    `${path}/top-adv-list`,
    read,
  ),
  adBatchUpdateStatus: agency.operation<Change<{optStatus: 'enable' | 'disable'}>, readonly PlanResult[]>(
    `${path}/ad-update-status`,
    changing,
  ),
  adUpdateBudget: agency.operation<Change<{budget: number}>, readonly PlanResult[]>(
    `${path}/ad-update-budget`,
    changing,
  ),
  adUpdateBid: agency.operation<Change<{bid: number}>, readonly PlanResult[]>(
    `${path}/ad-update-bid`,
    changing,
  ),
};
