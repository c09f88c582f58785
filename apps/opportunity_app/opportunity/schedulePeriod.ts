import type {ScheduleRow} from './model';

const dayOf = (time: string) => time.split(' ')[0];

/** The first and last day of a schedule; `undefined` if one of them is missing. */
export const schedulePeriod = ({startTime, endTime}: ScheduleRow) =>
  startTime && endTime ? `${dayOf(startTime)} ~ ${dayOf(endTime)}` : undefined;
