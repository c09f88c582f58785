/*
 * Turns trend data into options for the chart core and lays a legend and its own tooltip around
 * it. Touches come back from the chart through the tooltip handler in the options; they are kept
 * in state with the data they belong to, and the tooltip's content and place are derived from
 * that. The chart appears once its width is known and loading is over, with a skeleton before. The
 * same data are also put into words as the chart's accessible label.
 */
import {type ChartOptions, loadCharts} from '@platform/chart';
import {type ReactNode, useCallback, useEffect, useMemo, useRef, useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {linesInWords} from '../linesInWords';
import {ChartCore, type ChartHandle} from './ChartCore';
import {ChartSkeleton} from './ChartSkeleton';
import {colorAt, firstLine, type MarkConfig, type TrendData, type TrendTooltipData} from './data';
import {
  buildCommonOptions,
  buildSeriesOptions,
  formatXAxisLabel,
  type HandleTooltip,
  mergeOptions,
  type TouchedEntry,
  type TrendDimension,
  type ValueFormatter,
  wholeNumber,
} from './options';
import {TrendLegend} from './TrendLegend';
import {TrendTooltip} from './TrendTooltip';

export type TrendChartProps = {
  dataSource: TrendData;
  loading?: boolean;
  /** By default the width of the view. */
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  showLegend?: boolean;
  analysisDimension?: TrendDimension;
  markConfig?: MarkConfig;
  valueFormatter?: ValueFormatter;
  chartOptionHandler?: (options: ChartOptions, dataSource: TrendData) => ChartOptions;
  /** Changes the tooltip's content: other titles, or more rows. */
  handleTooltipData?: (data: TrendTooltipData) => TrendTooltipData | undefined;
  renderTooltip?: (data: TrendTooltipData, trendData: TrendData) => ReactNode;
};

const GAP = 10;
/**
 * Far enough left to be out of sight. The box stays mounted there, so its measured width is still
 * known at the next touch.
 */
const OFF_VIEW = -1000;
/**
 * Milliseconds between the finger's leaving and the hiding, so that a new touch in between keeps
 * the tooltip.
 */
const HIDE_AFTER = 100;

/** The tooltip's left edge: right of the finger if there is room, else left of it, else at the chart's right edge. */
export function tooltipLeft(x: number, boxWidth: number, viewWidth: number): number {
  if (!viewWidth) return x;
  // In a view of 300 with a box of 100, a finger at 180 puts the box at 190. At 190 the sum is
  // exactly 300, which is no longer room enough, so the box goes left to 80.
  if (x + boxWidth + GAP < viewWidth) return x + GAP;
  const left = x - GAP - boxWidth;
  return left < 0 ? viewWidth - boxWidth : left;
}

type Touched = {
  /** Missing when the finger has left the chart. */
  x?: number;
  dataIndex: number;
  entries: readonly TouchedEntry[];
  formatter: ValueFormatter;
  /**
   * The data that were touched. They are compared by identity, to tell a touch on earlier data
   * from one on the present data.
   */
  of: TrendData;
};

/**
 * Makes the tooltip's content from what the chart reports for a point. A colour that isn't plain
 * text is replaced by the one for the line's place in the legend, and the value `-`, a gap, is
 * shown as `--` instead of being formatted as a number.
 */
const describePoint = (
  source: TrendData,
  dataIndex: number,
  entries: readonly TouchedEntry[],
  formatter: ValueFormatter,
): TrendTooltipData => ({
  title: firstLine(source)[dataIndex]?.dt ?? '',
  dataIndex,
  items: entries.map(({seriesId = '', seriesName = '', color, dataIndex: index, value}) => ({
    key: seriesId,
    name: seriesName,
    color:
      typeof color === 'string' ? color : colorAt(source.legend_list.findIndex(({key}) => key === seriesId)),
    index,
    value,
    data: source.trend[seriesId]?.[index],
    displayName: seriesName,
    displayValue: value === '-' ? '--' : formatter(Number(value)),
  })),
});

/** Lines over time, with a legend and a tooltip for the touched point. */
export function TrendChart({
  dataSource,
  loading = false,
  width: givenWidth,
  height = 171,
  style,
  showLegend = true,
  analysisDimension,
  markConfig,
  valueFormatter,
  chartOptionHandler,
  handleTooltipData,
  renderTooltip,
}: TrendChartProps) {
  const chart = useRef<ChartHandle>(null);
  const [measured, setMeasured] = useState(0);
  // Stays 0 until the first layout if no width is given, and the skeleton is shown for as long.
  const width = givenWidth ?? measured;
  const isWaiting = loading && width > 0;
  useEffect(() => {
    // Loads the charting package while the data are loaded. If it fails here, the chart tries again and reports it.
    if (isWaiting) void loadCharts().catch(() => undefined);
  }, [isWaiting]);
  // Known only after the box has been laid out; that layout renders again and puts the box in its
  // right place.
  const [boxWidth, setBoxWidth] = useState(0);
  const [touched, setTouched] = useState<Touched>();
  // Is part of the options, so it must keep its identity while a finger moves. A new function in
  // each render would rebuild the options and apply them to the chart at every move.
  const handleTooltip = useCallback<HandleTooltip>(
    ([x], entries, formatter) => {
      const dataIndex = entries[0]?.dataIndex;
      setTouched(old => {
        // On the same point, or where the chart names none, just `x` moves. The old entries stay
        // the same objects, so the memoised tooltip content below isn't made again.
        if (old?.of === dataSource && (dataIndex === undefined || old.dataIndex === dataIndex))
          return {...old, x};
        // With no point named and none remembered for these data, there is nothing to show.
        return dataIndex === undefined ? undefined : {x, dataIndex, entries, formatter, of: dataSource};
      });
    },
    [dataSource],
  );
  const {dataIndex, entries, formatter, of} = touched ?? {};
  const tooltip = useMemo(() => {
    // After a change of data the remembered point belongs to the old ones. The tooltip goes away
    // until the chart is touched again, instead of mixing old values with new dates.
    if (dataIndex === undefined || !entries || !formatter || of !== dataSource) return undefined;
    const data = describePoint(dataSource, dataIndex, entries, formatter);
    // A handler that returns undefined leaves the content as it was; it doesn't hide the tooltip.
    return handleTooltipData?.(data) ?? data;
  }, [dataSource, of, dataIndex, entries, formatter, handleTooltipData]);

  // A ref, because the timer must see the value at the time it fires, and a change needs no
  // render.
  const isTouched = useRef(false);
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(hiding.current), []);
  // Leaves a running timer alone; the timer looks at this flag when it fires and then does
  // nothing.
  const touch = () => (isTouched.current = true);
  const leave = () => {
    isTouched.current = false;
    // Several ends of touch in a row leave one timer, counted from the last of them.
    clearTimeout(hiding.current);
    hiding.current = setTimeout(() => {
      if (isTouched.current) return;
      chart.current?.dispatchAction({type: 'updateAxisPointer', currTrigger: 'leave'});
      chart.current?.dispatchAction({type: 'hideTip'});
      // Forgets just the place, not the point, so the box moves out of view with its content and a
      // return to the same point needs only `x`.
      setTouched(old => old && {...old, x: undefined});
    }, HIDE_AFTER);
  };

  const option = useMemo(() => {
    const data = buildSeriesOptions({
      dataSource,
      analysisDimension,
      markConfig,
      valueFormatter,
      handleTooltip,
    });
    const options = mergeOptions(buildCommonOptions(), data);
    return chartOptionHandler ? chartOptionHandler(options, dataSource) : options;
  }, [dataSource, analysisDimension, markConfig, valueFormatter, handleTooltip, chartOptionHandler]);

  const {legend_list, trend} = dataSource;
  const label = useMemo(() => {
    // Follows the legend's order. A line without values becomes an empty list, and a missing value
    // becomes `NaN` and not 0, which would be read out as a real figure.
    const lines = legend_list.map(({key, name}) => ({
      name,
      values: (trend[key] ?? []).map(({data}) => Number(data ?? Number.NaN)),
    }));
    // As on the axis: the first line's dates may not be those of the others.
    const nameOf = (at: number) => {
      const dt = firstLine(dataSource)[at]?.dt ?? '';
      return analysisDimension ? formatXAxisLabel(dt, analysisDimension) : dt;
    };
    return linesInWords(lines, nameOf, valueFormatter ?? wholeNumber);
  }, [dataSource, legend_list, trend, analysisDimension, valueFormatter]);
  // Without a finger on the chart the box is parked out of view; otherwise its place follows from
  // the finger, the box's measured width and the chart's width.
  const left = touched?.x === undefined ? OFF_VIEW : tooltipLeft(touched.x, boxWidth, width);
  return (
    <View style={style} onLayout={({nativeEvent}) => setMeasured(nativeEvent.layout.width)}>
      {showLegend && legend_list.length > 0 && (
        <TrendLegend lines={legend_list} hasMarks={Object.keys(markConfig ?? {}).length > 0} />
      )}
      {loading || !width ? (
        <ChartSkeleton width={width || undefined} height={height} />
      ) : (
        <View onTouchStart={touch} onTouchMove={touch} onTouchEnd={leave} onTouchCancel={leave}>
          <ChartCore
            ref={chart}
            option={option}
            label={label}
            width={width}
            height={height}
            onPointerLeft={leave}
          />
          {tooltip && (
            <TrendTooltip
              data={tooltip}
              trendData={dataSource}
              renderContent={renderTooltip}
              style={{left}}
              onLayout={({nativeEvent}) => setBoxWidth(nativeEvent.layout.width)}
            />
          )}
        </View>
      )}
    </View>
  );
}
