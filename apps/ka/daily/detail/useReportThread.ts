import type {Id} from '@library/core/id';
import {latest} from '@library/core/latest';
import {call, isCancelled, listOf, useSurely} from '@library/shared/http';
import {useWorkToast} from '@library/shared/ui';
import {useRef, useState} from 'react';
import {Toast} from 'vantel';
import {orNothing} from '../../api/orNothing';
import {useUserType} from '../../hooks/useUserType';
import {dailyGateway} from '../api';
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
  const {employeeId} = useUserType();
  /** The comment that is being written below each report. */
  const [texts, setTexts] = useState<Readonly<Record<Id, string>>>({});
  const [target, setTarget] = useState<ReplyTarget>();
  const pickedIds = useRef<readonly Id[]>([]);
  const [loads] = useState(latest);
  const during = useWorkToast();

  /** `isQuiet`: after a failure that the user knows of already. */
  const loadComments = async ({isQuiet = false} = {}) => {
    if (!reportId) return;
    const isLatest = loads.start();
    const asked = call(dailyGateway.getComment, {report_id: reportId}, {quiet: isQuiet});
    const answer = await orNothing(asked);
    if (answer && isLatest()) changeTalk(reportId, {commentList: listOf(answer.data?.items)});
  };

  const openCommentInput = (replied?: ReplyTarget) => {
    setTarget(replied);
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
  );
  const onCommentSend = async (text: string) => {
    const content = text.trim();
    if (!reportId || !content) return;
    const picked = pickedIds.current;
    const comment = {
      report_id: reportId,
      comment_content: content,
      reply_to: target?.replyTo ?? 0,
      mention_list: removeDeletedMentionIds(text, picked),
    };
    const known = commentList && allOf(commentList).map(({comment_id}) => comment_id);
    const send = async () => {
      await add(comment, known);
      // Who was picked meanwhile belongs to the next comment.
      pickedIds.current = pickedIds.current.slice(picked.length);
      reportDetailEvents.collectAddComment(isCase);
      await loadComments();
    };
    panel.current?.hide();
    setTexts(all => ({...all, [reportId]: ''}));
    try {
      await during('发送中...', send());
      Toast.success('评论成功');
    } catch (error) {
      setTexts(all => ({...all, [reportId]: all[reportId] || text}));
      if (!isCancelled(error)) Toast.error('评论失败');
    }
  };

  const onDelComment = async (commentId: Id) => {
    if (!(await orNothing(call(dailyGateway.delComment, {comment_id: commentId}))))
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
      inputPlaceholder: target ? `回复 ${target.replyName}：` : DEFAULT_COMMENT_PLACEHOLDER,
      text: (reportId && texts[reportId]) || '',
      onChangeText(text: string) {
        if (reportId) setTexts(all => ({...all, [reportId]: text}));
      },
      onCommentSend: (text: string) => void onCommentSend(text),
      onMention: ({employee_id}: MentionCandidate) =>
        void (pickedIds.current = [...pickedIds.current, employee_id]),
    },
  };
}

export type ReportThread = ReturnType<typeof useReportThread>;
