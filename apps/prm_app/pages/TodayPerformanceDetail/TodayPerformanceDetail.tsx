import {belowOf, channelMetricsApi, costDimensions, type TodayRow} from '../../api';
import {detailPage} from '../../components/detail/DetailPage';
import {figureColumns} from '../../components/tables/columns';

const {money, ratio} = figureColumns<TodayRow>();
const FIGURE_WIDTH = 90;

/** Today's costs, by one dimension at a time. */
export const TodayPerformanceDetail = detailPage({
  title: '今日实时消耗明细',
  code: 'today_performance_detail',
  readFilters: () => ({}),
  dimensions: costDimensions,
  hasRefresh: true,
  request: channelMetricsApi.getTodayPerformanceDetail,
  rows: ({detailVOList}) => detailVOList,
  nameOf: ({name}) => name,
  nameWidth: ({width}) => width - 2 * FIGURE_WIDTH,
  columns: () => [
    money(['实时消耗', FIGURE_WIDTH], 'realtimeCost'),
    ratio(['环比昨日此时', FIGURE_WIDTH], 'yesterdayQoq'),
  ],
  drill: (question, row) => belowOf(question, row),
});
