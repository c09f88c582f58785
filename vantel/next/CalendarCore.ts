import {makeCalendarCore} from '../Calendar/CalendarCore';
import {kit} from './kit';

export const CalendarCore = makeCalendarCore(kit, {
  columns: {day: 7, week: 2, month: 3},
  isBand: true,
  mostRanges: Infinity,
  canUnmark: true,
});
