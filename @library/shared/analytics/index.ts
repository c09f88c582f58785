export {appEvents, type EventsOf} from './appEvents';
export {stayClock, type StayClockOptions} from './stayClock';
export {useForeground} from './useForeground';
export {type ExposureOptions, type InViewRule, useExposure, useInView} from './useInView';
export {type PageDuration, type PageDurationOptions, usePageDuration} from './usePageDuration';
export {type StayTimerOptions, useStayTimer} from './useStayTimer';
