import type {Id} from '@library/core/id';
import {latest} from '@library/core/latest';
import {usePageInFront} from '@library/core/navigation';
import {call, isCancelled, listOf, useSurely} from '@library/shared/http';
import {useWorkToast} from '@library/shared/ui';
import {useLayoutEffect, useRef, useState} from 'react';
import {Toast} from 'vantel';
import {fetch} from '../../api/gateway';
import {useUserType} from '../../hooks/useUserType';
import {dailyGateway} from '../api';
import {commentOn} from './comments';
import type {CommentInputHandle} from './CommentInputPanel';
import {reportDetailEvents} from './events';
import {removeDeletedMentionIds} from './mentions';
import {
  type CommentRequest,
  type DailyReportComment,
  type DailyReportReply,
  DEFAULT_COMMENT_PLACEHOLDER,
  type MentionCandidate,
  type ReplyTarget,
} from './model';
import {loadTalk, type ReportTalk} from './useReport';

type ThreadOptions = {
  reportId: Id | null | undefined;
  commentList: ReportTalk['commentList'];
  changeTalk: (reportId: Id, change: ReportTalk) => void;
  /** Whether the report stands on the page with examples. */
  isCase?: boolean;
};

const allOf = (comments: readonly DailyReportComment[]): readonly DailyReportReply[] =>
  comments.flatMap(comment => [comment, ...listOf(comment.children)]);

/** The handlers for the comments and likes of the report that a page shows. */
export function useReportThread({reportId, commentList, changeTalk, isCase = false}: ThreadOptions) {
  const panel = useRef<CommentInputHandle>(null);
  const {check: isInFront} = usePageInFront();
  const {employeeId} = useUserType();
  const [target, setTarget] = useState<ReplyTarget>();
  const isWriting = useRef(false);
  const shownId = useRef(reportId);
  useLayoutEffect(() => void (shownId.current = reportId), [reportId]);
  const [loads] = useState(latest);
  const during = useWorkToast();

  /** `isQuiet`: after a failure that the user knows of already. */
  const loadComments = async ({isQuiet = false} = {}) => {
    if (!reportId) return;
    const isLatest = loads.start();
    const data = {report_id: reportId};
    const answer = await fetch(dailyGateway.getComment, {data}, {customMessage: isQuiet});
    if (answer && isLatest()) changeTalk(reportId, {commentList: listOf(answer.data.items)});
  };

  /** Without `replied` the comment that was begun goes on, with its own target. */
  const openCommentInput = (replied?: ReplyTarget) => {
    const comment = reportId ? commentOn(reportId) : undefined;
    const answered = replied ?? comment?.get()?.target;
    isWriting.current = true;
    setTarget(answered);
    comment?.write({target: answered});
    panel.current?.show();
  };

  const add = useSurely(
    (comment: CommentRequest, _known: readonly Id[] | undefined) => call(dailyGateway.addComment, comment),
    async ({report_id, comment_content}, known) => {
      // Without the earlier comments, this one can't be told from one with the same words.
      if (!known) return undefined;
      const {items} = (await call(dailyGateway.getComment, {report_id}, {quiet: true})) ?? {};
      return allOf(listOf<DailyReportComment>(items)).some(
        one =>
          !known.includes(one.comment_id) &&
          String(one.creator_id) === String(employeeId) &&
          one.comment_content === comment_content,
      );
    },
    {repeats: true, said: comment => comment, about: ({report_id}) => report_id},
  );
  const onCommentSend = async (text: string) => {
    const content = text.trim();
    if (!reportId || !content) return;
    const comment = commentOn(reportId);
    const data = {
      report_id: reportId,
      comment_content: content,
      reply_to: target?.replyTo ?? 0,
      mention_list: removeDeletedMentionIds(text, comment.get()?.pickedIds ?? []),
    };
    const settle = comment.send();
    let isGivenUp = false;
    const send = async () => {
      const known = commentList && allOf(commentList).map(({comment_id}) => comment_id);
      const isStored = await add(data, known).then(
        () => true,
        (error: unknown) => {
          isGivenUp = isCancelled(error);
          return false;
        },
      );
      settle(isStored);
      if (!isStored) return false;
      reportDetailEvents.collectAddComment(isCase);
      await loadComments();
      return true;
    };
    panel.current?.hide();
    if (await during('发送中...', send())) return void Toast.success('评论成功');
    if (!isGivenUp) Toast.error('评论失败');
    // The text is back in the field, which opens at once unless the user writes or looks at something else.
    if (!isWriting.current && isInFront() && shownId.current === reportId) openCommentInput(target);
  };

  const onDelComment = async (commentId: Id) => {
    if (!(await fetch(dailyGateway.delComment, {data: {comment_id: commentId}})))
      return void loadComments({isQuiet: true});
    reportDetailEvents.collectionDelCommentCK(isCase);
    Toast.success('删除成功');
    await loadComments();
  };

  return {
    openCommentInput,
    onDelComment,
    /** For comments and likes that were missing when the report came. */
    async reloadTalk() {
      if (!reportId) return;
      const isLatest = loads.start();
      const talk = await loadTalk({report_id: reportId});
      if (isLatest()) changeTalk(reportId, talk);
    },
    onLikeListChange(likeList: readonly Id[]) {
      if (reportId) changeTalk(reportId, {likeList});
    },
    /** Props of the panel, which lies over the page. */
    input: {
      ref: panel,
      isCase,
      reportId,
      inputPlaceholder: target ? `回复 ${target.replyName}：` : DEFAULT_COMMENT_PLACEHOLDER,
      onChangeText: (text: string) => reportId && commentOn(reportId).write({text, target}),
      onCommentSend: (text: string) => void onCommentSend(text),
      onHide() {
        isWriting.current = false;
        setTarget(undefined);
      },
      onMention({employee_id}: MentionCandidate) {
        if (!reportId) return;
        const comment = commentOn(reportId);
        comment.write({pickedIds: [...(comment.get()?.pickedIds ?? []), employee_id]});
      },
    },
  };
}

export type ReportThread = ReturnType<typeof useReportThread>;
