import type {Id} from '@library/core/id';
import type {FoundEmployee} from '../../app/api';

/** An answer below a comment. */
export type DailyReportReply = {
  readonly comment_id: Id;
  readonly creator_id: Id;
  readonly creator_name: string;
  /** The text, with mentions as `mentions.ts` writes them. */
  readonly comment_content?: string | null;
  readonly create_time: string;
  /** The person answered, where that isn't the writer of the first comment. */
  readonly reply_to_employee_name?: string;
};

export type DailyReportComment = DailyReportReply & {readonly children?: readonly DailyReportReply[] | null};

/** The comment that the next one answers. */
export type ReplyTarget = {readonly replyName: string; readonly replyTo: Id};

export type CommentRequest = {
  report_id: Id;
  comment_content: string;
  /** A comment's id; 0 for a new one. */
  reply_to: Id;
  mention_list: readonly Id[];
};

/** A report by its id, or by its day and writer. */
export type ReportQuery = {
  readonly report_id?: Id;
  readonly report_date?: string;
  readonly creator_id?: Id;
};

/** A report before or after the shown one in the list that it was opened from. */
export type SwitchNeighbour = {readonly reportId: Id; readonly creatorName?: string};

export type MentionCandidate = FoundEmployee;

/** The report can't be read any more, as the comment through which it could be is gone. */
export const NO_AUTH_BASE_COMMENT_CODE = 8020;

export const DEFAULT_COMMENT_PLACEHOLDER = '输入@，一起讨论吧 ~';

/** Why a message of the messenger opens a report. */
export const TIRREL_SCENE = {REPLY_COMMENT: 'replyComment'} as const;
