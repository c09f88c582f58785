export {Sparkline, type SparklineProps} from './Sparkline';
export {linesInWords} from './linesInWords';
export {type Point, smoothCurve} from './curve';
