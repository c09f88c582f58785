import {VeskCollector} from '@library/common/analytics';
import type {ProjectNote} from '../../api/activities';

const tell = (what: string, extInfo?: unknown) =>
  VeskCollector.collectEvent('func_operation', {
    params: {source: '首页', func_type: `事件导航-${what}`, ...(extInfo !== undefined && {extInfo})},
  });

export const collectNoteActivityList = () => tell('活动查看-跳转活动列表');
export const collectNoteActivity = ({id, name, isSpecialProject}: ProjectNote) =>
  tell('活动查看-跳转活动详情', {id, name, isSpecialProject});
export const collectNoteReport = (name: string, extInfo?: unknown) => tell(`客户报告分享-${name}`, extInfo);
