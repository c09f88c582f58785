import {Container} from '@library/components';
import {useToday} from '@library/core/today';
import {useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';
import {dailyGateway} from '../../daily/api';
import {CommentInputPanel} from '../../daily/detail/CommentInputPanel';
import {reportDetailEvents} from '../../daily/detail/events';
import {ReportBody} from '../../daily/detail/ReportBody';
import {ReportSwitch, SWITCH_MODE} from '../../daily/detail/ReportSwitch';
import {useReport} from '../../daily/detail/useReport';
import {useReportThread} from '../../daily/detail/useReportThread';
import type {DailyReportRecord} from '../../daily/model/types';

const none: readonly DailyReportRecord[] = [];

/** Examples of good reports. */
export function DailyReportCase() {
  const {data, state} = useRequest({
    request: async () => (await call(dailyGateway.getDailyCaseList))?.items,
    defaultData: none,
    trigger: [],
  });
  return (
    <Container title="日报示例">
      <LoadState
        {...state}
        failedText="获取数据失败"
        retryText="刷新"
        isEmpty={data.length === 0}
        emptyText="暂无日报"
        style={styles.fill}
      >
        <Examples reports={data} />
      </LoadState>
    </Container>
  );
}

function Examples({reports}: {reports: readonly DailyReportRecord[]}) {
  // The comments' times name the day, so they change at midnight.
  useToday();
  const {report, query, loadReport, reload, changeTalk} = useReport({
    first: {report_id: reports[0]?.reportId ?? undefined},
    loadDetail: async ({report_id}) => reports.find(({reportId}) => reportId === report_id),
  });
  const reportId = report.reportDetail?.reportId;
  const thread = useReportThread({reportId, commentList: report.commentList, changeTalk, isCase: true});
  return (
    <View style={styles.fill}>
      <ReportBody isCase report={report} thread={thread} onRetry={reload} />
      <ReportSwitch
        mode={SWITCH_MODE.STATIC}
        switchList={reports.flatMap(({reportId: id, creator}) =>
          id ? {reportId: id, creatorName: creator?.employeeName} : [],
        )}
        currReportId={query.report_id}
        isSwitching={report.loading}
        onSwitch={next => {
          reportDetailEvents.collectReportSwitchCk(true);
          loadReport({report_id: next});
        }}
      />
      <CommentInputPanel {...thread.input} />
    </View>
  );
}

const styles = StyleSheet.create({fill: {flex: 1}});
