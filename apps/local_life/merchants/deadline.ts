import {dayCount, toDate, writeDate} from '@library/shared/dates';

export type Deadline = {text: string; isNear: boolean};

type Sides = {os_deadline?: string | null; is_deadline?: string | null};

const WEEK = 7;

/** How long a merchant stays, by the later of both sides' days; nothing once it is over. `near` days are red. */
export function deadlineOf(
  {os_deadline = '', is_deadline = ''}: Sides,
  now = new Date(),
  near = 2,
): Deadline | undefined {
  const last = [os_deadline, is_deadline]
    .flatMap(time => (time ? [toDate(time)] : []))
    .toSorted((one, other) => other.getTime() - one.getTime())[0];
  if (!last || Number.isNaN(last.getTime())) return undefined;
  const days = dayCount([now, last]) - 1;
  if (days < 0) return undefined;
  const isNear = days <= near;
  if (days < 2) return {text: days === 0 ? '今日掉保' : '明日掉保', isNear};
  return {text: days <= WEEK ? `${days}日后掉保` : `${writeDate(last, 'M-D')}掉保`, isNear};
}
