import {writeDate} from '@library/shared/dates';
import {dayOf} from '../../text/days';

/** The day that a link or another page names, or today; a day to come counts as today. */
export function startDate(selected: unknown): string {
  const today = writeDate(new Date());
  const day = dayOf(selected);
  return !day || day > today ? today : day;
}
