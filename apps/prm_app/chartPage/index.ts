export {formatStandardLineChartValue, formatXAsixLabel, formatYAxisLabelStr} from './formatters';
export {formatMoneyStr, formatRatioStr, formatToEmptyStr, formatXAxisLabelStr} from './formatters';
export {OptionChart} from './OptionChart';
export * from './types';
export {WebViewChart, type WebViewChartProps} from './WebViewChart';
