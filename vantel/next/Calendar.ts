import {makeCalendar} from '../Calendar/Calendar';
import {CalendarCore} from './CalendarCore';
import {Drawer} from './Drawer';
import {SheetHeader} from './SheetHeader';
import {kit} from './kit';

export const Calendar = makeCalendar({...kit, CalendarCore, Drawer, SheetHeader}, 'first');
