import {useUserType} from '../../hooks/useUserType';
import {useReportChanges} from '../changes';
import {DAILY_LIST_TABS_ENUM, DAILY_REPORT_LIST_TYPE} from './model';
import {ReportList} from './ReportList';
import {ReportSummaryCard} from './ReportSummaryCard';
import {useReportRows} from './useReportRows';

type MySendReportListProps = {
  /** Chosen for the other lists: another day only loads this one again. */
  reportDate: string;
};

const mine = {type: DAILY_REPORT_LIST_TYPE.SEND, needDirectSubordinate: false};

/** The user's own reports, of all days. */
export function MySendReportList({reportDate}: MySendReportListProps) {
  const {isFrontLine} = useUserType();
  const reports = useReportRows(DAILY_LIST_TABS_ENUM.MY_SEND, mine, {
    refresh: [reportDate, isFrontLine],
    changes: useReportChanges(),
  });
  return (
    <ReportList
      reports={reports}
      renderItem={(report, at, rows) => (
        <ReportSummaryCard
          showDate
          showReadStatusTag={false}
          dailyReportInfo={report}
          prevDailyReportDate={rows[at - 1]?.reportDate}
        />
      )}
    />
  );
}
