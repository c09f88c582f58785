import {belowOf, channelMetricsApi, type CorribGmvRow, costDimensions} from '../../api';
import {detailPage} from '../../components/detail/DetailPage';
import {figureColumns} from '../../components/tables/columns';

const {money, ratio} = figureColumns<CorribGmvRow>();
const FIGURE_WIDTH = 90;

/** Today's GMV, by one dimension at a time. */
export const CorribGmvDetail = detailPage({
  title: 'Corrib实时GMV详情',
  code: 'corrib_gmv_detail',
  readFilters: () => ({}),
  dimensions: costDimensions,
  hasRefresh: true,
  request: channelMetricsApi.getCorribGmvDetail,
  rows: ({detailVOList}) => detailVOList,
  nameOf: ({name}) => name,
  nameWidth: ({width}) => width - 2 * FIGURE_WIDTH,
  columns: () => [
    money(['实时GMV', FIGURE_WIDTH], 'realtimeGmvCost'),
    ratio(['环比昨日此时', FIGURE_WIDTH], 'realtimeGmvQoq'),
  ],
  drill: (question, row) => belowOf(question, row),
});
