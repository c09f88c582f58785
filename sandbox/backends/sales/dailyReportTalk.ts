import type {ItemList} from '../../../apps/ka/api/gateway';
import type {dailyGateway, NewDataLight} from '../../../apps/ka/daily/api';
import type {DailyReportComment, DailyReportReply} from '../../../apps/ka/daily/detail/model';
import type {DailyReportNotice} from '../../../apps/ka/daily/list/model';
import {type Answer, type AnswerTo, type Call, type Kind, Refusal, strict} from '../../backend';
import {
  type Comment,
  commentsOn,
  dailyReportsIn,
  findReport,
  type Like,
  receiverIds,
  reportBook,
} from '../../world/dailyReports';
import {writeTime} from '../../world/dates';
import {findPerson, type Person} from '../../world/people';
import {colleague} from '../../kinds/business';
import {commentOn, dailyReport, dayOfReport, mentioned, ownComment} from '../../kinds/reports';
import {day, page} from '../../kinds/values';
import {readableReport, reportOfDay} from '../planning/dailyReports';

/** The report that a call names, by id or by day and author; `undefined` if there is none. */
function reportIn(call: Call) {
  const {report_id, report_date, creator_id} = call.body;
  const report = report_id ? findReport(call.world, report_id) : reportOfDay(call, report_date, creator_id);
  return report && readableReport(call, report);
}

function reportTalkedOf(call: Call) {
  const report = reportIn(call);
  if (!report) throw new Refusal(404, '日报不存在');
  return report;
}

/** Comments have two levels: an answer to an answer stands in the list of the first comment. */
const thread = (call: Call): ItemList<DailyReportComment> => {
  const report = reportIn(call);
  const comments = report ? commentsOn(call.world, report.id) : [];
  const find = (id: number) => comments.find(comment => comment.id === id);
  const rootOf = (comment: Comment): Comment => {
    const above = find(comment.replyTo);
    return above ? rootOf(above) : comment;
  };
  const told = (comment: Comment): DailyReportReply => {
    const answered = find(comment.replyTo);
    return {
      comment_id: comment.id,
      creator_id: comment.creatorId,
      creator_name: findPerson(comment.creatorId)?.name ?? '',
      comment_content: comment.content,
      create_time: writeTime(comment.at, 19),
      reply_to_employee_name: answered?.replyTo ? findPerson(answered.creatorId)?.name : undefined,
    };
  };
  return {
    items: comments
      .filter(comment => rootOf(comment) === comment)
      .map((first): DailyReportComment => ({
        ...told(first),
        children: comments.filter(comment => comment !== first && rootOf(comment) === first).map(told),
      })),
  };
};

const addComment: Answer = call => {
  const {comment_content, reply_to, mention_list} = call.body;
  const report = reportTalkedOf(call);
  const isAnswer = Number(reply_to) > 0;
  if (isAnswer && !commentsOn(call.world, report.id).some(({id}) => id === Number(reply_to)))
    throw new Refusal(404, '评论已被删除');
  const content = String(comment_content ?? '').trim();
  if (!content) throw new Refusal(400, '评论内容不能为空');
  const book = reportBook(call.world);
  book.comments.push({
    id: book.nextId(),
    reportId: report.id,
    creatorId: call.person.id,
    content,
    at: call.world.now(),
    replyTo: Number(reply_to) || 0,
    mentions: (mention_list ?? []).map(Number),
  });
  return {};
};

/**
 * Removes a comment with its answers. They stay in the book, marked: people mentioned in them lose access to the
 * report.
 */
const removeComment: Answer = ({world, person, body}) => {
  const {comments} = reportBook(world);
  const comment = comments.find(({id}) => String(id) === String(body.comment_id));
  if (!comment || comment.isDeleted) throw new Refusal(404, '评论不存在');
  if (comment.creatorId !== person.id) throw new Refusal(403, '无权限删除该评论');
  const remove = (one: Comment) => {
    one.isDeleted = true;
    comments.filter(({replyTo}) => replyTo === one.id).forEach(remove);
  };
  remove(comment);
  return {};
};

const likesOn = ({world}: Call, id: number | undefined) =>
  reportBook(world).likes.filter(({reportId}) => reportId === id);

const like: Answer = call => {
  const {id} = reportTalkedOf(call);
  if (!likesOn(call, id).some(({creatorId}) => creatorId === call.person.id)) {
    const {likes, nextId} = reportBook(call.world);
    likes.unshift({id: nextId(), reportId: id, creatorId: call.person.id, at: call.world.now()});
  }
  return {};
};

const takeLikeBack: Answer = call => {
  const {id} = reportTalkedOf(call);
  const book = reportBook(call.world);
  book.likes = book.likes.filter(one => one.reportId !== id || one.creatorId !== call.person.id);
  return {};
};

const COMMENT = 1;
const LIKE = 2;
const MENTION = 3;

/** `answers`: the id of the person's own comment that this one answers. */
type Notice = Like & {type: number; content?: string; answers?: number};

