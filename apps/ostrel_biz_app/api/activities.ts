import type {Scope} from './operations';

export type GoldCoins = {
  monthReceivedGolds?: number;
  /** The user's rank among the colleagues of his group. */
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
  /** Whether the activity holds several others. */
  isSpecialProject?: boolean;
};
export type ProjectNotes = {projectInfos?: readonly ProjectNote[] | null; endingSoonCount?: number};

/** The salesperson whose reports are asked for, and the days as "2024-05-14". */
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
