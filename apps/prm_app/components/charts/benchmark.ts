import type {ComparisonSeries, PerformanceDay} from '../../api/search';

const HIGH_LEVEL = 1;
const SAME_LEVEL = 2;

const costOf = ({performanceCost}: PerformanceDay) => Number(performanceCost ?? 0);

export type Benchmark = {
  ownKey: string;
  own: readonly PerformanceDay[];
  compared: readonly ComparisonSeries[];
  highLevel: boolean;
  sameLevel: boolean;
};

/**
 * The own costs beside those of other departments. One above spends on another scale, and only its course counts: those
 * curves are moved down until the lowest of their points meets the highest of all others.
 */
export function buildBenchmarkSeries({ownKey, own, compared, highLevel, sameLevel}: Benchmark) {
  const ofType = (type: number, isOn: boolean) => (isOn ? compared.filter(one => one.type === type) : []);
  const [high, same] = [ofType(HIGH_LEVEL, highLevel), ofType(SAME_LEVEL, sameLevel)];
  const valuesOf = (series: readonly ComparisonSeries[]) =>
    series.flatMap(({performanceList}) => (performanceList ?? []).map(costOf));

  const others = [...own.map(costOf), ...valuesOf(same)];
  const above = valuesOf(high);
  const offset = others.length > 0 && above.length > 0 ? Math.min(...above) - Math.max(...others) : 0;

  const values = (days: readonly PerformanceDay[] | null | undefined, moved = 0) =>
    new Map(days?.map(day => [day.date, costOf(day) - moved]));
  return [
    {key: ownKey, values: values(own)},
    ...high.map(({name, performanceList}) => ({key: name, values: values(performanceList, offset)})),
    ...same.map(({name, performanceList}) => ({key: name, values: values(performanceList)})),
  ];
}
