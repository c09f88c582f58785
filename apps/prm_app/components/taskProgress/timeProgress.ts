import {dayCount, monthBlock} from '@library/shared/dates';
import {keepDecimals} from '@library/shared/format';
import type {DateDimension} from '../../api';
import {percentOf} from '../card/figures';

export type TaskPeriod = 'month' | 'quarter';

export const taskPeriodOf = (dateDimension: DateDimension): TaskPeriod =>
  dateDimension === 'THIS_MONTH' ? 'month' : 'quarter';

/**
 * The part of the period that lies before today, in percent. Figures end with yesterday: on the first day of a period
 * they are those of the period before, which is over.
 */
export function getTimeProgress(period: TaskPeriod, today = new Date()): number {
  const whole = monthBlock(today, period === 'month' ? 1 : 3);
  const passed = dayCount([whole[0], today]) - 1;
  return passed === 0 ? 100 : keepDecimals((passed * 100) / dayCount(whole), 2);
}

/** The part of a task that is done, against the part of its time that has passed, in percent. */
export function paceOf(ratio: number | null | undefined, time: number) {
  const reached = percentOf(ratio);
  return {
    hasTask: typeof ratio === 'number',
    reached,
    isAhead: reached > time,
    gap: keepDecimals(Math.abs(reached - time), 2, 'nearest'),
  };
}
