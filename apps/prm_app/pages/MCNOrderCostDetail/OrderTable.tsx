import {ModeSwitch} from '@library/shared/ui';
import {useState} from 'react';
import type {TableColumn} from '@norrvik-tesk/vantel';
import {type Endpoint, OrderDimension, type OrderDimensionValue, type Scope} from '../../api';
import {NameText} from '../../components/card/NameText';
import {useCardRequest} from '../../components/card/useCardRequest';
import {DetailPanel, useTableWidth} from '../../components/detail/DetailPanel';
import {betweenEdges, LEAST_NAME_WIDTH, nameCell} from '../../components/tables/columns';
import {CostTable} from '../../components/tables/CostTable';
import {NameSearch} from '../../components/widgets/NameSearch';

const {task, department, customer} = OrderDimension;
const dimensions = [
  {value: task, label: '任务类型'},
  {value: department, label: '部门'},
  {value: customer, label: '客户'},
] as const;

export type OrderTableProps<Row, Fields> = {
  api: Endpoint<Fields & {dimension: OrderDimensionValue}, {amountVOList?: readonly Row[] | null}>;
  fields: Fields;
  /** The columns beside the names. */
  columnsOf: (isCustomer: boolean) => readonly TableColumn<Row>[];
};

/** Orders by kind of task, department or customer. The answer has all rows, which are searched and sorted here. */
export function OrderTable<Row extends {name?: string | null}, Fields extends Scope>({
  api,
  fields,
  columnsOf,
}: OrderTableProps<Row, Fields>) {
  const width = useTableWidth();
  const [dimension, setDimension] = useState<OrderDimensionValue>(task);
  const [searched, setSearched] = useState('');
  const {data, ...state} = useCardRequest(api, {...fields, dimension});
  const hasScope = fields.deptId !== undefined || fields.chooseSalesId !== undefined;
  const isCustomer = dimension === customer;
  const word = isCustomer ? searched.trim() : '';
  const title = dimensions.find(({value}) => value === dimension)?.label ?? '';
  const figures = columnsOf(isCustomer);
  const taken = figures.reduce((sum, column) => sum + Number(column.width), 0);
  const names: TableColumn<Row> = {
    key: 'name',
    title,
    width: Math.max(width - taken, LEAST_NAME_WIDTH),
    style: nameCell,
    render: (_name, {name}) => <NameText name={name ?? ''} title={title} word={word} />,
  };
  return (
    <DetailPanel
      title="明细"
      choices={
        <>
          <ModeSwitch<OrderDimensionValue>
            data={hasScope ? dimensions : dimensions.filter(({value}) => value !== department)}
            value={dimension}
            onChange={setDimension}
          />
          {isCustomer && <NameSearch placeholder="请输入客户名称" value={searched} onChange={setSearched} />}
        </>
      }
    >
      <CostTable
        {...state}
        columns={betweenEdges([names, ...figures])}
        rows={data?.amountVOList?.filter(({name}) => (name ?? '').includes(word))}
      />
    </DetailPanel>
  );
}
