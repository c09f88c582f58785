import type {Endpoint, Performance} from '../../api';
import {CardState, type CardStateProps, RetryLine} from '../card/CardState';
import {useCardRequest} from '../card/useCardRequest';
import {DayChart, type DayChartProps} from '../charts/DayChart';
import {BenchmarkSwitches, type BenchmarkSwitchesProps} from './BenchmarkSwitches';
import {type BenchmarkOptions, useBenchmark} from './useBenchmark';

type Room = Pick<DayChartProps, 'height' | 'margins'>;
export type ComparedCurvesProps = Room & {benchmark: ReturnType<typeof useBenchmark>};

/** The curve of a department's own costs, with those of other departments. */
export const ComparedCurves = ({benchmark: {series, ...state}, ...room}: ComparedCurvesProps) => (
  <>
    <RetryLine {...state} />
    <CardState {...state} hasFailed={false}>
      <DayChart {...room} series={series} />
    </CardState>
  </>
);

export type BenchmarkChartProps = BenchmarkSwitchesProps &
  ComparedCurvesProps & {
    /** The state of the department's own costs. */
    state: Omit<CardStateProps, 'children'>;
  };

/** The same curves below the switches that choose the other departments. */
export const BenchmarkChart = ({benchmark, height, margins, state, ...switches}: BenchmarkChartProps) => (
  <>
    <BenchmarkSwitches {...switches} />
    <CardState {...state}>
      <ComparedCurves benchmark={benchmark} height={height} margins={margins} />
    </CardState>
  </>
);

export type BenchmarkTrendProps<Fields extends object> = Omit<BenchmarkOptions<Fields>, 'api' | 'own'> &
  BenchmarkSwitchesProps &
  Room & {
    api: Endpoint<Fields, Performance>;
    comparisonApi: BenchmarkOptions<Fields>['api'];
  };

/** The same for a card that needs the department's own costs only for this chart. */
export function BenchmarkTrend<Fields extends object>({
  api,
  comparisonApi,
  fields,
  height,
  margins,
  ...switches
}: BenchmarkTrendProps<Fields>) {
  const {data, ...state} = useCardRequest(api, fields);
  const own = data && (data.performanceList ?? []);
  const benchmark = useBenchmark({...switches, api: comparisonApi, fields, own});
  return (
    <BenchmarkChart {...switches} benchmark={benchmark} height={height} margins={margins} state={state} />
  );
}
