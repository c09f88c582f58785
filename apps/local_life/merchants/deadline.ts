import {dayCount, toDate, writeDate} from '@library/shared/dates';

/** How long a merchant stays with his salesperson. Red from the day after tomorrow on. */
export type Deadline = {text: string; isNear: boolean};

const WEEK = 7;
const NEAR = 3;

/** By the later of both sides' days; nothing once it is over. */
export function deadlineOf(
  {os_deadline = '', is_deadline = ''}: {os_deadline?: string | null; is_deadline?: string | null},
  now = new Date(),
): Deadline | undefined {
  const last = [os_deadline, is_deadline]
    .flatMap(time => (time ? [toDate(time)] : []))
    .toSorted((one, other) => other.getTime() - one.getTime())[0];
  if (!last || Number.isNaN(last.getTime())) return undefined;
  const days = dayCount([now, last]) - 1;
  if (days < 0) return undefined;
  const isNear = days < NEAR;
  if (days < 2) return {text: days === 0 ? '今日掉保' : '明日掉保', isNear};
  return {text: days <= WEEK ? `${days}日后掉保` : `${writeDate(last, 'M-D')}掉保`, isNear};
}
