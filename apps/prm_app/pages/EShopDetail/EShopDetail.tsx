import {channelMetricsApi, type EShopRow, readCostFilters} from '../../api';
import {agentsAndCustomers, columnOf} from '../../components/detail/agentsAndCustomers';
import {detailPage} from '../../components/detail/DetailPage';
import {figureColumns} from '../../components/tables/columns';

const {money} = figureColumns<EShopRow>();
const costs = [
  money(['直播直推消耗', 80], 'liveDirectPushCost'),
  money(['直播引流消耗', 80], 'liveDrainageCost'),
  money(['短视频消耗', 80], 'shortViewCost'),
  money(['商品卡（含图文）消耗', 138], 'productCardCost'),
];

/** Each agent's or customer's costs in Merrin, by genre. */
export const EShopDetail = detailPage({
  title: 'Merrin分体裁明细',
  code: 'eshop_detail',
  readFilters: params => readCostFilters(params, {dateDimension: 'THIS_MONTH', selfOp: 0}),
  dimensions: () => agentsAndCustomers,
  dimensionLook: 'tabs',
  request: channelMetricsApi.getEShopPerformanceDetail,
  rows: ({list}) => list,
  nameOf: ({dimensionName}) => dimensionName,
  nameTitle: columnOf,
  nameWidth: () => 110,
  columns: () => costs,
});
