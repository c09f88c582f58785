import {useRouteParams} from '@library/core/navigation';
import {writeDate} from '@library/shared/dates';
import {channelMetricsApi, type RealtimeIncomeRow} from '../../api';
import {ScopePage, usePageScope} from '../../components/detail/ScopePage';
import {formatDeptRequestParams} from '../../components/home/departments';
import {figureColumns, sortable} from '../../components/tables/columns';
import {RefreshButton} from '../../components/widgets/RefreshButton';
import {IncomeBreakdown, useIncome} from './IncomeBreakdown';
import {incomeTable} from './incomeTable';

const page = {cardName: 'MCN实时接单详情', cardCode: 'mcn_realtime_income_detail'};

const {money, ratio, difference} = figureColumns<RealtimeIncomeRow>();
const table = incomeTable({
  api: channelMetricsApi.getMcnOrderRealtimeDetail,
  rowsOf: ({detailVOList}: {detailVOList?: readonly RealtimeIncomeRow[] | null}) => detailVOList,
  columns: [
    money(['实时收入GMV', 90], 'orderRealAmount'),
    sortable(ratio(['昨日环比', 80], 'yesterdayAmountQoq')),
    sortable(difference(['昨日差值', 80], 'yesterdayAmountDiff')),
  ],
});

/** The income from today's orders, by one dimension at a time. */
export function MCNRealtimeIncomeDetail() {
  const scope = usePageScope(useRouteParams<'prm_app', 'MCNRealtimeIncomeDetail'>().dept);
  const income = useIncome(table, formatDeptRequestParams(scope.path));
  return (
    <ScopePage
      page={page}
      scope={scope}
      filter={<RefreshButton text={`截止到今日${writeDate(income.time, 'HH:mm')}`} onPress={income.reload} />}
    >
      <IncomeBreakdown income={income} />
    </ScopePage>
  );
}
