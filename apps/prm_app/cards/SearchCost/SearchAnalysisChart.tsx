import {keepDecimals} from '@library/shared/format';
import {useMemo} from 'react';
import type {Scope} from '../../api/endpoints';
import type {CostFilters} from '../../api/options';
import {searchApi, type SearchDay} from '../../api/search';
import {CardState} from '../../components/card/CardState';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart, type DaySeries} from '../../components/charts/DayChart';

const [adColor, merrinColor, rateColor] = LESS_COLOR_LIST;
const series: readonly DaySeries[] = [
  {key: 'adSearchCost', name: 'AD搜索', color: adColor, isBar: true},
  {key: 'merrinSearchCost', name: 'Merrin搜索', color: merrinColor, isBar: true},
  {key: 'ad2SearchCostRate', name: '搜索2.0渗透率', color: rateColor, isDashed: true, isRatio: true},
];

/** 0.12345 is 12.34. */
const percentOf = (rate: number | null | undefined) =>
  typeof rate === 'number' ? keepDecimals(rate * 100, 2, 'roughFloor') : 0;

export function trendOf(days: readonly SearchDay[]) {
  const line = (read: (day: SearchDay) => number | null | undefined) =>
    days.map(day => ({dt: day.date, data: read(day) ?? null}));
  return {
    adSearchCost: line(day => day.adSearchCost),
    merrinSearchCost: line(day => day.merrinSearchCost),
    ad2SearchCostRate: line(day => percentOf(day.ad2SearchCostRate)),
  };
}

/** Both kinds of search day by day, and how much of one is of the second generation. */
export function SearchAnalysisChart({query}: {query: Scope & CostFilters}) {
  const {data, ...state} = useCardRequest(searchApi.getSearchAds, query);
  const trend = useMemo(() => data && trendOf(data.searchAdsCostVOS ?? []), [data]);
  return (
    <CardState {...state}>
      <DayChart series={series} trend={trend} />
    </CardState>
  );
}
