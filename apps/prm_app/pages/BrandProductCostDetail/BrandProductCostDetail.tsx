import {
  agentThenCustomer,
  type BrandProductRow,
  brandProducts,
  channelMetricsApi,
  readPeriod,
} from '../../api';
import {detailPage} from '../../components/detail/DetailPage';
import {figureColumns} from '../../components/tables/columns';

const {money} = figureColumns<BrandProductRow>();
const costs = [
  money(['总消耗', 80], 'brandTotalCost'),
  ...brandProducts.map(({key, name}) => money([name, 80], key)),
];

/** Each agent's or customer's costs of brand advertising, by product. */
export const BrandProductCostDetail = detailPage({
  title: '品牌产品消耗明细',
  code: 'brand_product_cost_detail',
  readFilters: readPeriod,
  dimensions: () => agentThenCustomer,
  hasRefresh: true,
  request: channelMetricsApi.getBrandProductCostDetail,
  rows: ({detailVOList}) => detailVOList,
  nameOf: ({name}) => name,
  columns: () => costs,
});
