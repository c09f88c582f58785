import type {Endpoint} from '../../api/client';
import type {Performance} from '../../api/consumption';
import {CardState, RetryLine} from '../card/CardState';
import {useCardRequest} from '../card/useCardRequest';
import {DayChart} from '../charts/DayChart';
import {BenchmarkSwitches, type BenchmarkSwitchesProps} from './BenchmarkSwitches';
import {type BenchmarkOptions, useBenchmark} from './useBenchmark';

export type ComparedCurvesProps = {benchmark: ReturnType<typeof useBenchmark>; height?: number};

/** The own costs day by day with the curves beside them. */
export const ComparedCurves = ({benchmark, height}: ComparedCurvesProps) => (
  <>
    <RetryLine {...benchmark} />
    <CardState loading={benchmark.loading} hasFailed={false} reload={benchmark.reload}>
      <DayChart series={benchmark.series} height={height} />
    </CardState>
  </>
);

/** The same under the switches for those curves. */
export const BenchmarkChart = ({
  benchmark,
  height,
  ...switches
}: BenchmarkSwitchesProps & ComparedCurvesProps) => (
  <>
    <BenchmarkSwitches {...switches} />
    <ComparedCurves benchmark={benchmark} height={height} />
  </>
);

export type BenchmarkTrendProps<Fields extends object> = Omit<BenchmarkOptions<Fields>, 'api' | 'own'> &
  BenchmarkSwitchesProps & {
    api: Endpoint<Fields, Performance>;
    comparisonApi: BenchmarkOptions<Fields>['api'];
    height?: number;
  };

/** The same for a card whose own costs only the chart needs. */
export function BenchmarkTrend<Fields extends object>({
  api,
  comparisonApi,
  fields,
  height,
  ...switches
}: BenchmarkTrendProps<Fields>) {
  const {data, ...state} = useCardRequest(api, fields);
  const own = data && (data.performanceList ?? []);
  const benchmark = useBenchmark({...switches, api: comparisonApi, fields, own});
  return (
    <CardState {...state}>
      <BenchmarkChart {...switches} benchmark={benchmark} height={height} />
    </CardState>
  );
}
