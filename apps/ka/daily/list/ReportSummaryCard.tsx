import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {call} from '@library/shared/http';
import {AvatarRow} from '@library/shared/people';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Tag, Text, type Theme, useTheme, View} from 'vantel';
import {orNothing} from '../../api/orNothing';
import {useCommonContext} from '../../app/CommonContext';
import {DayHeading} from '../../components/DayHeading';
import {dailyGateway} from '../api';
import {reportListEvents} from './events';
import {DAILY_READ_STATUS, type DailyReportListItem, type ReportListQuery} from './model';
import {ReportCreatorInfo} from './ReportCreatorInfo';

export type ReportSummaryCardProps = {
  dailyReportInfo: DailyReportListItem;
  /** A heading above the first report of each day. */
  showDate?: boolean;
  /** The date of the row above. */
  prevDailyReportDate?: string;
  showReadStatusTag?: boolean;
  /** Shows how many of a leader's direct subordinates have written; a tap leads to their reports. */
  showUnderling?: boolean;
  /** The query by which the report's page finds its neighbours. */
  toDetailPageParams?: {
    showReportSwitch?: boolean;
    switchParams?: ReportListQuery & {cursor: string | number};
  };
};

const MOST_AVATARS = 5;

/** The tag "未读" goes as soon as the back end has marked the report as read. */
function useReadStatus({reportId, readStatus}: DailyReportListItem) {
  const {userInfo} = useCommonContext();
  const [known, setKnown] = useState({ofRow: readStatus, status: readStatus});
  if (known.ofRow !== readStatus) setKnown({ofRow: readStatus, status: readStatus});
  const isUnread = known.status === DAILY_READ_STATUS.UNREAD;

  const markRead = async () => {
    const {auth_employee: shown, opt_employee: operator} = userInfo ?? {};
    // A user who looks at another employee's reports leaves them unread.
    if (!isUnread || !shown || String(shown.employee_id) !== String(operator?.employee_id)) return;
    if (await orNothing(call(dailyGateway.readDailyReportInfo, {report_id: reportId})))
      setKnown(({ofRow}) => ({ofRow, status: DAILY_READ_STATUS.READ}));
  };
  return {isUnread, markRead};
}

/** A report in a list: a tap opens it. */
export function ReportSummaryCard({
  dailyReportInfo: report,
  showDate = false,
  prevDailyReportDate,
  showReadStatusTag = true,
  showUnderling = false,
  toDetailPageParams: {showReportSwitch = false, switchParams} = {},
}: ReportSummaryCardProps) {
  const looks = useTheme(cardLooks);
  const {navigateNext} = usePageNavigation<'ka'>();
  const {check: isInFront} = usePageInFront();
  const {isUnread, markRead} = useReadStatus(report);
  const {reportId, reportDate, creatorId, creatorName, deptName, summary} = report;

  const openReport = () => {
    if (!isInFront()) return;
    navigateNext({
      routeName: 'DailyReportDetail',
      params: {reportId, reportDate, showReportSwitch, switchParams},
    });
    void markRead();
  };

  return (
    <View>
      {showDate && <DayHeading date={reportDate} prevDate={prevDailyReportDate} />}
      <View style={looks.card}>
        <Pressable accessibilityRole="button" onPress={openReport}>
          <ReportCreatorInfo
            employeeId={creatorId}
            employeeName={creatorName}
            departmentName={deptName}
            extra={
              <View style={looks.extra}>
                {showReadStatusTag && isUnread && <Tag color="danger">未读</Tag>}
                <Icon name="right" size={12} color={looks.faint.color} />
              </View>
            }
          >
            <Text numberOfLines={2} style={looks.summary}>
              {summary}
            </Text>
          </ReportCreatorInfo>
        </Pressable>
        {showUnderling && !!report.totalCount && <Underlings report={report} />}
      </View>
    </View>
  );
}

function Underlings({report}: {report: DailyReportListItem}) {
  const looks = useTheme(cardLooks);
  const {navigateNext} = usePageNavigation<'ka'>();
  const {check: isInFront} = usePageInFront();
  const {creatorId, creatorName, deptName, reportDate, reportedCount, totalCount} = report;
  const reported = report.reportedDirectSubordinateEmpIdList ?? [];

  const openTheirs = () => {
    if (!isInFront()) return;
    reportListEvents.collectUnderlyingCk();
    navigateNext({
      routeName: 'DailyReportListUnderlying',
      key: `DailyReportListUnderlying_${creatorId}`,
      params: {employeeId: creatorId, employeeName: creatorName, deptName, reportDate},
    });
  };
  return (
    <Pressable accessibilityRole="button" style={looks.underlings} onPress={openTheirs}>
      <Text style={[looks.small, looks.label]}>直属下级</Text>
      <AvatarRow employeeIds={reported} most={MOST_AVATARS} />
      <Text style={looks.small}>
        {`${reported.length > MOST_AVATARS ? '... ' : ''}已完成 ${reportedCount ?? 0}/${totalCount}`}
      </Text>
      <Icon name="right" size={12} color={looks.faint.color} />
    </Pressable>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      padding: theme.padding_md,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_bg_white,
    },
    extra: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xs},
    faint: {color: theme.color_text_placeholder},
    summary: {
      color: theme.color_text_content,
      fontSize: theme.font_size_h5,
      lineHeight: theme.line_height_h5,
    },
    underlings: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_xs,
      marginTop: theme.padding_md,
      paddingTop: theme.padding_md,
      borderTopWidth: theme.border_width_light,
      borderColor: theme.color_divider_line,
    },
    small: {color: theme.color_text_content, fontSize: theme.font_size_h6, lineHeight: theme.line_height_h6},
    label: {flex: 1},
  });
