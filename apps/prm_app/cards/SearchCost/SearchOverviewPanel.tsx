/*
 * Shows the overview of search costs either as a chart with comparisons or as a table. The view
 * and the two switches of the comparison are stored on their own, apart from the filters of the
 * card, which arrive ready in query.
 */
import {useStoredValues} from '@library/shared/data';
import {channelMetricsApi, type CostFilters, type Levels, type Scope} from '../../api';
import {BenchmarkTrend} from '../../components/benchmark/BenchmarkChart';
import {TrendHead} from '../../components/card/TrendHead';
import type {DeptPath} from '../../components/home/departments';
import type {SupportedPerspective} from '../../components/widgets/PerspectiveSwitch';
import type {Place} from '../../events';
import {SearchOverviewTable} from './SearchOverviewTable';

export type SearchPanelProps = {card: Place; query: Scope & CostFilters; departmentList: DeptPath};

/**
 * Used for whatever hasn't been stored yet: a chart without comparisons.
 */
const defaults: Levels & {perspective: SupportedPerspective} = {
  perspective: 'chart',
  highLevel: false,
  sameLevel: false,
};

/** The trend of the costs as a chart, or a few sums. */
export function SearchOverviewPanel({card, query, departmentList}: SearchPanelProps) {
  const {values, change} = useStoredValues('prm_app_SEARCH_COST_ALL', defaults);
  // Nothing is drawn until the stored values are there. Otherwise the chart would first ask with
  // the defaults and then again with the stored switches.
  if (!values) return null;
  // Picked one by one, so that other stored fields can't get into the request.
  const {highLevel, sameLevel} = values;
  const isTable = values.perspective === 'table';
  return (
    <>
      <TrendHead
        value={isTable ? 'table' : 'chart'}
        onChange={perspective => void change({perspective})}
        place={card}
      />
      {isTable ? (
        <SearchOverviewTable query={query} />
      ) : (
        <BenchmarkTrend
          api={channelMetricsApi.getSearchPerformance}
          comparisonApi={channelMetricsApi.getSearchPerformanceComparison}
          fields={query}
          departmentList={departmentList}
          levels={{highLevel, sameLevel}}
          onLevels={changes => void change(changes)}
          place={card}
        />
      )}
    </>
  );
}
