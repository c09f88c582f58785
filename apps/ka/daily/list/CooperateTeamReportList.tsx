import {useDailyReportListScroll} from '../../hooks/useDailyReportListScroll';
import {cursorAfter, DAILY_LIST_TABS_ENUM, DAILY_REPORT_LIST_TYPE} from './model';
import type {TeamTabProps} from './MyTeamReportTab';
import {ReportList} from './ReportList';
import {ReportSummaryCard} from './ReportSummaryCard';
import {useReportRows} from './useReportRows';

/** The reports of the teams that the user works with. */
export function CooperateTeamReportList({reportDate, readStatus, onScroll}: TeamTabProps) {
  const asked = {type: DAILY_REPORT_LIST_TYPE.COOPERATE_TEAM, readStatus, reportDate};
  const reports = useReportRows(DAILY_LIST_TABS_ENUM.COOPERATE_TEAM, {
    ...asked,
    needDirectSubordinate: false,
  });
  return (
    <ReportList
      reports={reports}
      {...useDailyReportListScroll(onScroll)}
      renderItem={report => (
        <ReportSummaryCard
          dailyReportInfo={report}
          toDetailPageParams={{showReportSwitch: true, switchParams: {...asked, cursor: cursorAfter(report)}}}
        />
      )}
    />
  );
}
