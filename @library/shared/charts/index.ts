export {type ChartLine, type ChartTouch, LineChart, type LineChartProps} from './LineChart';
export {Sparkline, type SparklineProps} from './Sparkline';
export {type Point, smoothCurve, topOf} from './curve';
