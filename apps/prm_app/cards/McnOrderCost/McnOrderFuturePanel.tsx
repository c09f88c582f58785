/*
 * Shows the amounts due in the next seven days and the number of customers, as two totals above a
 * chart by day. One request feeds both.
 */
import {channelMetricsApi, type McnOrderFuture} from '../../api';
import {CardState} from '../../components/card/CardState';
import {FigureRow} from '../../components/card/FigureRow';
import {formatMoney} from '../../components/card/figures';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries} from '../../components/charts/daySeries';
import {formatDeptRequestParams} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';

/**
 * The order matters: the first colour is for the money, the second for the customers.
 */
const [costColor, customerColor] = LESS_COLOR_LIST;

/**
 * Money and customers differ too much in scale for one axis, so the customers get the right one,
 * and a dashed line that stands out from the bars.
 */
const seriesOf = ({amountVO, customerVO}: McnOrderFuture): DaySeries[] => [
  {
    key: 'cost',
    name: '应收金额',
    color: costColor,
    kind: 'bar',
    values: byDay(amountVO?.realIncomeVOList, 'amount'),
  },
  {
    key: 'customerNumber',
    name: '客户数量',
    color: customerColor,
    isDashed: true,
    isRight: true,
    values: byDay(customerVO?.customerDateVOList, 'customerNum'),
  },
];

/** The amounts that fall due in the next days. */
export function McnOrderFuturePanel({departmentList}: ChannelCardProps) {
  const {data, ...state} = useCardRequest(
    channelMetricsApi.getMcnOrderFuture,
    formatDeptRequestParams(departmentList),
  );
  // A total of 0 customers shows as '-', just like a missing one, because of `||`. The series stay
  // undefined until the answer is there.
  return (
    <CardState {...state}>
      <FigureRow
        figures={[
          {title: '未来7天结算', ...formatMoney(data?.amountVO?.totalCost)},
          {title: '客户数量', value: String(data?.customerVO?.totalCount || '-'), unit: ''},
        ]}
      />
      <DayChart series={data && seriesOf(data)} unitRight="count" />
    </CardState>
  );
}
