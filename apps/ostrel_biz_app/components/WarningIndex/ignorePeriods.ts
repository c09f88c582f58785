import {endOfDay, endOfMonth, endOfWeek} from 'vantel/inner';

export const IgnorePeriod = {day: 1, week: 2, month: 3} as const;
export type IgnorePeriodValue = (typeof IgnorePeriod)[keyof typeof IgnorePeriod];

export const ignorePeriods = [
  {value: IgnorePeriod.day, label: '本日不再提醒（本日23:59前）', endOf: endOfDay},
  {value: IgnorePeriod.week, label: '本周不再提醒（本周末23:59前）', endOf: endOfWeek},
  {value: IgnorePeriod.month, label: '本月不再提醒（本月末23:59前）', endOf: endOfMonth},
] as const;

/** The last moment of the current day, week or month. */
export const endOfPeriod = (period: IgnorePeriodValue): number =>
  (ignorePeriods.find(({value}) => value === period)?.endOf ?? endOfWeek)(new Date()).getTime();
