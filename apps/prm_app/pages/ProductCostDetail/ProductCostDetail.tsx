import {
  productApi,
  type ProductDetailQuery,
  type ProductDetailRow,
  ProductDimension,
} from '../../api/consumption';
import {periods, readPeriod} from '../../api/options';
import {detailPage} from '../../components/detail/DetailPage';
import {figureColumns} from '../../components/tables/columns';

const {dept, sales, group, agent, customer} = ProductDimension;
const ofDepartments = [
  {label: '部门', value: dept as number},
  {label: '销售', value: sales},
];
const ofCustomers = [
  {label: '集团', value: group as number},
  {label: '代理', value: agent},
  {label: '客户', value: customer},
];

/** Whom a row leads to: a group and a customer to their agents, an agent to his customers. */
const ways: Readonly<Record<number, (id: ProductDetailRow['dimensionId']) => Partial<ProductDetailQuery>>> = {
  [group]: groupCode => ({groupCode, dimension: agent}),
  [customer]: advCompanyId => ({advCompanyId, dimension: agent}),
  [agent]: agentCompanyId => ({agentCompanyId, dimension: customer}),
};

const {money, difference, ratio} = figureColumns<ProductDetailRow>();

/** Whose costs they are: a department's, a salesperson's, a customer's … */
export const ProductCostDetail = detailPage({
  title: '业绩消耗明细',
  code: 'product_cost_detail',
  listTitle: '明细',
  tip: '集团信息取自AD&Merrin业务握手集团，其他业务类型集团信息待更新',
  readFilters: readPeriod,
  dimensions: hasDepartment => (hasDepartment ? [...ofDepartments, ...ofCustomers] : ofCustomers),
  request: productApi.getProductPerformanceDetail,
  rows: ({list}) => list,
  nameOf: ({dimensionName}) => dimensionName,
  nameWidth: ({question: {dimension}}) => (dimension === dept || dimension === sales ? 88 : 120),
  columns: ({question: {dateDimension}}) => [
    money(['业绩消耗', 70], 'performanceCost'),
    difference(['昨日差值', 70], 'yesPerformanceDiffCost'),
    ratio(['昨日环比', 70], 'yesPerformanceRatio'),
    ratio(
      [`${periods.find(({value}) => value === dateDimension)?.briefLabel ?? ''}环比`, 70],
      'performanceRatio',
    ),
  ],
  drill: ({dimension}, {dimensionId}) => ways[dimension]?.(dimensionId),
});
