import {channelMetricsApi, type PeriodQuery} from '../../api';
import {useCardRequest} from '../../components/card/useCardRequest';
import {CostTable} from '../../components/tables/CostTable';
import {marketColumns} from '../../components/tables/marketColumns';

const fields = {
  yesterdayRatio: 'yesPerformanceRatio',
  market: 'largeCapPerformanceAvgRatio',
  difference: 'largeCapPerformanceAvgDiff',
} as const;

export function ProductCostTable({query}: {query: PeriodQuery}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getProductPerformanceTable, query);
  return <CostTable {...state} columns={marketColumns(fields, data)} rows={data && [data]} />;
}
