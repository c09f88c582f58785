export {Sparkline, type SparklineProps} from './Sparkline';
export {type Point, smoothCurve} from './curve';
