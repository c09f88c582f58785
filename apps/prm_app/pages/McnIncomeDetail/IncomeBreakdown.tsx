import {writeDate} from '@library/shared/dates';
import {ModeSwitch} from '@library/shared/ui';
import {useState} from 'react';
import {IncomeDimension, type IncomeDimensionValue, type IncomeQuery, type IncomeRow} from '../../api';
import {DetailPanel} from '../../components/detail/DetailPanel';
import type {DetailTableDefinition} from '../../components/detail/DetailTable';
import {useDetailTable} from '../../components/detail/useDetailTable';

const {department, sales, customer, institution, creator} = IncomeDimension;
const ofDepartments = [
  {value: department, label: '部门'},
  {value: sales, label: '销售'},
] as const;
const searched = [
  {value: customer, label: '客户'},
  {value: institution, label: 'mcn&pgc'},
  {value: creator, label: '野生达人'},
] as const;

/** The rows of a page of incomes, and the time at which they were loaded. */
export function useIncome<Query extends IncomeQuery, Data, Row extends IncomeRow>(
  definition: DetailTableDefinition<Query, Data, Row>,
  fields: Omit<NoInfer<Query>, 'dimension'>,
) {
  const [opened] = useState(() => new Date());
  const [dimension, setDimension] = useState<IncomeDimensionValue>(department);
  const query = {...fields, dimension} as Query;
  const isSearched = searched.some(({value}) => value === dimension);
  const {request, search, table} = useDetailTable(definition, query, isSearched);
  const hasScope = query.deptId !== undefined || query.chooseSalesId !== undefined;
  return {
    search,
    table,
    dimension,
    setDimension,
    dimensions: hasScope ? [...ofDepartments, ...searched] : searched,
    time: request.time ?? opened,
    reload: request.reload,
  };
}

/** Incomes by one dimension at a time. */
export function IncomeBreakdown({income}: {income: ReturnType<typeof useIncome>}) {
  const {search, table, dimension, setDimension, dimensions, time} = income;
  const tips = [
    {list: [`差值、环比数据截至${writeDate(time, 'HH:mm')}`, '野生达人：【客户类型】=“直签达人”的达人数据']},
  ];
  return (
    <DetailPanel
      title="明细"
      tip={tips}
      choices={
        <>
          <ModeSwitch<IncomeDimensionValue> data={dimensions} value={dimension} onChange={setDimension} />
          {search}
        </>
      }
    >
      {table}
    </DetailPanel>
  );
}
