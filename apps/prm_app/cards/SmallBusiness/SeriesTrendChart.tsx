import type {NamedTrend} from '../../api';
import {ChartEnum} from '../../chartPage';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries, sharesByDay} from '../../components/charts/daySeries';

export type SeriesTrendChartProps = {
  /** Amounts, or parts of a whole: 0.1 is 10%. */
  type: 'money' | 'ratio';
  /** `undefined` until the answer is there. */
  data: readonly NamedTrend[] | undefined;
};

/** A line for each name. */
export function SeriesTrendChart({type, data}: SeriesTrendChartProps) {
  const read = type === 'money' ? byDay : sharesByDay;
  const series = data?.map(({name, list}, at): DaySeries => ({
    key: name ?? String(at),
    name: name ?? '',
    color: LESS_COLOR_LIST[at],
    values: read(list, 'value'),
  }));
  return (
    <DayChart
      height={200}
      chartType={ChartEnum.GeneralLightChart}
      series={series}
      unit={type === 'money' ? 'money' : 'percent'}
    />
  );
}
