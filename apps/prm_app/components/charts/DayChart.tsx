import {
  type ChartOptions,
  TrendChart,
  type TrendData,
  type TrendTooltipData,
} from '@library/shared/charts/TrendChart';
import {LoadState} from '@library/shared/ui';
import {useCallback, useMemo} from 'react';
import {View} from 'vantel';
import {formatMoneyStr} from '../card/figures';

const HEIGHT = 300;

const formatRatioStr = (value: number) => `${value}%`;

/** How a series is drawn. Without a word it is a line of amounts. */
export type DaySeries = {
  key: string;
  name: string;
  color: string;
  /** Bars stand on each other. */
  isBar?: boolean;
  isDashed?: boolean;
  /** In percent, with an axis of its own at the right. */
  isRatio?: boolean;
  /** Only its course counts: nothing is told about its values. */
  isSilent?: boolean;
};

export type DayChartProps = {
  series: readonly DaySeries[];
  /** Nothing while there is no answer. */
  trend: TrendData['trend'] | undefined;
};

function drawn(options: ChartOptions, series: readonly DaySeries[], last: number): ChartOptions {
  const amounts = [options.yAxis].flat()[0];
  const hasRatio = series.some(({isRatio}) => isRatio);
  const hasBars = series.some(({isBar}) => isBar);
  const xAxis = [options.xAxis].flat()[0];
  const isOuter = (at: number) => at === 0 || at === last;
  return {
    ...options,
    color: series.map(({color}) => color),
    xAxis: {
      ...xAxis,
      boundaryGap: hasBars,
      axisLabel: {...xAxis?.axisLabel, interval: isOuter, alignMinLabel: 'left', alignMaxLabel: 'right'},
    } as NonNullable<ChartOptions['xAxis']>,
    yAxis: [
      ...(amounts ? [amounts] : []),
      ...(hasRatio
        ? [
            {
              ...amounts,
              position: 'right',
              splitLine: {show: false},
              axisLabel: {...amounts?.axisLabel, formatter: formatRatioStr},
            },
          ]
        : []),
    ] as NonNullable<ChartOptions['yAxis']>,
    series: [options.series ?? []].flat().map((one, at) => {
      const {isBar, isDashed, isRatio} = series[at] ?? {};
      if (isBar) return {type: 'bar', id: one.id, name: one.name, data: one.data, stack: 'stack1'};
      return {...one, yAxisIndex: isRatio ? 1 : 0, lineStyle: {type: isDashed ? 'dashed' : 'solid'}};
    }) as NonNullable<ChartOptions['series']>,
  };
}

/** Amounts, and shares of them, by days. */
export function DayChart({series, trend}: DayChartProps) {
  const days = Object.values(trend ?? {})[0]?.length ?? 0;
  const draw = useCallback((options: ChartOptions) => drawn(options, series, days - 1), [series, days]);
  const describe = useCallback(
    (touched: TrendTooltipData): TrendTooltipData => ({
      ...touched,
      items: touched.items.flatMap(item => {
        const {isRatio, isSilent} = series.find(({key}) => key === item.key) ?? {};
        if (isSilent) return [];
        return isRatio ? {...item, displayValue: formatRatioStr(Number(item.value))} : item;
      }),
    }),
    [series],
  );
  const dataSource = useMemo(() => trend && {legend_list: series, trend}, [series, trend]);
  if (!dataSource || days === 0) {
    return (
      <View style={{height: HEIGHT}}>
        <LoadState isSmall isEmpty={trend !== undefined} style={{height: HEIGHT}} />
      </View>
    );
  }
  return (
    <TrendChart
      height={HEIGHT}
      dataSource={dataSource}
      valueFormatter={formatMoneyStr}
      chartOptionHandler={draw}
      handleTooltipData={describe}
    />
  );
}
