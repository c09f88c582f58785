import {dayCount, toDate, writeDate} from '@library/shared/dates';
import type {Side} from './views';

export type Deadline = {text: string; isNear: boolean};

type Times = {readonly os_deadline?: string | null; readonly is_deadline?: string | null};

const WEEK = 7;
/** The number of remaining days from which the deadline is shown in red. */
const nearDays = {OS: 3, IS: 2} satisfies Record<Side, number>;

/**
 * The last day of protection: for the outside staff their own one if it is set, for the inside staff the later of both.
 */
function lastDay({os_deadline, is_deadline}: Times, side: Side): Date | undefined {
  const days = (side === 'OS' ? [os_deadline || is_deadline] : [os_deadline, is_deadline])
    .flatMap(time => (time ? [toDate(time)] : []))
    .filter(day => !Number.isNaN(day.getTime()));
  return days.toSorted((one, other) => other.getTime() - one.getTime())[0];
}

/** The text for the merchant's remaining protection; `undefined` once it is over. */
export function deadlineOf(merchant: Times, side: Side, now = new Date()): Deadline | undefined {
  const last = lastDay(merchant, side);
  if (!last) return undefined;
  const days = dayCount([now, last]) - 1;
  if (days < 0) return undefined;
  const isNear = days <= nearDays[side];
  if (days < 2) return {text: days === 0 ? '今日掉保' : '明日掉保', isNear};
  return {text: days <= WEEK ? `${days}日后掉保` : `${writeDate(last, 'M-D')}掉保`, isNear};
}
