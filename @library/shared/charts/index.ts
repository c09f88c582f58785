export {type ChartLine, type ChartTouch, LineChart, type LineChartProps} from './LineChart';
export {Sparkline, type SparklineProps} from './Sparkline';
export {topOf} from './curve';
