export {appEvents, type EventsOf} from './appEvents';
