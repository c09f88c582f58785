import {
  briefLabel,
  channelMetricsApi,
  dimensionsBy,
  type ProductDetailQuery,
  type ProductDetailRow,
  ProductDimension,
  readPeriod,
} from '../../api';
import {detailPage} from '../../components/detail/DetailPage';
import {figureColumns} from '../../components/tables/columns';

const {department, sales, group, agent, customer} = ProductDimension;

/** The fields that ask for what lies below a row: the agents of a group or a customer, the customers of an agent. */
const ways: Readonly<Record<number, (id: ProductDetailRow['dimensionId']) => Partial<ProductDetailQuery>>> = {
  [group]: groupCode => ({groupCode, dimension: agent}),
  [customer]: advCompanyId => ({advCompanyId, dimension: agent}),
  [agent]: agentCompanyId => ({agentCompanyId, dimension: customer}),
};

const FIGURES = 262;
const LEAST_NAME = 74;
const {money, difference, ratio} = figureColumns<ProductDetailRow>();

/** The costs by department, salesperson, customer … */
export const ProductCostDetail = detailPage({
  title: '业绩消耗明细',
  code: 'product_cost_detail',
  listTitle: '明细',
  tip: '集团信息取自AD&Merrin业务握手集团，其他业务类型集团信息待更新',
  readFilters: readPeriod,
  dimensions: dimensionsBy(ProductDimension),
  dimensionLook: 'buttons',
  request: channelMetricsApi.getProductPerformanceDetail,
  rows: ({list}) => list,
  nameOf: ({dimensionName}) => dimensionName,
  // Names without a button take what the figures leave.
  nameWidth: ({question: {dimension}, width}) =>
    dimension === department || dimension === sales ? Math.max(width - FIGURES, LEAST_NAME) : 120,
  columns: ({question: {dateDimension}}) => [
    money(['业绩消耗', 63], 'performanceCost'),
    difference(['昨日差值', 67], 'yesPerformanceDiffCost'),
    ratio(['昨日环比', 58], 'yesPerformanceRatio'),
    ratio([`${briefLabel({dateDimension})}环比`, 74], 'performanceRatio'),
  ],
  drill: ({dimension}, {dimensionId}) => ways[dimension]?.(dimensionId),
});
