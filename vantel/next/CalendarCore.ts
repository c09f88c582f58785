import {makeCalendarCore} from '../Calendar/CalendarCore';
import {kit} from './kit';

export const CalendarCore = makeCalendarCore(kit);
