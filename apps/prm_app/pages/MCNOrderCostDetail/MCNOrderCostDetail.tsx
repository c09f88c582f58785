import {useRouteParams} from '@library/core/navigation';
import {useState} from 'react';
import {
  channelMetricsApi,
  type DateDimension,
  type FutureOrderRow,
  optionOr,
  type OrderIncomeRow,
  type OrderView,
  orderViews,
  periods,
} from '../../api';
import {PeriodPicker} from '../../components/card/CostFilters';
import {ButtonGroup} from '../../components/widgets/ButtonGroup';
import {ScopePage, usePageScope} from '../../components/detail/ScopePage';
import {formatDeptRequestParams} from '../../components/home/departments';
import {figureColumns} from '../../components/tables/columns';
import {OrderTable} from './OrderTable';

const page = {cardName: 'MCNCorrib下单详情', cardCode: 'mcn_order_cost_detail'};

const sortable = {sortabled: true, sorter: true};
const {money: due, plain} = figureColumns<FutureOrderRow>();
const dueColumn = {...due(['未来7天结算', 87], 'next7DayAmount'), ...sortable};
const countColumn = {...plain(['客户数量', 87], 'customerNum'), ...sortable};
const {money} = figureColumns<OrderIncomeRow>();
const incomeColumns = [
  {...money(['已下单应收', 87], 'orderIncomeAmount'), ...sortable},
  {...money(['下单未结算', 87], 'notSettlementAmount'), ...sortable},
];

/** Orders of MCN institutions, due or placed, by one dimension at a time. */
export function MCNOrderCostDetail() {
  const {dept, dateDimension: given} = useRouteParams<'prm_app', 'MCNOrderCostDetail'>();
  const scope = usePageScope(dept);
  const [view, setView] = useState<OrderView>('future');
  const [dateDimension, setDateDimension] = useState(() =>
    optionOr<DateDimension>(periods, given, 'THIS_MONTH'),
  );
  const fields = formatDeptRequestParams(scope.path);
  return (
    <ScopePage
      page={page}
      scope={scope}
      filter={
        view === 'income' && (
          <PeriodPicker isPlain value={dateDimension} onChange={setDateDimension} place={page} />
        )
      }
      buttons={<ButtonGroup<OrderView> options={orderViews} value={view} onChange={setView} />}
    >
      {view === 'future' ? (
        <OrderTable<FutureOrderRow, typeof fields>
          key="future"
          api={channelMetricsApi.getMcnOrderFutureDetail}
          fields={fields}
          // Rows of customers need no number of customers.
          columnsOf={isCustomer => (isCustomer ? [{...dueColumn, width: 96}] : [dueColumn, countColumn])}
        />
      ) : (
        <OrderTable<OrderIncomeRow, typeof fields & {dateDimension: DateDimension}>
          key="income"
          api={channelMetricsApi.getMcnOrderIncomeDetail}
          fields={{...fields, dateDimension}}
          columnsOf={() => incomeColumns}
        />
      )}
    </ScopePage>
  );
}
