import type {Id} from '@library/core/id';
import {latest} from '@library/core/latest';
import {call, listOf} from '@library/shared/http';
import {useCallback, useEffect, useLayoutEffect, useRef, useState} from 'react';
import {orNothing} from '../../api/orNothing';
import {useMount} from '../../hooks/effects';
import {dailyGateway} from '../api';
import type {DailyReportRecord} from '../model/types';
import type {DailyReportComment, ReportQuery} from './model';

/** The comments on a report, and its likes. What couldn't be loaded is missing, not empty. */
export type ReportTalk = {
  readonly commentList?: readonly DailyReportComment[];
  readonly likeList?: readonly Id[];
};

export type ShownReport = ReportTalk & {
  readonly loading: boolean;
  readonly hasFailed: boolean;
  /** Has no `reportId` if nothing was written on that day. */
  readonly reportDetail?: DailyReportRecord;
  /** The day and the writer of the report that is shown or loading, as far as they are known. */
  readonly reportDate?: string;
  readonly creatorId?: Id;
};

const nothing = {
  loading: false,
  hasFailed: false,
  reportDetail: undefined,
  commentList: undefined,
  likeList: undefined,
} satisfies ShownReport;

export async function loadTalk(query: ReportQuery): Promise<ReportTalk> {
  const [comments, likes] = await Promise.all([
    orNothing(call(dailyGateway.getComment, query)),
    orNothing(call(dailyGateway.getLikeList, query)),
  ]);
  return {
    ...(comments && {commentList: listOf(comments.data?.items)}),
    ...(likes && {likeList: listOf(likes.data?.like_creator_id_list)}),
  };
}

type ReportOptions = {
  first: ReportQuery;
  loadDetail: (query: ReportQuery) => Promise<DailyReportRecord | null | undefined>;
  onError?: (error: unknown) => void;
};

/** A report with its comments and likes. Of several that are asked for, the last one is shown. */
export function useReport({first, loadDetail, onError}: ReportOptions) {
  const [report, setReport] = useState<ShownReport>({
    ...nothing,
    loading: true,
    reportDate: first.report_date,
  });
  const [query, setQuery] = useState(first);
  const [loads] = useState(latest);

  async function load(asked: ReportQuery) {
    const isLatest = loads.start();
    setQuery(asked);
    setReport(({reportDate, creatorId}) => ({
      ...nothing,
      loading: true,
      reportDate: asked.report_date ?? reportDate,
      creatorId: asked.creator_id ?? creatorId,
    }));
    const talk = loadTalk(asked);
    let detail: DailyReportRecord | null | undefined;
    let failure: unknown;
    try {
      detail = await loadDetail(asked);
    } catch (error) {
      failure = error ?? new Error('No reason given');
    }
    const around = await talk;
    if (!isLatest()) return;
    if (failure) onError?.(failure);
    setReport(({reportDate, creatorId}) => ({
      ...nothing,
      hasFailed: !!failure,
      ...(detail && {...around, reportDetail: detail}),
      reportDate: detail?.reportDate ?? reportDate,
      creatorId: detail?.creator?.employeeId ?? creatorId,
    }));
  }
  const newest = useRef(load);
  useLayoutEffect(() => {
    newest.current = load;
  });
  const loadReport = useCallback((asked: ReportQuery) => void newest.current(asked), []);
  useMount(() => loadReport(first));
  useEffect(() => () => loads.cancel(), [loads]);

  /** Does nothing if another report is shown by now. */
  const changeTalk = useCallback(
    (reportId: Id, change: ReportTalk) =>
      setReport(shown => (shown.reportDetail?.reportId === reportId ? {...shown, ...change} : shown)),
    [],
  );
  return {report, query, loadReport, reload: () => loadReport(query), changeTalk};
}
