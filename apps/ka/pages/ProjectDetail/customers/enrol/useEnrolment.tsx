/*
 * Takes a change of enrolment from the press of a button to the request. The recommended tasks are
 * loaded in advance, so `start` can decide at once whether to send, to open the modal or to ask in
 * a dialog. These ways all end in `submit`, which calls `onDone` only if the request succeeded.
 * The caller has to render `modal`, or the question about other activities never appears.
 */
import {useOneAtATime, useRequest} from '@library/shared/data';
import {enumLabel} from '@library/shared/enums';
import {call, failureText, isCancelled, listOf, tellFailure} from '@library/shared/http';
import {useState} from 'react';
import {Dialog} from 'vantel';
import {LandscapeToast} from '../../../../components/landscape';
import {projectApi} from '../../../../projects/api';
import {CUSTOMER_STATISTICS_DIMENSION} from '../../../../projects/constants';
import type {ProjectIssue} from '../../../../projects/record';
import type {RowKey} from '../table/useSelectColumn';
import {canEnrol, convertEnrollReq, refusalOf} from './enrolment';
import {RecommendEnrollModal} from './RecommendEnrollModal';

const SYNCING = '正在同步你的报名请求，预计1~3分钟完成';

const noIssues: readonly ProjectIssue[] = [];

/** The tasks of other activities that are recommended with this one. */
export function useRelateIssueList(assignedTaskId: number | undefined) {
  const {data, isLoading, error, reload} = useRequest<readonly ProjectIssue[]>({
    // `skip` tells the compiler nothing, so the test here narrows the id to a number for the call.
    request: async () =>
      assignedTaskId === undefined
        ? noIssues
        : listOf<ProjectIssue>(await call(projectApi.getRelateIssueList, {assignedTaskId})),
    defaultData: noIssues,
    trigger: [assignedTaskId],
    skip: assignedTaskId === undefined,
    onError: tellFailure,
  });
  // Without an id nothing counts as loading; otherwise `start` would open the modal for a list
  // that isn't requested.
  return {
    relateIssueLoading: isLoading && assignedTaskId !== undefined,
    relateIssueList: data,
    /** Loads the list again; only given if that has failed. */
    onRetry: error === undefined ? undefined : () => void reload(),
  };
}

type EnrolmentOptions = {
  /** The project's own task for enrolling. */
  enrollIssue: ProjectIssue | undefined;
  customerItemType: number;
  landSpaceScreen?: boolean;
  onDone: (isEnroll: boolean) => void;
};

type Wish = {isEnroll: boolean; keys: readonly RowKey[]};

/** Enrols customers or takes it back. If other activities are recommended with it, it asks first which to include. */
export function useEnrolment({
  enrollIssue,
  customerItemType,
  landSpaceScreen = false,
  onDone,
}: EnrolmentOptions) {
  const taskId = enrollIssue?.assignedTaskId;
  // Checked as for enrolling, so only kind and status count: the list is also loaded if the task
  // can't be cancelled.
  const canStart = canEnrol(customerItemType) && !refusalOf(enrollIssue, true);
  const related = useRelateIssueList(canStart ? taskId : undefined);
  const [wish, setWish] = useState<Wish & {isAsking: boolean}>({isEnroll: true, keys: [], isAsking: false});

  const [change, isSending] = useOneAtATime(async ({isEnroll, keys}: Wish, others: readonly number[]) => {
    // Checked at the time of sending, as the modal may have been open for a while. `start` also
    // relies on it to tell the user why a change is refused.
    const refusal = refusalOf(enrollIssue, isEnroll);
    if (refusal || taskId === undefined) {
      LandscapeToast.info(refusal ?? '', landSpaceScreen);
      return false;
    }
    const operation = isEnroll ? projectApi.enroll : projectApi.cancelEnroll;
    // The own task comes first and duplicates are dropped: task 5 with others [5, 7] gives [5, 7].
    const assignedTaskIds = [...new Set([taskId, ...others])];
    try {
      await call(operation, convertEnrollReq({assignedTaskIds, selectedRowKeys: keys, customerItemType}));
      if (isEnroll) LandscapeToast.success(SYNCING, landSpaceScreen, {duration: 3000});
      else LandscapeToast.success('取消报名成功', landSpaceScreen);
      return true;
    } catch (error) {
      // A cancelled request shows no message but still counts as not done.
      if (!isCancelled(error)) LandscapeToast.error(failureText(error), landSpaceScreen);
      return false;
    }
  });

  async function submit(asked: Wish, others: readonly number[]) {
    // Called outside of `change`, which must have ended: what the page shows next can be pressed at once.
    if (await change(asked, others)) onDone(asked.isEnroll);
  }

  // Only the flag changes, so the modal's texts don't switch while it closes.
  const close = () => setWish(now => ({...now, isAsking: false}));
  return {
    isSending,
    start(isEnroll: boolean, keys: readonly RowKey[]) {
      const isOver = refusalOf(enrollIssue, isEnroll) !== undefined;
      const {relateIssueLoading, relateIssueList, onRetry} = related;
      // Also true while loading or after a failure, since it isn't known then whether something is
      // recommended; the modal shows the spinner or the retry.
      const mayAsk = relateIssueLoading || relateIssueList.length > 0 || onRetry;
      const send = () => void submit({isEnroll, keys}, []);
      // With nothing to recommend, cancelling for one customer is sent at once, but for three it
      // is confirmed first.
      if (!isOver && mayAsk) setWish({isEnroll, keys, isAsking: true});
      else if (isOver || isEnroll || keys.length === 1) send();
      else {
        const kind = enumLabel(CUSTOMER_STATISTICS_DIMENSION, customerItemType);
        Dialog.confirm({content: `确认取消${keys.length}个${kind}的报名？`, onOk: send});
      }
    },
    modal: (
      <RecommendEnrollModal
        {...related}
        visible={wish.isAsking}
        isEnroll={wish.isEnroll}
        landSpaceScreen={landSpaceScreen}
        onClose={close}
        onConfirm={others => {
          // `wish` is the value of this render, so closing first doesn't lose its keys.
          close();
          void submit(wish, others);
        }}
      />
    ),
  };
}
