import {useState} from 'react';
import {
  ChartEnum,
  formatMoneyStr,
  formatRatioStr,
  formatStandardLineChartValue,
  formatXAsixLabel,
  formatXAxisLabelStr,
  formatYAxisLabelStr,
  WebViewChart,
  type WebViewChartProps,
} from '../../chartPage';
import type {DaySeries} from './daySeries';

type Unit = 'money' | 'percent' | 'count';

/** One margin for all sides, or one for each. */
export type Margins = number | readonly [number, number, number, number];

export type DayChartProps = {
  /** `undefined` until the answer is there. */
  series: readonly DaySeries[] | undefined;
  height?: number;
  /** The margins around the plot: top, right, bottom, left. The labels of a line chart stand in them. */
  margins?: Margins;
  /** The unit of the left axis. */
  unit?: Unit;
  unitRight?: Unit;
  /** Whether bars and areas stand on each other. */
  isStacked?: boolean;
  /** The keys of the bars that stand on each other, if not all of them do. */
  stack?: readonly string[];
  /** Chosen by the kinds of the series by default. */
  chartType?: ChartEnum;
  hasLegend?: boolean;
  /** The keys of series that are hidden until the user shows them. */
  hiddenAtFirst?: readonly string[];
};

const writings: Record<Unit, string> = {
  money: formatMoneyStr,
  percent: formatRatioStr,
  // Leaves out labels such as 0.5, as these are numbers of people.
  count: String((value: number) => (value % 1 === 0 ? String(value) : '')),
};

/** Of two series with the same key, such as orders with the same name, the last is drawn. */
const distinct = (series: readonly DaySeries[]) => [...new Map(series.map(one => [one.key, one])).values()];

const keysOf = (series: readonly DaySeries[]) => series.map(({key}) => key);

// Turns off what the chart does by itself after a touch, or at a long press.
const nothing = () => {};
const lineOptions = {
  events: {onPlotTouchend: nothing, onContextmenu: nothing},
  series: [{type: 'line', lineStyle: {lineWidth: 1}}],
};

type Drawn = Pick<
  WebViewChartProps,
  'legendList' | 'dataSource' | 'chartType' | 'chartConfig' | 'chartOption'
>;

function typeOf(series: readonly DaySeries[], isStacked: boolean): ChartEnum {
  if (series.every(({kind = 'line', isRight}) => kind === 'line' && !isRight))
    return ChartEnum.StandardLineChart;
  return isStacked && series.every(({kind}) => kind !== 'bar')
    ? ChartEnum.StackingAreaChart
    : ChartEnum.GeneralLightChart;
}

/** The description of the chart that the chart page takes. */
function describeChart({
  series = [],
  unit = 'money',
  unitRight = 'percent',
  isStacked = false,
  stack = isStacked ? keysOf(series.filter(({kind}) => kind === 'bar')) : [],
  chartType = typeOf(series, isStacked),
  margins = chartType === ChartEnum.StandardLineChart ? [8, 60, 8, 70] : 8,
}: DayChartProps): Drawn {
  const dataSource = Object.fromEntries(
    series.map(({key, values}) => [key, [...values].map(([dt, data]) => ({dt, data}))]),
  );
  const legendList = series.map(({key, name, color, kind = 'line', isDashed}) => ({
    key,
    name,
    color,
    lineType: kind,
    ...(isDashed && {dashed: true}),
  }));
  const silent = keysOf(series.filter(({isSilent}) => isSilent));
  const right = series.filter(({isRight}) => isRight);
  const inUnit = (wanted: Unit) =>
    keysOf(series.filter(({isRight, isSilent}) => !isSilent && (isRight ? unitRight : unit) === wanted));
  const keys = {moneyKeys: inUnit('money'), ratioKeys: inUnit('percent')};
  // Each type of chart has its formatters in another place.
  const isGeneral = chartType === ChartEnum.GeneralLightChart;
  const areLines = chartType === ChartEnum.StandardLineChart;
  return {
    legendList,
    dataSource,
    chartType,
    chartConfig: {
      ...(isGeneral && {xAxis: {formatter: formatXAxisLabelStr}}),
      yAxis: {
        zoom: false,
        leftYAxis: {axisLabelFormatter: writings[unit]},
        ...(right.length > 0 && {
          rightYAxis: {axisLabelFormatter: writings[unitRight], legendKeyList: keysOf(right)},
        }),
      },
      ...(stack.length > 0 && {series: {bar: {groupStack: {stack1: stack}}}}),
      tooltip: {hideLegendKeyList: silent, ...(isGeneral && {valueFormatter: formatYAxisLabelStr(keys)})},
      ...(!isGeneral && {
        valueFormatter: areLines
          ? formatStandardLineChartValue({...keys, emptyKeys: silent})
          : writings[unit],
      }),
    },
    chartOption: {
      xAxis: {interval: 1, ...(!isGeneral && {axisLabel: {formatter: formatXAsixLabel}})},
      padding: margins,
      slider: {show: false},
      ...(areLines && lineOptions),
    },
  };
}

/** Amounts by days or by hours. */
export function DayChart(props: DayChartProps) {
  const {height = 300, hasLegend = true, hiddenAtFirst = []} = props;
  const series = props.series && distinct(props.series);
  /** The series that the user has hidden or shown, by their keys. */
  const [chosen, setChosen] = useState<Readonly<Record<string, boolean>>>({});
  const isShown = (key: string) => chosen[key] ?? !hiddenAtFirst.includes(key);
  const keys = keysOf(series ?? []);
  const choose = (shown: readonly string[]) => {
    const changed = keys.filter(key => isShown(key) !== shown.includes(key));
    setChosen(old => ({...old, ...Object.fromEntries(changed.map(key => [key, shown.includes(key)]))}));
  };
  const {dataSource, ...drawn} = describeChart({...props, series});
  return (
    <WebViewChart
      {...drawn}
      style={{height}}
      dataSource={series && dataSource}
      showLegendList={hasLegend}
      showLegendSelectAll={false}
      activeLegendKeys={keys.filter(isShown)}
      onLegendActiveKeysChange={choose}
    />
  );
}
