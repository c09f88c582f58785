import type {commonApi, DictionaryItem, TypeNode} from '../../../apps/crm/api/customers';
import type {reportApi} from '../../../apps/crm/api/report';
import {type Answer, type AnswerTo, type Call, needing, strict} from '../../backend';
import {oneself} from '../../kinds/business';
import {pathIn} from '../../kinds/customers';
import {record} from '../../kinds/values';
import {industries} from '../../world/industries';

const keyed = (table: Readonly<Record<string, number>>) =>
  Object.entries(table).map(([value, key]): DictionaryItem => ({key, value}));

export const statusCodes = {审批中: 1, 未提交审批: 2, 审批通过: 3, 已作废: 4} as const;
export const typePaths = {品牌直客: [1, 11], 效果直客: [1, 12], 代理商: [2, 21]} as const;
/** The type of a customer, with the one above it. */
export const customerType = pathIn('customer_type', Object.values(typePaths));
export const relationTypes = {同集团: 1, 代理关系: 2} as const;
export const qualificationTypes = {营业执照: 1} as const;
/** The apps that show a customer's ads, with their codes. */
export const appNames = {Veltrane: 1, Merrin: 2} as const;

const types: TypeNode[] = [
  {
    value: 1,
    label: '直客',
    children: [
      {value: 11, label: '品牌直客'},
      {value: 12, label: '效果直客'},
    ],
  },
  {value: 2, label: '代理', children: [{value: 21, label: '代理商'}]},
];

export const products = {竞价: 101, 品牌: 102, 小店: 201} as const;
export const productIds = Object.values(products);
const productTree: DictionaryItem[] = [
  {key: 100, value: '广告', children: keyed({竞价: products.竞价, 品牌: products.品牌})},
  {key: 200, value: '电商', children: keyed({小店: products.小店})},
];

const [CHINA, SHANGHAI, SHANGHAI_CITY] = [156, 310000, 310100];
export const registry = {country_id: CHINA, province_id: SHANGHAI, city_id: SHANGHAI_CITY};
export const registryText = '中国上海上海市';
const regions: DictionaryItem[] = [
  {
    key: CHINA,
    value: '中国',
    children: [{key: SHANGHAI, value: '上海', children: [{key: SHANGHAI_CITY, value: '上海市'}]}],
  },
];

/** The industries of a report: brand advertising has cars besides. */
const industryTree = ({body}: Call) => {
  const isBrand = [body?.product_ids].flat().some(id => Number(id) === products.品牌);
  return industries
    .filter(({name}) => name === '美妆' || (name === '汽车' && isBrand))
    .map(({code, name, children}): DictionaryItem => ({
      key: code,
      value: name,
      children: children.map((child): DictionaryItem => ({key: child.code, value: child.name})),
    }));
};

export const dictionaries: Readonly<Record<string, Answer>> = {
  'POST /common/customer_status/': strict({}, () => keyed(statusCodes)),
  'POST /common/report_customer_type/': strict(
    {report_page_type: [1], sale_ids: oneself},
    (): AnswerTo<typeof commonApi.getCustomerTypeList> => ({items: types}),
  ),
  'POST /common/report_product_tree/': strict(
    {
      customer_info: record({}),
      customer_type: customerType,
      mode: [1],
      report_page_type: [1],
      sale_id: oneself,
    },
    needing(['sale_id'], (): AnswerTo<typeof commonApi.productTree> => ({items: productTree})),
  ),
  'POST /common/report_industry_tree/': strict(
    {report_page_type: [1], sale_id: oneself, product_ids: productIds},
    needing(['sale_id'], industryTree),
  ),
  'POST /common/location/tree/': strict({}, () => regions),
  'POST /common/relation_type/': strict({}, () => keyed(relationTypes)),
  'POST /common/qualification_type/': strict({customer_info: record({}), mode: [1], subject_type: [1]}, () =>
    keyed(qualificationTypes),
  ),
  'GET /customer/app_name/': strict({}, (): AnswerTo<typeof reportApi.getAppName> => ({
    show_app_name: true,
    items: keyed(appNames),
  })),
};
