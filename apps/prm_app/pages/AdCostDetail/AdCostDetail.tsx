import {type AdCostRow, agentThenCustomer, belowName, channelMetricsApi, readPeriod} from '../../api';
import {detailPage} from '../../components/detail/DetailPage';
import {figureColumns, sortable} from '../../components/tables/columns';

const {money, ratio} = figureColumns<AdCostRow>();
const costs = [
  sortable(money(['2.0消耗', 80], 'selfOpCost')),
  sortable(ratio(['2.0消耗渗透', 100], 'selfOpCostRate')),
];

/** The costs of second-generation ads, by one dimension at a time. */
export const AdCostDetail = detailPage({
  title: '投放2.0明细',
  code: 'ad_cost_detail',
  listTitle: '明细',
  readFilters: readPeriod,
  dimensions: () => agentThenCustomer,
  dimensionLook: 'tabs',
  hasSearch: true,
  request: channelMetricsApi.getAdvertising2PerformanceDetail,
  rows: ({detailVOList}) => detailVOList?.slice(0, 100),
  nameOf: ({name}) => name,
  nameWidth: ({isDrilled}) => (isDrilled ? 160 : 140),
  columns: () => costs,
  drill: belowName,
});
