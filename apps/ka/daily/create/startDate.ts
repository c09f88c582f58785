import {toDate, writeDate} from '@library/shared/dates';

/** The day that a link or another page names, or today: nobody writes about a day to come. */
export function startDate(selected: unknown): string {
  const today = writeDate(new Date());
  const day =
    typeof selected === 'string' && /^\d{4}-\d\d-\d\d/.test(selected) ? toDate(selected) : undefined;
  if (!day || Number.isNaN(day.getTime())) return today;
  const date = writeDate(day);
  return date > today ? today : date;
}
