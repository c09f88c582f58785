import {useRouteParams} from '@library/core/navigation';
import {useState} from 'react';
import {
  briefLabel,
  channelMetricsApi,
  formatDateRangeParams,
  readDateRange,
  type SettledIncomeRow,
} from '../../api';
import {ScopePage, usePageScope} from '../../components/detail/ScopePage';
import {formatDeptRequestParams} from '../../components/home/departments';
import {figureColumns, sortable} from '../../components/tables/columns';
import {DateRangeFilter} from '../../components/widgets/DateRangeFilter';
import {IncomeBreakdown, useIncome} from './IncomeBreakdown';
import {incomeTable} from './incomeTable';

const page = {cardName: 'MCN结算实收详情', cardCode: 'mcn_receive_order_cost_detail'};

const {money, ratio, difference} = figureColumns<SettledIncomeRow>();
const tableFor = (period: string) =>
  incomeTable({
    api: channelMetricsApi.getMcnOrderReceiveDetail,
    rowsOf: ({detailAmountList}: {detailAmountList?: readonly SettledIncomeRow[] | null}) => detailAmountList,
    columns: [
      money(['结算金额', 90], 'orderRealAmount'),
      sortable(ratio([`累计${period}环比`, 100], 'orderRealAmountQoq')),
      sortable(difference([`累计${period}环比差值`, 118], 'orderRealAmountDiff')),
      sortable(ratio(['同比（年）', 80], 'orderRealAmountYoy')),
      sortable(difference(['同比差值', 80], 'orderRealAmountYearDiff')),
    ],
  });

/** The settled income of a period, by one dimension at a time. */
export function MCNReceiveOrderCostDetail() {
  const {dept, dateRangeValue} = useRouteParams<'prm_app', 'MCNReceiveOrderCostDetail'>();
  const scope = usePageScope(dept);
  const [range, setRange] = useState(() => readDateRange(dateRangeValue));
  const income = useIncome(tableFor(briefLabel(range)), {
    ...formatDeptRequestParams(scope.path),
    ...formatDateRangeParams(range),
  });
  return (
    <ScopePage
      page={page}
      scope={scope}
      filter={<DateRangeFilter isPlain value={range} onChange={setRange} place={page} />}
    >
      <IncomeBreakdown income={income} />
    </ScopePage>
  );
}
