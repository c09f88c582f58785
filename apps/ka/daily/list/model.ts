import type {Id} from '@library/core/id';

/** A report as the lists show it. */
export type DailyReportListItem = {
  readonly reportId: Id;
  readonly reportDate: string;
  readonly creatorId: Id;
  readonly creatorName: string;
  /** From the top down, with "-" between the departments. */
  readonly deptName?: string;
  readonly summary?: string;
  /** A `DAILY_READ_STATUS`. */
  readonly readStatus?: number;
  /** Of the writer's direct subordinates: who has written for that day, how many these are, and how many there are. */
  readonly reportedDirectSubordinateEmpIdList?: readonly Id[] | null;
  readonly reportedCount?: number;
  readonly totalCount?: number;
  /** Of rows that a search has found. */
  readonly createTime?: string;
};

export const DAILY_LIST_TABS_ENUM = {
  MY_TEAM: 'my_team',
  COOPERATE_TEAM: 'cooperate_team',
  MY_SEND: 'my_send',
} as const;
export type ReportTab = (typeof DAILY_LIST_TABS_ENUM)[keyof typeof DAILY_LIST_TABS_ENUM];

export const TabsTitleConfig = [
  {key: DAILY_LIST_TABS_ENUM.MY_TEAM, label: '我的团队'},
  {key: DAILY_LIST_TABS_ENUM.COOPERATE_TEAM, label: '协同团队'},
  {key: DAILY_LIST_TABS_ENUM.MY_SEND, label: '我的日报'},
] as const;

/** What the list service is asked for. */
export const DAILY_REPORT_LIST_TYPE = {
  SEND: 1,
  /** Of one leader's direct subordinates. */
  UNDERLYING: 2,
  MY_TEAM: 3,
  COOPERATE_TEAM: 4,
} as const;

export const DAILY_READ_STATUS = {
  /** Of a query: all reports. Of a report: it needn't be read, as one's own. */
  NO_NEED: 0,
  READ: 1,
  UNREAD: 2,
} as const;

/** What the list service is asked for, but for the place in the list. A neighbour of a report is found by the same. */
export type ReportListQuery = {
  readonly type: number;
  readonly needDirectSubordinate?: boolean;
  readonly readStatus?: number;
  readonly reportDate?: string;
  readonly empId?: Id;
  readonly deptId?: Id;
  readonly level?: number;
};

/** Where a list goes on after a row. */
export const cursorAfter = (row: Pick<DailyReportListItem, 'reportDate' | 'reportId'> | undefined): string =>
  row ? `${row.reportDate}_${row.reportId}` : '';

/** Under a person's name the topmost department is left out: it is everybody's. */
export function spliceFirstDept(name?: string | null): string {
  const [first = '', ...below] = (name ?? '').split('-');
  return below.length > 0 ? below.join('-') : first;
}

/** Of the page with the reports of a leader's direct subordinates. */
export const underlingsOf = (leader = '') => `${leader && `${leader}的`}直属下级`;

/** Where the choice of a team's department is kept. */
export const getFilterCacheKey = (key: Id) => `${key}_daily_filter`;

/** As the search answers. */
export type FoundReport = {
  readonly read_status?: number;
  readonly report_id: Id;
  readonly report_date: string;
  readonly creator_id: Id;
  readonly creator_name: string;
  readonly create_time?: string;
  readonly department_name?: string;
  readonly summary?: string;
};

export const NOTICE_TYPE = {COMMENT: 1, LIKE: 2, MENTION: 3} as const;

/** What somebody did around one's reports and comments. */
export type DailyReportNotice = {
  readonly comment_id?: Id;
  /** A `NOTICE_TYPE`. */
  readonly notify_type: number;
  readonly creator_id: Id;
  readonly creator_name: string;
  readonly report_id: Id;
  readonly report_date?: string;
  readonly create_time?: string;
  readonly comment_content?: string;
  /** One's own comment that this one answers. */
  readonly reply_to_comment_id?: Id | null;
  /** In whose report one was mentioned. */
  readonly report_creator_name?: string;
};

/** How many of a team have written for a day. */
export type Completion = {
  readonly write_count: number;
  readonly unwrite_count: number;
  readonly write_percent: number;
  readonly can_view_unwrite: boolean;
};
