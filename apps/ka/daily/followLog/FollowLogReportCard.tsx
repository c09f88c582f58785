import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useMemo} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {DayHeading} from '../../components/DayHeading';
import {MISSING} from '../../text/values';
import {ReportCreatorInfo} from '../list/ReportCreatorInfo';
import {ExpandableBlocks} from './ExpandableBlocks';
import {linesOf, type ProjectFollowCard} from './model';
import {ReportContentBlocks} from './ReportContentBlocks';

type FollowLogReportCardProps = {
  data: ProjectFollowCard;
  /** The date of the row above. */
  prevDailyReportDate?: string;
};

/** What a report says about a project; a tap opens the report. */
export function FollowLogReportCard({data, prevDailyReportDate}: FollowLogReportCardProps) {
  const looks = useTheme(cardLooks);
  const {navigateNext} = usePageNavigation<'ka'>();
  const {check: isInFront} = usePageInFront();
  const {report_id: reportId, report_date: reportDate} = data;
  const content = useMemo(() => linesOf(data.card), [data.card]);
  const openReport = () => {
    if (!isInFront()) return;
    navigateNext({routeName: 'DailyReportDetail', params: {reportId, reportDate, showReportSwitch: false}});
  };
  return (
    <View>
      <DayHeading date={reportDate} prevDate={prevDailyReportDate} />
      {/* Not marked as a button, as there is one in it. */}
      <Pressable style={looks.card} onPress={openReport}>
        <ReportCreatorInfo
          employeeId={data.creator_id}
          employeeName={data.creator_name}
          departmentName={data.department_name}
          extra={<Icon name="right" size={12} color={looks.arrow.color} />}
        >
          {content.length > 0 ? (
            <ExpandableBlocks>
              <ReportContentBlocks content={content} />
            </ExpandableBlocks>
          ) : (
            <Text style={looks.missing}>{MISSING}</Text>
          )}
        </ReportCreatorInfo>
      </Pressable>
    </View>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {
      padding: theme.padding_md,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_bg_white,
    },
    arrow: {color: theme.color_text_placeholder},
    missing: {color: theme.color_text_title, ...fonts.h5},
  });
