import type {Scope} from './operations';

export type GoldCoins = {
  monthReceivedGolds?: number;
  /** Among the colleagues of the group. */
  goldRank?: number;
  claimableGoldCnt?: number;
  todayFinishTaskGoldCnt?: number;
  /** In percent. */
  taskCompletionRate?: number;
};

export type ProjectNote = {
  id: number;
  name: string;
  startDate: string;
  endDate: string;
  /** It holds several others. */
  isSpecialProject?: boolean;
};
export type ProjectNotes = {projectInfos?: readonly ProjectNote[] | null; endingSoonCount?: number};

/** Whose reports they are; dates as "2024-05-14". */
export type GroupPushFields = Pick<Scope, 'sales_id'> & {
  this_period_start_date: string;
  this_period_end_date: string;
  last_period_start_date: string;
  last_period_end_date: string;
  order_by: 'perf_cost';
  order: 'desc';
  page_size: number;
  page_number: number;
};
