import type {Id} from '@library/core/id';
import {useStoredValues} from '@library/shared/data';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {ALL_LEVEL_VALUE} from '../../hooks/deptTree';
import {useDailyReportListScroll} from '../../hooks/useDailyReportListScroll';
import {useUserType} from '../../hooks/useUserType';
import {useReportChanges} from '../changes';
import {useDailyReportContext} from './DailyReportContext';
import {cursorAfter, DAILY_LIST_TABS_ENUM, DAILY_REPORT_LIST_TYPE, getFilterCacheKey} from './model';
import {ReportList} from './ReportList';
import {ReportSummaryCard} from './ReportSummaryCard';
import {CompletionDial} from './team/CompletionDial';
import {type DeptLevel, DeptLevelFilter} from './team/DeptLevelFilter';
import {FollowedProjectEntry} from './team/FollowedProjectEntry';
import {useReportDepts} from './team/useReportDepts';
import {useReportRows} from './useReportRows';

export type TeamTabProps = {
  reportDate: string;
  /** A `DAILY_READ_STATUS`. */
  readStatus: number;
  /** Gets the distance by which the header above has slid away. */
  onScroll: (offset: number) => void;
};

type MyTeamReportTabProps = TeamTabProps & {
  /** Another tab covers this one, whose open drop-down must close. */
  isHidden?: boolean;
};

/** Leaders can choose a department, and see how many of its people have written. */
export const MyTeamReportTab = ({isHidden = false, ...tab}: MyTeamReportTabProps) =>
  useUserType().isFrontLine ? <TeamReports {...tab} /> : <LeaderTab {...tab} isHidden={isHidden} />;

function LeaderTab({isHidden, ...tab}: TeamTabProps & {isHidden: boolean}) {
  const {employeeId = ''} = useUserType();
  const {defaultDeptId, defaultDeptLoading, reloadDefaultDept} = useDailyReportContext();
  const depts = useReportDepts();
  const {values: chosen, change} = useStoredValues<{deptId?: Id | null; level: number}>(
    getFilterCacheKey(employeeId),
    {deptId: null, level: ALL_LEVEL_VALUE},
  );
  const isReady = !!chosen && !depts.deptLoading && !defaultDeptLoading;
  // The stored department may be gone by now, or have fewer levels.
  const dept = chosen?.deptId ? depts.deptDict[chosen.deptId] : undefined;
  const known: DeptLevel = {
    deptId: dept?.value ?? defaultDeptId,
    level: chosen && dept && chosen.level < dept.reverseDepth ? chosen.level : ALL_LEVEL_VALUE,
  };
  // As long as the departments couldn't be loaded, the stored choice stays.
  const scope = depts.hasFailed && chosen?.deptId ? {deptId: chosen.deptId, level: chosen.level} : known;
  return (
    <>
      <DeptLevelFilter
        depts={depts}
        value={scope}
        isHidden={isHidden}
        onValueChange={({deptId = null, level}) => void change({deptId, level})}
      />
      {isReady ? (
        <TeamReports
          {...tab}
          scope={scope}
          onRetryDept={scope.deptId === undefined ? reloadDefaultDept : undefined}
        />
      ) : (
        <LoadingDots />
      )}
    </>
  );
}

type TeamReportsProps = TeamTabProps & {scope?: DeptLevel; onRetryDept?: (() => void) | undefined};

function TeamReports({reportDate, readStatus, onScroll, scope, onRetryDept}: TeamReportsProps) {
  const asked = {type: DAILY_REPORT_LIST_TYPE.MY_TEAM, readStatus, reportDate, ...scope};
  const [pulls, setPulls] = useState(0);
  const reports = useReportRows(
    DAILY_LIST_TABS_ENUM.MY_TEAM,
    {...asked, needDirectSubordinate: true},
    {
      // The counts load by themselves the first time.
      onRefresh: () => reports.answer && setPulls(pulls + 1),
    },
  );
  // The counts include the user's own report.
  const refresh = [pulls, useReportChanges()];
  return (
    <ReportList
      reports={reports}
      {...useDailyReportListScroll(onScroll)}
      renderHeader={() =>
        scope && (
          <View style={styles.summary}>
            <CompletionDial {...scope} reportDate={reportDate} refresh={refresh} onRetryDept={onRetryDept} />
            <FollowedProjectEntry deptId={scope.deptId} reportDate={reportDate} refresh={refresh} />
          </View>
        )
      }
      renderItem={report => (
        <ReportSummaryCard
          showUnderling
          dailyReportInfo={report}
          toDetailPageParams={{showReportSwitch: true, switchParams: {...asked, cursor: cursorAfter(report)}}}
        />
      )}
    />
  );
}

function LoadingDots() {
  const looks = useTheme(dotLooks);
  return (
    <View accessibilityRole="image" accessibilityLabel="加载中" style={looks.row}>
      {[0, 1, 2].map(at => (
        <View key={at} style={looks.dot} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({summary: {gap: 12, marginBottom: 12}});

const dotLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', justifyContent: 'center', gap: 5, paddingVertical: 24},
    dot: {width: 5, height: 5, borderRadius: 3, backgroundColor: theme.color_brand_primary},
  });
