import type {Scope} from '../../api/endpoints';
import type {CostFilters} from '../../api/options';
import {searchApi} from '../../api/search';
import {useCardRequest} from '../../components/card/useCardRequest';
import {CostTable} from '../../components/tables/CostTable';
import {marketColumns} from '../../components/tables/marketColumns';

const fields = {
  yesterdayRatio: 'yesPerformanceCostRate',
  market: 'largeCapPerformanceAvgRatio',
  difference: 'largeCapPerformanceDiffAvgRatio',
} as const;

export function SearchOverviewTable({query}: {query: Scope & CostFilters}) {
  const {data, ...state} = useCardRequest(searchApi.getSearchPerformanceTable, query);
  return <CostTable {...state} columns={marketColumns(fields, data)} rows={data && [data]} />;
}
