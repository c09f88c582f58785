/*
 * Loads the search costs of the chosen scope and period and draws them by day. Two kinds of cost
 * are stacked as bars, and a share is laid over them as a line. Until data has come the chart gets
 * no series, and CardState deals with loading and failure.
 */
import {channelMetricsApi, type CostFilters, type Scope, type SearchDay} from '../../api';
import {CardState} from '../../components/card/CardState';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries, shareLine, sharesByDay} from '../../components/charts/daySeries';

/**
 * Taken by position, so a new order in the shared list would recolour this chart.
 */
const [adColor, merrinColor, rateColor] = LESS_COLOR_LIST;

/**
 * Missing days are handed on as they are to byDay and sharesByDay. In the last series the key must
 * come after the spread, so that it replaces any key that shareLine sets.
 */
const seriesOf = (days: readonly SearchDay[] | null | undefined): DaySeries[] => [
  {key: 'adSearchCost', name: 'AD搜索', color: adColor, kind: 'bar', values: byDay(days, 'adSearchCost')},
  {
    key: 'merrinSearchCost',
    name: 'Merrin搜索',
    color: merrinColor,
    kind: 'bar',
    values: byDay(days, 'merrinSearchCost'),
  },
  {
    ...shareLine('搜索2.0渗透率', rateColor, sharesByDay(days, 'ad2SearchCostRate')),
    key: 'ad2SearchCostRate',
  },
];

/** The costs of both kinds of search day by day, and the part of the second generation in one of them. */
export function SearchAnalysisChart({query}: {query: Scope & CostFilters}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getSearchAds, query);
  return (
    <CardState {...state}>
      <DayChart isStacked series={data && seriesOf(data.searchAdsCostVOS)} />
    </CardState>
  );
}
