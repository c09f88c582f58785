import {saleCoreCollector} from '../../events';

const DETAIL = '日报详情';
const pressed = (func_type: string) => ({source: DETAIL, func_type, ext_info: {}});

/** The page with examples shares much with that of a report. */
const onEither =
  (func_type: string) =>
  (isCase = false) => ({source: isCase ? '日报示例' : DETAIL, func_type, ext_info: {}});

/** Events of a report's readers and its writer. */
export const reportDetailEvents = saleCoreCollector.reporters({
  collectEditReport: pressed('编辑日报'),
  collectDeleteReport: pressed('删除日报'),
  collectDetailDateChange: pressed('切换日报详情日期'),
  collectionReplyCommentFromMessage: pressed('从消息进入回复评论'),
  collectAddComment: onEither('评论日报'),
  collectReportSwitchCk: onEither('切换上下日报'),
  collectionDelCommentCK: onEither('删除评论'),
  collectMention: onEither('评论提及'),
  collectionReportLikeCK: (isLiked: boolean, isCase?: boolean) =>
    onEither(isLiked ? '点赞' : '取消点赞')(isCase),
  collection2TirrelCK: (isOpened = true, isCase = false) => ({
    ...onEither('跳转 Tirrel 会话')(isCase),
    ext_info: isOpened ? '成功' : '失败',
  }),
});
