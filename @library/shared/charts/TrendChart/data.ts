/** A trend as the business analysis sends it. All lines have the x values of the first that isn't empty. */
export type TrendData<Point extends TrendPoint = TrendPoint> = {
  legend_list: readonly {key: string; name: string; color?: string}[];
  trend: Readonly<Record<string, readonly Point[]>>;
  /** The back end's code for the format of the values. */
  field_config?: {data?: {format_type?: number}};
};
export type TrendPoint = {dt: string; data: number | string | null};

export const defaultTrendData: TrendData = {legend_list: [], trend: {}};

/** Which lines have their highest or lowest point marked. */
export type MarkConfig = Readonly<Record<string, {showMax?: boolean; showMin?: boolean}>>;

export type TrendTooltipItem = {
  key: string;
  name: string;
  color: string;
  index: number;
  value: unknown;
  /** The point as the back end sent it. */
  data?: TrendPoint;
  displayName: React.ReactNode;
  displayValue: React.ReactNode;
};
export type TrendTooltipData = {title: string; dataIndex: number; items: readonly TrendTooltipItem[]};

export const firstLine = ({trend}: TrendData): readonly TrendPoint[] =>
  Object.values(trend).find(line => line?.length) ?? [];

/** The colours of the lines. A line after the last colour takes the first again. */
export const colors = [
  '#3865E9',
  '#06D6DB',
  '#FF734D',
  '#FAB426',
  '#34BA7B',
  '#916EFA',
  '#FA5089',
  '#35A5F0',
  '#F57162',
  '#B6D70F',
  '#88A3F2',
  '#6AE6E9',
  '#FFAB94',
  '#FCD27D',
  '#85D6B0',
  '#BDA8FC',
  '#FC96B8',
  '#86C9F6',
  '#F9AAA1',
  '#D3E76F',
] as const;
export const colorAt = (index: number): string => colors[index % colors.length] ?? colors[0];

const marker = (color: string, arrow: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40" viewBox="0 0 20 20"><circle cx="10" cy="10" r="7" fill="${color}" fill-opacity=".2"/><circle cx="10" cy="10" r="5" fill="${color}"/><path d="${arrow}" fill="none" stroke="#fff" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/></svg>`,
  )}`;
export const chartMarkerImages = {
  max: marker('#14A658', 'M8 11l2-2 2 2'),
  min: marker('#FF5A2C', 'M8 9l2 2 2-2'),
};
