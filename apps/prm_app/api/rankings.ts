import type {DateRangeValue} from './dateRange';
import {type Endpoint, endpoint} from './client';
import type {Figures} from './consumption';
import type {Scope, SortedSearch} from './endpoints';

/** An agent or a customer. */
export type RankingRow = {
  firstAgentCompanyId?: number | null;
  firstAgentCompanyName?: string | null;
  customerId?: number | null;
  customerName?: string | null;
} & Figures<
  | 'yesPerformanceCost'
  /** Yesterday's costs, each counted once: `yesPerformanceCost` counts those that two departments share for both. */
  | 'yesSinglePerformanceCost'
  | 'yesPerformanceCostRate'
  | 'performanceRatio'
  | 'columnRatio'
  | `b${2 | 3 | 4 | 5 | 6 | 7}dPerformanceCost`
>;

export type RankingAnswer = Partial<
  Record<'companyPerformanceList' | 'performanceList', readonly RankingRow[] | null>
>;

export type RankingQuery = Scope & DateRangeValue & {firstIndustryId?: number; secondIndustryId?: number};

/** The agent whose customers are asked for, or the customer whose agents are. The fields differ between rankings. */
export type BelowQuery = {
  firstAgentCompanyId?: number | null | undefined;
  customerId?: number | null | undefined;
  agentCustomerName?: string | null | undefined;
  customerName?: string | null | undefined;
};

export type Ranking = Endpoint<RankingQuery & SortedSearch & BelowQuery, readonly RankingRow[]>;

/** The back end's name of a column: YES_PERFORMANCE_COST for yesPerformanceCost. */
const columnName = (key: string) => key.replaceAll(/[A-Z]/g, capital => `_${capital}`).toUpperCase();

function ranking(path: string, cardCategory: string): Ranking {
  const ask = endpoint<Parameters<Ranking>[0], RankingAnswer>(path, cardCategory);
  const askRows: Ranking = async ({sortBy, ...query}, options) => {
    const answer = await ask({...query, ...(sortBy && {sortBy: columnName(sortBy)})}, options);
    return answer?.companyPerformanceList ?? answer?.performanceList ?? [];
  };
  return Object.assign(askRows, {title: ask.title});
}

export const rankingApi = {
  getPerformanceAgent: ranking('/appMetrics/performance/agent', 'PERFORMANCE_AGENT'),
  getPerformanceCustomer: ranking('/appMetrics/performance/customer', 'PERFORMANCE_CUSTOMER'),
  getPerformanceAgentCorrib: ranking('/appMetrics/performance/agent/corrib', 'CORRIB_PERFORMANCE_AGENT'),
  getPerformanceCustomerCorrib: ranking(
    '/appMetrics/performance/customer/corrib',
    'CORRIB_PERFORMANCE_CUSTOMER',
  ),
};
