export type {ChartOptions} from '@platform/chart';
export {ChartCore, type ChartCoreProps, type ChartHandle} from './ChartCore';
export {ChartSkeleton} from './ChartSkeleton';
export {
  chartMarkerImages,
  colors,
  defaultTrendData,
  type MarkConfig,
  type TrendData,
  type TrendPoint,
  type TrendTooltipData,
  type TrendTooltipItem,
} from './data';
export {
  buildCommonOptions,
  buildSeriesOptions,
  formatXAxisLabel,
  type HandleTooltip,
  mergeOptions,
  type TrendDimension,
  type ValueFormatter,
} from './options';
export {TrendChart, type TrendChartProps} from './TrendChart';
export {TrendTooltip, type TrendTooltipProps} from './TrendTooltip';
