export {type ChartLine, type ChartTouch, LineChart, type LineChartProps} from './LineChart';
