import {writeDate} from '@library/shared/dates';
import {keepDecimals} from '@library/shared/format';
import type {ChartOptions} from '@platform/chart';
import {chartMarkerImages, colors, firstLine, type MarkConfig, type TrendData} from './data';

export type TrendDimension = 'day' | 'week' | 'month' | 'time';
export type ValueFormatter = (value: number) => string;

/** One line's point at the touched x, as the charting package describes it. */
export type TouchedEntry = {
  seriesId?: string;
  seriesName?: string;
  color?: unknown;
  dataIndex: number;
  value: unknown;
};
export type HandleTooltip = (
  point: readonly [x: number, y: number],
  entries: readonly TouchedEntry[],
  formatter: ValueFormatter,
) => void;

export const wholeNumber: ValueFormatter = value => String(keepDecimals(value, 0, 'nearest'));

const patterns = {day: 'MM-DD', week: 'MM-DD', time: 'HH:mm', month: 'YYYY-MM'};

export function formatXAxisLabel(value: string, dimension: TrendDimension): string {
  if (dimension === 'week') {
    const days = value.split('~').map(day => day.trim());
    const isWeek = days.length === 2 && days.every(day => day !== '');
    return isWeek ? days.map(day => writeDate(day, patterns.week)).join(' ~\n ') : value;
  }
  // Times of day come with or without a date, and only those with a date can be formatted as one.
  if (dimension === 'time' && /^\d\d:\d\d/.test(value)) return value.slice(0, 5);
  return writeDate(value, patterns[dimension]);
}

const axisText = {fontSize: 12, fontWeight: 400, lineHeight: 20} as const;
const axisLabel = {...axisText, color: '#86909c'} as const;
// With a line height of 20 the labels would overlap, and the charting package would leave out the lowest and the
// highest.
const valueLabel = {...axisLabel, lineHeight: 12} as const;

/** The options that don't depend on the data. */
export const buildCommonOptions = (): ChartOptions => ({
  color: [...colors],
  grid: {left: 0, right: 0, bottom: 0, top: '10%', outerBoundsMode: 'same', outerBoundsContain: 'axisLabel'},
  xAxis: {type: 'category', boundaryGap: false, axisTick: {show: false}, axisLine: {show: false}, axisLabel},
  yAxis: {
    type: 'value',
    axisLabel: valueLabel,
    splitNumber: 5,
    axisTick: {show: false},
    splitLine: {lineStyle: {width: 1, color: '#D9D9D9', opacity: 0.4}},
  },
  tooltip: {
    show: true,
    trigger: 'axis',
    renderMode: 'richText',
    textStyle: {...axisText, color: '#323335'},
    backgroundColor: 'rgba(255, 255, 255, 0.95)',
    alwaysShowContent: false,
  },
});

/**
 * The smallest round step between the labels of the y axis at which no two are written alike. With too small a step,
 * 10,000 and 15,000 may both become 1万.
 */
export function distinctStep({trend}: TrendData, write: ValueFormatter): number | undefined {
  const values = Object.values(trend).flatMap(line => line.map(({data}) => Number(data)));
  const known = [0, ...values.filter(Number.isFinite)];
  const lowest = Math.min(...known);
  const highest = Math.max(...known);
  if (lowest === highest) return undefined;
  const unit = 10 ** Math.floor(Math.log10((highest - lowest) / 5));
  return [1, 2, 3, 5, 10, 20, 30, 50, 100]
    .map(times => times * unit)
    .find(step => {
      const first = Math.floor(lowest / step);
      const count = Math.ceil(highest / step) - first + 1;
      const labels = Array.from({length: count}, (_, at) => write((first + at) * step));
      return new Set(labels).size === count;
    });
}

export type SeriesOptions = {
  dataSource: TrendData;
  analysisDimension?: TrendDimension;
  markConfig?: MarkConfig;
  valueFormatter?: ValueFormatter;
  handleTooltip?: HandleTooltip;
};

export function buildSeriesOptions({
  dataSource,
  analysisDimension,
  markConfig = {},
  valueFormatter = wholeNumber,
  handleTooltip,
}: SeriesOptions): ChartOptions {
  const mark = (type: 'max' | 'min', name: string, position: 'top' | 'bottom', color: string) => ({
    type,
    name,
    symbol: `image://${chartMarkerImages[type]}`,
    symbolSize: 20,
    label: {position, color, formatter: ({value}: {value: unknown}) => valueFormatter(Number(value))},
  });
  return {
    xAxis: {
      type: 'category',
      data: firstLine(dataSource).map(({dt}) => dt),
      axisLabel: {
        ...axisLabel,
        formatter: (value: string) =>
          analysisDimension ? formatXAxisLabel(value, analysisDimension) : value,
      },
    },
    yAxis: {
      type: 'value',
      splitNumber: 5,
      minInterval: distinctStep(dataSource, valueFormatter),
      axisLabel: {...valueLabel, formatter: valueFormatter},
    },
    tooltip: {
      // `TrendTooltip` draws the tooltip: the charting package only tells where.
      formatter: () => '',
      position(point, entries) {
        handleTooltip?.(point as [number, number], [entries].flat() as TouchedEntry[], valueFormatter);
        return point;
      },
    },
    series: dataSource.legend_list.map(({key, name}) => {
      const {showMax, showMin} = markConfig[key] ?? {};
      return {
        type: 'line',
        id: key,
        name,
        smooth: true,
        showSymbol: false,
        data: (dataSource.trend[key] ?? []).map(({data}) => data ?? '-'),
        markPoint: {
          data: [
            ...(showMax ? [mark('max', 'Max', 'bottom', '#14A658')] : []),
            ...(showMin ? [mark('min', 'Min', 'top', '#FF5A2C')] : []),
          ],
        },
      };
    }),
  };
}

const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function merged(one: unknown, other: unknown): unknown {
  if (other === undefined) return one;
  if (Array.isArray(one) && Array.isArray(other)) {
    return Array.from({length: Math.max(one.length, other.length)}, (_, at) => merged(one[at], other[at]));
  }
  if (!isPlain(one) || !isPlain(other)) return other;
  const names = new Set([...Object.keys(one), ...Object.keys(other)]);
  return Object.fromEntries([...names].map(name => [name, merged(one[name], other[name])]));
}

/** Merges records key by key and lists element by element. */
export const mergeOptions = (one: ChartOptions, other: ChartOptions) => merged(one, other) as ChartOptions;
