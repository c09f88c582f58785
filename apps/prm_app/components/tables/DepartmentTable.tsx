import type {DepartmentRow, Endpoint, List} from '../../api';
import {useCardRequest} from '../card/useCardRequest';
import {figureColumns} from './columns';
import {CostTable} from './CostTable';
import {marketColumns} from './marketColumns';

export type DepartmentTableProps<Query extends object> = {
  api: Endpoint<Query, List<DepartmentRow>>;
  query: Query;
};

const fields = {
  yesterdayRatio: 'yesPerformanceCostRate',
  market: 'highLevelPerformanceAvgRatio',
  difference: 'highLevelPerformanceAvgDiff',
} as const;

const nameColumn = figureColumns<DepartmentRow>().name(['部门', 86], 'departmentName');

/** The costs of the scope's teams, beside those of the market. */
export function DepartmentTable<Query extends object>({api, query}: DepartmentTableProps<Query>) {
  const {data, ...state} = useCardRequest(api, query);
  const rows = data?.list;
  return <CostTable {...state} columns={[nameColumn, ...marketColumns(fields, rows?.[0])]} rows={rows} />;
}
