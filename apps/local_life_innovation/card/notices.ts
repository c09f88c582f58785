import {dayName, writeDate} from '@library/shared/dates';
import {call} from '@library/shared/http';
import {portalBackend} from '@library/shared/services/portal';

export const EmployeeType = {BD: 1, BDM: 2} as const;

export type NoticeCount = {
  readonly moduleType: number;
  readonly newCount: number;
  readonly stockCount: number;
  /** The time of the latest warning, in seconds. */
  readonly time: number;
};

export type NoticeSummary = {
  readonly unReadCount?: number | null;
  readonly noticeCounts?: readonly NoticeCount[] | null;
  readonly employeeType?: number | null;
};

const portal = portalBackend({title: '客户预警接口请求', prefix: ''});
const summary = portal.operation<object, NoticeSummary>('/quorvel/invoke/get_notice_summary');

/** Quiet, because the card stays as it is after a failure. */
export const getNoticeSummary = (signal: AbortSignal) => call(summary, {}, {signal, quiet: true});

const kinds = new Map([
  [1, '入驻'],
  [2, '商品'],
  [3, '治理'],
  [4, '年框'],
]);
export const kindOf = ({moduleType}: NoticeCount) => kinds.get(moduleType) ?? '';

const MINUTE = 60_000;

/** The time of the latest warning: for today as its age, otherwise as the day. */
export function timeText(seconds: number, now = new Date()): string {
  const time = new Date(seconds * 1000);
  if (time.getFullYear() !== now.getFullYear()) return writeDate(time);
  if (dayName(time, now) !== '今天') return writeDate(time, 'MM-DD');
  const minutes = Math.floor((now.getTime() - time.getTime()) / MINUTE);
  if (minutes < 1) return '刚刚';
  return minutes < 60 ? `${minutes}分钟前` : `${Math.floor(minutes / 60)}小时前`;
}
