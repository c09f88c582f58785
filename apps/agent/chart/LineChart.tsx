import {
  type ChartOptions,
  TrendChart,
  type TrendData,
  type TrendTooltipData,
} from '@library/shared/charts/TrendChart';
import {useMemo} from 'react';

export type LineChartProps = {
  label: string;
  /** Stands behind each value that a touch shows. */
  unit?: string;
  data: {readonly xAxis: readonly string[]; readonly seriesData: readonly (number | string | null)[]};
  height?: number;
  /** Whether the data are still loading. */
  loading?: boolean;
};

const LINE = 'rgba(62, 98, 255, 1)';
const fading = {
  type: 'linear' as const,
  x: 0,
  y: 0,
  x2: 0,
  y2: 1,
  colorStops: [
    {offset: 0, color: 'rgba(62, 98, 255, 0.3)'},
    {offset: 1, color: 'rgba(62, 98, 255, 0)'},
  ],
};

/** One smooth line above a fading ground, with a time axis and no values at its side. */
const asSparse = (options: ChartOptions): ChartOptions => ({
  ...options,
  color: [LINE],
  grid: {top: 20, left: 16, right: 16, bottom: 26},
  xAxis: {...options.xAxis, axisLine: {show: true}, axisTick: {show: true}, axisLabel: {margin: 5}} as object,
  yAxis: {...options.yAxis, axisLabel: {show: false}} as object,
  series: [options.series ?? []].flat().map(line => ({...line, areaStyle: {color: fading}})),
});

/** "消耗 : 8640元" under the time that is touched. */
const withColon = (data: TrendTooltipData): TrendTooltipData => ({
  ...data,
  items: data.items.map(item => ({...item, displayName: `${item.name} : `})),
});

export function LineChart({label, unit = '', data, height = 152, loading = false}: LineChartProps) {
  const {xAxis, seriesData} = data;
  const dataSource = useMemo<TrendData>(
    () => ({
      legend_list: [{key: 'value', name: label}],
      trend: {value: xAxis.map((dt, at) => ({dt, data: seriesData[at] ?? null}))},
    }),
    [label, xAxis, seriesData],
  );
  return (
    <TrendChart
      dataSource={dataSource}
      loading={loading}
      height={height}
      showLegend={false}
      valueFormatter={value => `${value}${unit}`}
      chartOptionHandler={asSparse}
      handleTooltipData={withColon}
    />
  );
}
