import {type DateInput, dayCount, toDate, writeDate} from '@library/shared/dates';

const NEXT_DAYS = ['今天', '明天'];

/** "今天09:30", "明天09:30" or "5-20 09:30"; on request only "09:30". Stands ready: no page shows it yet. */
export function getAppointmentTimeStr(time: DateInput | null | undefined, isClockOnly = false): string {
  if (!time) return '';
  const clock = writeDate(time, 'HH:mm');
  if (isClockOnly) return clock;
  const day = NEXT_DAYS[dayCount([new Date(), toDate(time)]) - 1];
  return day ? day + clock : writeDate(time, 'M-D HH:mm');
}
