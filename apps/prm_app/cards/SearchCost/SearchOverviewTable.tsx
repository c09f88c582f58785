/*
 * Loads the sums of the search costs and shows them as a table with a single row.
 */
import {channelMetricsApi, type CostFilters, type Scope} from '../../api';
import {useCardRequest} from '../../components/card/useCardRequest';
import {CostTable} from '../../components/tables/CostTable';
import {marketColumns} from '../../components/tables/marketColumns';

/**
 * The fields of the answer from which marketColumns is to fill its columns.
 */
const fields = {
  yesterdayRatio: 'yesPerformanceCostRate',
  market: 'largeCapPerformanceAvgRatio',
  difference: 'largeCapPerformanceDiffAvgRatio',
} as const;

export function SearchOverviewTable({query}: {query: Scope & CostFilters}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getSearchPerformanceTable, query);
  // The answer is one object, hence the array around it; before it has come, rows stays undefined.
  return <CostTable {...state} columns={marketColumns(fields, data)} rows={data && [data]} />;
}
