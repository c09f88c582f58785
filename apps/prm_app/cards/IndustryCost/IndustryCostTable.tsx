import type {TableColumn} from '@norrvik-tesk/vantel';
import {channelMetricsApi, type IndustryIds, type IndustryRow, type PeriodQuery} from '../../api';
import {useCardRequest} from '../../components/card/useCardRequest';
import {nameCell} from '../../components/tables/columns';
import {CostTable} from '../../components/tables/CostTable';
import {marketColumns} from '../../components/tables/marketColumns';

const fields = {
  yesterdayRatio: 'yesPerformanceRatio',
  market: 'largeCapPerformanceAvgRatio',
  difference: 'largeCapPerformanceDiffCost',
} as const;

const nameColumn: TableColumn<IndustryRow> = {
  key: 'firstIndustryName',
  title: '行业',
  width: 80,
  style: nameCell,
  render: (name: string, {secondIndustryName}) => secondIndustryName || name,
};

/** The costs in the chosen industries, beside those of the market. Without a query nothing is loaded yet. */
export function IndustryCostTable({query}: {query: (PeriodQuery & IndustryIds) | undefined}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getIndustryPerformanceTable, query);
  const rows = data?.performanceList;
  return <CostTable {...state} columns={[nameColumn, ...marketColumns(fields, rows?.[0])]} rows={rows} />;
}
