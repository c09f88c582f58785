import type {ScheduleRow} from './model';

const dayOf = (time: string) => time.split(' ')[0];

/** From which day to which a schedule runs; nothing where one of them isn't known. */
export const schedulePeriod = ({startTime, endTime}: ScheduleRow) =>
  startTime && endTime ? `${dayOf(startTime)} ~ ${dayOf(endTime)}` : undefined;
