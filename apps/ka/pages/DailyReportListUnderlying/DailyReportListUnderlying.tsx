import {Container} from '@library/components';
import {useRouteParams} from '@library/core/navigation';
import {useToday} from '@library/core/today';
import {StyleSheet} from 'react-native';
import {Placeholder, Text, type Theme, useTheme, View} from 'vantel';
import {DAILY_REPORT_LIST_TYPE, spliceFirstDept, underlingsOf} from '../../daily/list/model';
import {ReportList} from '../../daily/list/ReportList';
import {ReportSummaryCard} from '../../daily/list/ReportSummaryCard';
import {useReportRows} from '../../daily/list/useReportRows';
import {dayOf, formatDateWithWeeks} from '../../text/days';

/** A leader's direct subordinates, with what they have written for a day. */
export function DailyReportListUnderlying() {
  const looks = useTheme(pageLooks);
  const {employeeId, employeeName, deptName, ...params} = useRouteParams<'ka', 'DailyReportListUnderlying'>();
  // The line above the list names the day, so it changes at midnight.
  useToday();
  const reportDate = dayOf(params.reportDate);
  const asked = {type: DAILY_REPORT_LIST_TYPE.UNDERLYING, reportDate, empId: employeeId};
  const reports = useReportRows(
    `underlying_${employeeId}`,
    {...asked, needDirectSubordinate: true},
    {skip: !employeeId},
  );
  return (
    <Container title={underlingsOf(employeeName)}>
      <View style={looks.tip}>
        <Text numberOfLines={1} ellipsizeMode="middle" style={[looks.text, looks.dept]}>
          {spliceFirstDept(deptName)}
        </Text>
        {reportDate && <Text style={looks.text}>{formatDateWithWeeks(reportDate)}</Text>}
      </View>
      {employeeId ? (
        <ReportList
          reports={reports}
          isUnderButton={false}
          renderItem={report => (
            <ReportSummaryCard
              showUnderling
              dailyReportInfo={report}
              toDetailPageParams={{
                showReportSwitch: true,
                switchParams: {...asked, cursor: report.reportId},
              }}
            />
          )}
        />
      ) : (
        <Placeholder title="暂无日报" />
      )}
    </Container>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    tip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_md,
      paddingHorizontal: theme.padding_md,
      paddingTop: theme.padding_md,
    },
    text: {
      color: theme.color_text_content,
      fontSize: theme.font_size_h6,
      lineHeight: theme.line_height_h6,
    },
    dept: {flex: 1},
  });
