export {AppLog, LogLevel, LogTag} from './appLog';
export {logPresses} from './tapLog';
