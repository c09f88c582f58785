/** The chart page's codes for the kinds of charts. */
export enum ChartEnum {
  GeneralLightChart = 0,
  StandardLineChart = 1,
  StackingAreaChart = 2,
  PercentStackedAreaChart = 3,
  StandardDoubleAxisChart = 4,
  CompareTrendChart = 5,
  StackingColumnChart = 6,
  StandardColumnChart = 7,
  GroupStackingColumnChart = 8,
  GroupStandardColumnChart = 9,
  IncrementalWaterfallChart = 31,
  BubbleChart = 32,
}

export type ChartLegendItem = {
  key: string;
  name: string;
  color?: string | undefined;
  lineType: 'bar' | 'line' | 'area';
  dashed?: boolean | undefined;
};

export type ChartPoint = {dt: string; data: number};
/** Points by the keys of the legend. */
export type ChartDataSource = Readonly<Record<string, readonly ChartPoint[]>>;

/** A function, or its source text. */
type Formatter = string | ((...values: never[]) => string);

export type ChartConfig = {
  xAxis?: {formatter?: Formatter};
  yAxis?: {
    leftYAxis?: {axisLabelFormatter?: Formatter};
    /** An axis for lines with a scale of their own. */
    rightYAxis?: {axisLabelFormatter?: Formatter; legendKeyList: readonly string[]};
    zoom?: boolean;
  };
  /** Keys of bars that stand on each other. */
  series?: {bar?: {groupStack?: Readonly<Record<string, readonly string[]>>}};
  tooltip?: {valueFormatter?: Formatter; hideLegendKeyList?: readonly string[]};
  valueFormatter?: Formatter;
};

/** The chart package's own options. */
export type ChartOption = Readonly<Record<string, unknown>>;
