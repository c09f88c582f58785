import type {Scope} from '../../api/endpoints';
import type {CostFilters} from '../../api/options';
import {searchApi, type SearchOverview} from '../../api/search';
import {CostTable} from '../../components/detail/CostTable';
import {figureColumns} from '../../components/tables/columns';
import {useCardRequest} from '../../components/card/useCardRequest';

const columns = figureColumns<SearchOverview>();

/** The back end may name what the costs are compared with. */
const columnsFor = (row: SearchOverview | undefined) => [
  columns.moneyOverRatio(['累计消耗/环比', 90], 'performanceCost', 'performanceRatio'),
  columns.moneyOverRatio(['昨日消耗/环比', 90], 'yesPerformanceCost', 'yesPerformanceCostRate'),
  columns.moneyOverRatio(['日均消耗/环比', 90], 'performanceAvgCost', 'performanceAvgRatio'),
  columns.ratio([row?.largeCapPerformanceAvgRatioName || '大盘日均环比', 75], 'largeCapPerformanceAvgRatio'),
  columns.ratio(
    [row?.largeCapPerformanceDiffAvgRatioName || '与大盘差值', 75],
    'largeCapPerformanceDiffAvgRatio',
  ),
];

export function SearchOverviewTable({query}: {query: Scope & CostFilters}) {
  const {data, time: _time, ...state} = useCardRequest(searchApi.getSearchPerformanceTable, query);
  return <CostTable {...state} columns={columnsFor(data)} rows={data && [data]} />;
}
