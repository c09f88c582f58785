import type {Id} from '@library/core/id';

/** A report as the lists show it. */
export type DailyReportListItem = {
  readonly reportId: Id;
  readonly reportDate: string;
  readonly creatorId: Id;
  readonly creatorName: string;
  /** The names from the top department down, with "-" between them. */
  readonly deptName?: string;
  readonly summary?: string;
  /** A `DAILY_READ_STATUS`. */
  readonly readStatus?: number;
  /** The writer's direct subordinates: those who have written for that day, their number, and the number of all. */
  readonly reportedDirectSubordinateEmpIdList?: readonly Id[] | null;
  readonly reportedCount?: number;
  readonly totalCount?: number;
  /** Only set in rows that a search has found. */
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

/** The kinds of lists that the back end knows. */
export const DAILY_REPORT_LIST_TYPE = {
  SEND: 1,
  /** The reports of one leader's direct subordinates. */
  UNDERLYING: 2,
  MY_TEAM: 3,
  COOPERATE_TEAM: 4,
} as const;

export const DAILY_READ_STATUS = {
  /** In a query: all reports; in a report: the user's own, which needn't be read. */
  NO_NEED: 0,
  READ: 1,
  UNREAD: 2,
} as const;

/**
 * A query for the list service, without the place in the list. The neighbours of a report are found by the same query.
 */
export type ReportListQuery = {
  readonly type: number;
  readonly needDirectSubordinate?: boolean;
  readonly readStatus?: number;
  readonly reportDate?: string;
  readonly empId?: Id;
  readonly deptId?: Id;
  readonly level?: number;
};

/** The cursor that continues a list after a row. */
export const cursorAfter = (row: Pick<DailyReportListItem, 'reportDate' | 'reportId'> | undefined): string =>
  row ? `${row.reportDate}_${row.reportId}` : '';

/** Leaves out the topmost department, which is the same for everybody. */
export function spliceFirstDept(name?: string | null): string {
  const [first = '', ...below] = (name ?? '').split('-');
  return below.length > 0 ? below.join('-') : first;
}

/** The title of the page with the reports of a leader's direct subordinates. */
export const underlingsOf = (leader = '') => `${leader && `${leader}的`}直属下级`;

/** The storage key for the department that a leader has chosen for his team's list. */
export const getFilterCacheKey = (key: Id) => `${key}_daily_filter`;

/** A report as the search answers it. */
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

/** A like, comment or mention around the user's reports and comments. */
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
  /** The user's own comment that this one answers. */
  readonly reply_to_comment_id?: Id | null;
  /** The writer of the report in which the user was mentioned. */
  readonly report_creator_name?: string;
};

/** How many members of a team have written for a day. */
export type Completion = {
  readonly write_count: number;
  readonly unwrite_count: number;
  readonly write_percent: number;
  readonly can_view_unwrite: boolean;
};
