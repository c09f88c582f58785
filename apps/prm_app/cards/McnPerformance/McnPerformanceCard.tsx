/*
 * Sets up a trend card for the costs of ads with MCN institutions: a table of one row with four
 * pairs of figures, two sums, and a chart of customers and costs. Loading, the stored choices and
 * the layout are left to `TrendCard`, which gets the two requests and the functions that turn
 * their answers into rows and series.
 */
import {useWindowDimensions} from 'react-native';
import {channelMetricsApi, type McnPerformance, type McnPerformanceTrend} from '../../api';
import {FigureRow} from '../../components/card/FigureRow';
import {formatMoney} from '../../components/card/figures';
import {TrendCard} from '../../components/card/TrendCard';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {byDay, type DaySeries} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {figureColumns} from '../../components/tables/columns';
import {settings} from '../../settings';

/**
 * Bound to `McnPerformance`, so that the field names below are checked against the answer.
 */
const {moneyOverRatio, countOverMoney} = figureColumns<McnPerformance>();
/**
 * Each column stacks two figures: the amount over its change, or the count of customers over the
 * money for each.
 */
const columnsOf = (width: number) => [
  moneyOverRatio(['累计消耗/环比', width], 'periodPerformanceCost', 'periodPerformanceCostQoq'),
  moneyOverRatio(['昨日消耗/环比', width], 'yesterdayPerformanceCost', 'yesterdayPerformanceCostQoq'),
  moneyOverRatio(['日均消耗/环比', width], 'avgCost', 'avgCostQoq'),
  countOverMoney(['活跃客户数/arpu', width], 'activeCustomerNum', 'customerArpu'),
];

/**
 * The most a column gets. On a screen 375 wide, (375 - 44) / 4 gives 82.75; from 404 on, the
 * columns keep their 90 and the rest stays free.
 */
const COLUMN_WIDTH = 90;
/** The margins of the card and the page, on both sides together. */
const MARGINS = 44;

/**
 * The customers come first here and get the first colour, as they are the bars on the left axis.
 */
const [customerColor, costColor] = LESS_COLOR_LIST;
/**
 * The right axis is for the costs, which matches `unitRight: 'money'` in the card below. Moving a
 * series to the other side means changing its unit as well.
 */
const trendsOf = ({customerList, performanceList}: McnPerformanceTrend): DaySeries[] => [
  {
    key: 'customerNumber',
    name: '活跃客户数',
    color: customerColor,
    kind: 'bar',
    values: byDay(customerList, 'activeCustomerNum'),
  },
  {
    key: 'cost',
    name: '消耗',
    color: costColor,
    isDashed: true,
    isRight: true,
    values: byDay(performanceList, 'performanceCost'),
  },
];

/** The costs of ads with MCN institutions, and the number of customers. */
export function McnPerformanceCard({departmentList}: ChannelCardProps) {
  // Slightly narrower if all four columns then fit on the screen.
  const columnWidth = Math.min((useWindowDimensions().width - MARGINS) / 4, COLUMN_WIDTH);
  // The answer is a single object, so `rowsOf` wraps it into a table of one row. In the sums, 0
  // active customers show as '-', as does a missing number.
  return (
    <TrendCard
      name="MCN广告消耗"
      code={settings.channelCards.mcnPerformance}
      storageKey="prm_app_MCN_PERFORMANCE"
      departmentList={departmentList}
      api={channelMetricsApi.getMcnPerformance}
      columns={columnsOf(columnWidth)}
      rowsOf={data => [data]}
      trendApi={channelMetricsApi.getMcnPerformanceTrend}
      trendsOf={trendsOf}
      chartHeight={300}
      chart={{unit: 'count', unitRight: 'money'}}
      renderSums={data => (
        <FigureRow
          figures={[
            {title: '累计消耗', ...formatMoney(data?.periodPerformanceCost)},
            {title: '活跃客户数', value: String(data?.activeCustomerNum || '-'), unit: ''},
          ]}
        />
      )}
    />
  );
}
