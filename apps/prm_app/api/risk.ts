/*
 * Binds the requests for account closures, approval rates and broken agents to their paths, and
 * types their answers. Lists in the answers may be null or missing, and so may the figures in a
 * `BrokenAgent`.
 */
import {endpoint} from './client';
import type {Figures, PeriodQuery} from './consumption';

export const gameIndustries = [
  {value: 'ALL', label: '全部行业'},
  {value: 'AD', label: '游戏行业'},
  {value: 'NON_AD', label: '非游戏行业'},
] as const;
/**
 * `'ALL' | 'AD' | 'NON_AD'`, so a query can't carry a value that the options lack.
 */
export type GameIndustry = (typeof gameIndustries)[number]['value'];

/**
 * Takes the name of the figure as a parameter: `Day<'closureCnt'>` is a date with `closureCnt`.
 */
type Day<Name extends string> = {date: string} & Figures<Name>;

export type ClosureDay = Day<'closureCnt'>;
export type ClosureTrend = {datePerformanceVOList?: readonly ClosureDay[] | null};

export type AdApprovalDay = Day<'adAuditPassRate'>;
export type TaskApprovalDay = Day<'taskAuditPassRate'>;
/**
 * Ads and tasks have separate lists, and one may be there without the other.
 */
export type ApprovalRates = {
  adVOList?: readonly AdApprovalDay[] | null;
  taskVOList?: readonly TaskApprovalDay[] | null;
};

export type BrokenAgent = {firstAgentCompanyName?: string | null; closureCnt?: number | null};

/** Operations on closed accounts, and on the rate of ads that pass the first review. */
export const riskApi = {
  getPerformanceAccountClosureTrend: endpoint<PeriodQuery, ClosureTrend>(
    '/appMetrics/performance/account/closure/trend',
    'ACCOUNT_CLOSURE_TREND',
  ),
  getPerformanceApprovalRate: endpoint<PeriodQuery & {gameIndustry: GameIndustry}, ApprovalRates>(
    '/appMetrics/performance/approval/rate',
    'APPROVAL_RATE',
  ),
  getPerformanceBrokenAgent: endpoint<
    PeriodQuery & {blackClosureCnt: boolean},
    {companyVOList?: readonly BrokenAgent[] | null}
  >('/appMetrics/performance/broken/agent', 'BROKEN_AGENT'),
};
