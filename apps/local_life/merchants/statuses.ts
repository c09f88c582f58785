import {dayCount, toDate, writeDate} from '@library/shared/dates';

/** The number of days from now to a time, negative for the past; `undefined` without a time. */
function daysTo(time: string | null | undefined, now: Date): number | undefined {
  const day = time ? toDate(time) : undefined;
  return day && !Number.isNaN(day.getTime()) ? dayCount([now, day]) - 1 : undefined;
}

const shortDate = (time: string) => writeDate(time, 'M-D');
const WEEK = 7;

/** The text for the day on which the merchant was assigned, and the colour of the dot before it. */
export function assignStatus(time: string | null | undefined, now = new Date()) {
  const days = daysTo(time, now);
  if (!time || days === undefined || days > 0) return undefined;
  if (days === 0) return {text: '今日分配', spot: 'red'} as const;
  return days === -1
    ? ({text: '昨日分配', spot: 'yellow'} as const)
    : ({text: `${shortDate(time)}分配`, spot: 'green'} as const);
}

type Visit = {visited?: boolean; operate_time?: string | null; visit_time?: string | null};

/** The text for the last contact with the merchant, or the next one. */
export function visitStatus({visited = false, operate_time, visit_time}: Visit, now = new Date()): string {
  const time = visited ? operate_time : visit_time;
  const days = daysTo(time, now);
  if (!time || days === undefined) return '';
  if (visited) {
    if (toDate(time) > now) return `${shortDate(time)}跟进过`;
    if (days >= -1) return days === 0 ? '今日跟进过' : '昨日跟进过';
    return days >= -WEEK ? `${-days}日前跟进过` : `${shortDate(time)}跟进过`;
  }
  if (days === 0 || days === 1) return days === 0 ? '待今日跟进' : '待明日跟进';
  return days > 1 && days <= WEEK ? `待${days}日后跟进` : `待${shortDate(time)}跟进`;
}
