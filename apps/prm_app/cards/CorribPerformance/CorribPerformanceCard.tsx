/*
 * Sets up one TrendCard with a table, a line chart and two summary blocks for settled and ordered
 * amounts. The answer of getCorribPerformance feeds both the table and the blocks through
 * orderRow, while the lines come from a second method, getCorribPerformanceTrend. Before there is
 * data, renderSums falls back to an empty object, so the blocks get rows whose figures are
 * undefined. The columns refer to fields of OrderRow, so a field renamed in orderRow must be
 * renamed here too.
 */
import {colors} from 'vantel';
import {channelMetricsApi, type CorribPerformance} from '../../api';
import {TrendCard} from '../../components/card/TrendCard';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {byDay} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {figureColumns} from '../../components/tables/columns';
import {CorribOrderIndicatorBlock} from './CorribOrderIndicatorBlock';
import {orderRow, type OrderRow} from './orderRows';

const {name, plain, ratio, difference, moneyOverRatio, countOverRatio} = figureColumns<OrderRow>();
/**
 * Each pair is a title and a width. The "OverRatio" columns take two fields, the figure first and
 * its ratio second, as with totalCost and totalRatio.
 */
const columns = [
  name(['指标', 40], 'name'),
  moneyOverRatio(['累计消耗/环比', 90], 'totalCost', 'totalRatio'),
  difference(['累计消耗指标差值', 108], 'totalCostDiff'),
  ratio(['累计同比', 90], 'totalAmountYoy'),
  difference(['累计同比差值', 100], 'totalAmountYoyDiff'),
  moneyOverRatio(['昨日消耗/环比', 90], 'yesCost', 'yesRatio'),
  difference(['昨日消耗指标差值', 108], 'yesCostDiff'),
  countOverRatio(['活跃代理数/环比', 110], 'customerNumber', 'customerNumberRatio'),
  plain(['活跃代理数指标差值', 120], 'customerNumberDiff'),
  countOverRatio(['活跃客户数/环比', 110], 'advCustomerNumber', 'advCustomerNumberRatio'),
  plain(['活跃客户数指标差值', 120], 'advCustomerNumberDiff'),
];

/**
 * One answer becomes two rows, settled before ordered, whatever their amounts.
 */
const rowsOf = (data: CorribPerformance) => [orderRow(data, '结算'), orderRow(data, '下单')];

/** The amounts that service providers have settled and ordered. */
export const CorribPerformanceCard = ({departmentList}: ChannelCardProps) => (
  <TrendCard
    name="服务商订单分析"
    code="corrib_performance"
    storageKey="prm_app_CORRIB_PERFORMANCE"
    departmentList={departmentList}
    hasFullScreen
    api={channelMetricsApi.getCorribPerformance}
    columns={columns}
    rowsOf={rowsOf}
    trendApi={channelMetricsApi.getCorribPerformanceTrend}
    trendsOf={({incomeVOList}) =>
      (incomeVOList ?? []).map((line, at) => ({
        key: line.name,
        name: line.name,
        color: LESS_COLOR_LIST[at],
        values: byDay(line.incomeList, 'amount'),
      }))
    }
    chartHeight={300}
    chart={{margins: [8, 60, 8, 50]}}
    renderSums={(data = {}) => (
      <>
        <CorribOrderIndicatorBlock title="总结算" tagColor="#6F6DF4" figures={orderRow(data, '结算')} />
        <CorribOrderIndicatorBlock title="总下单" tagColor={colors.info_6} figures={orderRow(data, '下单')} />
      </>
    )}
  />
);
