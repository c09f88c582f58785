import {LoadState} from '@library/shared/ui';
import type {Ref} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {type Theme, useTheme} from 'vantel';
import {webStyle} from 'vantel/inner';
import {ReportCommentList} from './ReportCommentList';
import {ReportLikeBar} from './ReportLikeBar';
import {SWITCH_ROOM} from './ReportSwitch';
import {ReportView} from './ReportView';
import type {ShownReport} from './useReport';
import type {ReportThread} from './useReportThread';

type ReportBodyProps = {
  report: ShownReport;
  thread: ReportThread;
  onRetry: () => void;
  scrollViewRef?: Ref<ScrollView>;
  isCase?: boolean;
};

/** A report, what is said about it, and what stands there without one. */
export function ReportBody({report, thread, onRetry, scrollViewRef, isCase}: ReportBodyProps) {
  const looks = useTheme(bodyLooks);
  const {loading, hasFailed, reportDetail, commentList, likeList} = report;
  const {openCommentInput, onDelComment, onLikeListChange, reloadTalk} = thread;
  const reportId = reportDetail?.reportId;
  return (
    <LoadState
      isLoading={loading}
      hasFailed={hasFailed}
      failedText="获取数据失败"
      retryText="刷新"
      isEmpty={!reportId}
      emptyText="暂无日报"
      style={looks.state}
      onRetry={onRetry}
    >
      <ScrollView ref={scrollViewRef} style={looks.scroller} contentContainerStyle={looks.content}>
        {reportDetail && (
          <ReportView report={reportDetail} openCommentInput={openCommentInput} isCase={isCase} />
        )}
        <ReportLikeBar
          reportId={reportId}
          likeList={likeList}
          onLikeListChange={onLikeListChange}
          openCommentInput={openCommentInput}
          isCase={isCase}
        />
        {(!commentList || !likeList) && (
          <LoadState
            isSmall
            hasFailed
            failedText="评论或点赞加载失败，请"
            retryText="刷新"
            style={looks.missing}
            onRetry={() => void reloadTalk()}
          />
        )}
        <ReportCommentList
          commentList={commentList ?? []}
          openCommentInput={openCommentInput}
          onDelComment={onDelComment}
        />
      </ScrollView>
    </LoadState>
  );
}

const bodyLooks = (theme: Theme) =>
  StyleSheet.create({
    state: {flex: 1},
    missing: {minHeight: 36},
    // What the Tab key comes to isn't left below the switch.
    scroller: webStyle({scrollPaddingBottom: SWITCH_ROOM + 12}),
    content: {gap: theme.padding_md, padding: theme.padding_md, paddingBottom: SWITCH_ROOM + 12},
  });
