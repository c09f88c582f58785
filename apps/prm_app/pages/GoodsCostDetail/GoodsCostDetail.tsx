import {channelMetricsApi, type GoodsRow, readGoodsFilters} from '../../api';
import {agentsAndCustomers, columnOf} from '../../components/detail/agentsAndCustomers';
import {detailPage} from '../../components/detail/DetailPage';
import {figureColumns} from '../../components/tables/columns';

const {money, plain} = figureColumns<GoodsRow>();
const NAME_WIDTH = 143;
/** The width of the title 商品卡客户数. */
const LEAST_FIGURE_WIDTH = 84;

/** On narrow phones the names get less room, so that the figures' titles fit. */
const nameWidthIn = (width: number) => Math.min(NAME_WIDTH, width - 2 * LEAST_FIGURE_WIDTH);

/** Each agent's or customer's costs of goods cards, for the campaign type chosen on the card. */
export const GoodsCostDetail = detailPage({
  title: '商品卡明细',
  code: 'goods_cost_detail',
  readFilters: readGoodsFilters,
  dimensions: () => agentsAndCustomers,
  dimensionLook: 'tabs',
  request: channelMetricsApi.getGoodsPerformanceDetail,
  rows: ({performanceList}) => performanceList,
  nameOf: ({dimensionName}) => dimensionName,
  nameTitle: columnOf,
  nameWidth: ({width}) => nameWidthIn(width),
  columns: ({question: {dimension}, isDrilled, width}) => {
    const hasCustomers = !isDrilled && dimension === 'AGENT';
    const figureWidth = (width - nameWidthIn(width)) / (hasCustomers ? 2 : 1);
    const cost = money(['商品卡消耗', figureWidth], 'productCardCost');
    return hasCustomers ? [cost, plain(['商品卡客户数', figureWidth], 'productCardCustomerCnt')] : [cost];
  },
  drill: ({dimension}, {dimensionId}) =>
    dimension === 'AGENT'
      ? {dimension: 'CUSTOMER', agentCompanyId: dimensionId}
      : {dimension: 'AGENT', advCompanyId: dimensionId},
});
