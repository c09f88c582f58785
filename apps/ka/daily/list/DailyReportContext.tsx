import type {Id} from '@library/core/id';
import {useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {createContext, type ReactNode, useContext, useState} from 'react';
import {noDepts} from '../../hooks/deptTree';
import type {DeptState} from '../../hooks/useDept';
import {dailyGateway} from '../api';
import {DAILY_READ_STATUS, type DailyReportListItem, type ReportListQuery} from './model';
import {useReportDepts} from './team/useReportDepts';

/** Rows with the query that they answer: they don't count for another day or filter. */
export type HeldReports = {
  readonly query?: ReportListQuery;
  readonly rows: readonly DailyReportListItem[];
};
/** The rows of each tab, and of each leader's direct subordinates. */
export type ReportFactory = Readonly<Record<string, HeldReports>>;

export type DailyReportContextValue = DeptState & {
  readonly reportFactory: ReportFactory;
  updateReportFactory(key: string, held: HeldReports): void;
  /** Changes all lists at once: `setReportFactory(withReadReport(reportId))`. */
  setReportFactory(change: (latest: ReportFactory) => ReportFactory): void;
  /** When the user's own reports have last changed. */
  readonly mySendListRefreshFlag: number;
  /** Makes the list page show the user's own reports, and load them again. */
  updateMySendListRefreshFlag(): void;
  readonly defaultDeptId?: number;
  readonly defaultDeptLoading: boolean;
  /** Loads the department again; only given after a failure. */
  readonly reloadDefaultDept?: () => void;
};

const noReports: ReportFactory = {
  my_team: {rows: []},
  cooperate_team: {rows: []},
  my_send: {rows: []},
};

export const DailyReportContext = createContext<DailyReportContextValue>({
  ...noDepts,
  reportFactory: noReports,
  updateReportFactory: () => {},
  setReportFactory: () => {},
  mySendListRefreshFlag: 0,
  updateMySendListRefreshFlag: () => {},
  deptLoading: true,
  defaultDeptLoading: true,
});

export const useDailyReportContext = () => useContext(DailyReportContext);

/** Marks a report as read in all lists. */
export const withReadReport =
  (reportId: Id) =>
  (lists: ReportFactory): ReportFactory => {
    const isUnread = (row: DailyReportListItem) =>
      String(row.reportId) === String(reportId) && row.readStatus === DAILY_READ_STATUS.UNREAD;
    if (!Object.values(lists).some(({rows}) => rows.some(isUnread))) return lists;
    const read = (row: DailyReportListItem) =>
      isUnread(row) ? {...row, readStatus: DAILY_READ_STATUS.READ} : row;
    return Object.fromEntries(
      Object.entries(lists).map(([key, held]) => [key, {...held, rows: held.rows.map(read)}]),
    );
  };

/**
 * What the pages of daily reports share while the app runs: their lists are still there when a page is opened again.
 */
export function DailyReportContextWrapper({children}: {children: ReactNode}) {
  const [reportFactory, setReportFactory] = useState(noReports);
  const [mySendListRefreshFlag, setRefreshFlag] = useState(0);
  const depts = useReportDepts();
  const {
    data: defaultDeptId,
    isLoading: defaultDeptLoading,
    error,
    reload,
  } = useRequest<number>({
    request: async () => (await call(dailyGateway.getDailyDefaultDeptId))?.dept_id,
    trigger: [],
  });
  const value: DailyReportContextValue = {
    ...depts,
    defaultDeptId,
    defaultDeptLoading,
    ...(error !== undefined && {reloadDefaultDept: () => void reload()}),
    reportFactory,
    updateReportFactory: (key, held) => setReportFactory(latest => ({...latest, [key]: held})),
    setReportFactory,
    mySendListRefreshFlag,
    updateMySendListRefreshFlag: () => setRefreshFlag(Date.now()),
  };
  return <DailyReportContext.Provider value={value}>{children}</DailyReportContext.Provider>;
}