/** Likes, comments and mentions for a person, the newest first. A notice disappears with its like or comment. */
function noticesOf({world}: Call, person: Person): readonly Notice[] {
  const {comments, likes} = reportBook(world);
  const isOwn = (reportId: number) => findReport(world, reportId)?.creatorId === person.id;
  const notices: Notice[] = [
    ...likes.filter(({reportId}) => isOwn(reportId)).map(one => ({...one, type: LIKE})),
    ...comments
      .filter(({isDeleted}) => !isDeleted)
      .flatMap(comment => {
        const answered = comments.find(({id}) => id === comment.replyTo);
        const isAnswer = answered?.creatorId === person.id;
        if (isAnswer || (isOwn(comment.reportId) && !answered)) {
          return [{...comment, type: COMMENT, answers: isAnswer ? answered.id : undefined}];
        }
        return comment.mentions.includes(person.id) ? [{...comment, type: MENTION}] : [];
      }),
  ];
  return notices
    .filter(({creatorId}) => creatorId !== person.id)
    .toSorted((one, other) => other.at - one.at || other.id - one.id);
}

const cursorOf = ({at, id}: {at: number; id: number}) => `${at}_${id}`;
/** The place after a notice, which may have been taken back since. */
const noticeCursor: Kind = cursor => /^\d{13}_\d+$/.test(cursor);

const notices = (call: Call): AnswerTo<typeof dailyGateway.getMyNoticeList> => {
  const {end_time_cursor, limit, notify_type = []} = call.body;
  const wanted = noticesOf(call, call.person).filter(
    notice => notify_type.includes(notice.type) && (!end_time_cursor || cursorOf(notice) < end_time_cursor),
  );
  const rows = wanted.slice(0, Number(limit));
  const last = rows.at(-1);
  const hasNext = rows.length < wanted.length;
  return {
    has_next: hasNext,
    next_end_time_cursor: hasNext && last ? cursorOf(last) : '',
    items: rows.map((notice): DailyReportNotice => {
      const report = findReport(call.world, notice.reportId);
      return {
        comment_id: notice.id,
        notify_type: notice.type,
        creator_id: notice.creatorId,
        creator_name: findPerson(notice.creatorId)?.name ?? '',
        report_id: notice.reportId,
        report_date: report?.day,
        report_creator_name: findPerson(report?.creatorId)?.name,
        create_time: writeTime(notice.at, 19),
        comment_content: notice.content,
        reply_to_comment_id: notice.answers,
      };
    }),
  };
};

const NEWS = 1;
const COPIES = 2;

/** The times at which a person has last seen each kind of news. */
const looksOf = ({world, person}: Call) =>
  world.keep(`news seen by ${person.id}`, () => new Map<number, number>());

const lights = (call: Call): ItemList<NewDataLight> => {
  const {world, person, body} = call;
  const lightOf = (type: number, news: readonly number[]): NewDataLight => ({
    type,
    light: news.some(time => time > (looksOf(call).get(type) ?? 0)),
  });
  const copies = dailyReportsIn(world).filter(
    report =>
      (!body.report_date || report.day === body.report_date) &&
      receiverIds(report).includes(person.id) &&
      !report.readers.has(person.id),
  );
  const times = noticesOf(call, person).map(({at}) => at);
  const copiedAt = copies.map(({savedAt}) => savedAt);
  return {items: [lightOf(NEWS, times), lightOf(COPIES, copiedAt)]};
};

/** The fields that name a report, by id or by day and author. */
const ofReport = {report_id: dailyReport, report_date: dayOfReport('report_id'), creator_id: colleague};

/** Comments on daily reports, likes, and the news of both. */
export const dailyReportTalk: Readonly<Record<string, Answer>> = {
  '/daily_report/segment/comment/query/': strict(ofReport, thread),
  '/daily_report/segment/comment/add/': strict(
    {
      report_id: dailyReport,
      comment_content: 'any',
      reply_to: commentOn('report_id'),
      mention_list: mentioned,
    },
    addComment,
  ),
  '/daily_report/segment/comment/delete/': strict({comment_id: ownComment}, removeComment),
  '/daily_report/v2/query_like_list/': strict(
    ofReport,
    (call): AnswerTo<typeof dailyGateway.getLikeList> => ({
      like_creator_id_list: likesOn(call, reportIn(call)?.id).map(({creatorId}) => creatorId),
    }),
  ),
  '/daily_report/v2/like/': strict({report_id: dailyReport}, like),
  '/daily_report/v2/cancel_like/': strict({report_id: dailyReport}, takeLikeBack),
  '/daily_report/v2/my_notify_list/': strict(
    {end_time_cursor: noticeCursor, limit: page, notify_type: [COMMENT, LIKE, MENTION]},
    notices,
  ),
  '/daily_report/v2/light/': strict({has_new_mention: [true], report_date: day}, lights),
  '/daily_report/v2/visit/': strict({type: [NEWS, COPIES]}, call => {
    looksOf(call).set(Number(call.body.type), call.world.now());
    return {};
  }),
};
