import {dayCount, monthBlock} from '@library/shared/dates';
import {keepDecimals} from '@library/shared/format';
import type {DateDimension} from '../../api';
import {percentOf} from '../card/figures';

export type TaskPeriod = 'month' | 'quarter';

export const taskPeriodOf = (dateDimension: DateDimension): TaskPeriod =>
  dateDimension === 'THIS_MONTH' ? 'month' : 'quarter';

/**
 * How much of the period lies before today, in percent. Figures end with yesterday: on a period's first day they are
 * still those of the one before, which is over.
 */
export function getTimeProgress(period: TaskPeriod, today = new Date()): number {
  const whole = monthBlock(today, period === 'month' ? 1 : 3);
  const passed = dayCount([whole[0], today]) - 1;
  return passed === 0 ? 100 : keepDecimals((passed * 100) / dayCount(whole), 2);
}

/** What is reached of a task beside how much of its time is over, in percent. */
export function paceOf(ratio: number | null | undefined, time: number) {
  const reached = percentOf(ratio);
  return {
    hasTask: typeof ratio === 'number',
    reached,
    isAhead: reached > time,
    gap: keepDecimals(Math.abs(reached - time), 2, 'nearest'),
  };
}
