import {type Answer, type Call, type Kind, type KnownFields, Refusal, strict} from '../backend';
import {isOneOf} from '../kinds/business';
import {mobile, needing, pathIn} from '../kinds/customers';
import {count, record} from '../kinds/values';
import type {World} from '../world';
import {leadCategories, leadsIn} from '../world/leads';
import {claimedCustomersIn, createCustomer} from '../world/localCustomers';

const regions = [
  {name: '北京市', code: '110000', finer: ['东城区', '朝阳区', '海淀区']},
  {name: '上海市', code: '310000', finer: ['黄浦区', '浦东新区']},
  {name: '广东省', code: '440000', finer: ['广州市', '深圳市']},
].map(({finer, ...region}) => ({
  ...region,
  finer: finer.map((name, at) => ({name, code: String(Number(region.code) + (at + 1) * 100)})),
}));

const pathsIn = (tree: typeof regions) => tree.flatMap(({code, finer}) => finer.map(one => [code, one.code]));
const subject = record({
  company_name: 'any',
  qualification_code: 'any',
  operator: 'any',
  province_and_city_code: pathIn('province_and_city_code', pathsIn(regions)),
  industries_code: pathIn('industries_code', pathsIn(leadCategories)),
});
const anyLead: Kind = (id, {world}) => leadsIn(world).some(({leadId}) => String(leadId) === String(id));
const ownCustomer: Kind = (id, {world}) =>
  isOneOf(
    claimedCustomersIn(world).map(({row}) => ({id: row.localCustomerId})),
    id,
  );
const merchant: KnownFields = {
  subject_type: [2, 3],
  company_info: subject,
  individual_info: subject,
  mobile_country_code: 'any',
  mobile,
};
const stored: KnownFields = {
  ...merchant,
  account_id: 'any',
  uid: count,
  store_category: [1, 2],
  leadId: anyLead,
  localCustomerId: ownCustomer,
};

/** The first level of a tree, or the nodes below one of its codes. */
const levelOf =
  (tree: typeof regions): Answer =>
  ({query: {level, parentCode}}) => {
    const nodes = level === '2' ? tree.find(({code}) => code === parentCode)?.finer : tree;
    return (nodes ?? []).map(({code, name}) => ({code, desc: name}));
  };

/** Saves a new customer. Some requests send it as the whole body, others as one field of it. */
const store = ({body, person, world}: Call) => {
  const customer = body?.localCustomer ?? body ?? {};
  const {company_info, individual_info, subject_type: kind, store_category: categoryType} = customer;
  if (customer.localCustomerId) {
    const known = claimedCustomersIn(world).find(
      ({row}) => String(row.localCustomerId) === String(customer.localCustomerId),
    );
    if (known?.row.saleId !== person.id) throw new Refusal(403, '当前登陆人不是责任销售');
    return;
  }
  const name = kind === 2 ? company_info?.company_name : individual_info?.operator;
  if (!name && kind === 2) throw new Refusal(400, '缺少公司名称');
  createCustomer(world, person, {name: name || '个体工商户', kind, categoryType});
};

const WITH_ACCOUNT = 'chenguang';

/** The choices in the form for new customers, and its save. */
export const newCustomerRoutes: Readonly<Record<string, Answer>> = {
  'GET /app/localCustomer/industryTree': strict(
    {level: [1, 2], parentCode: leadCategories.map(({code}) => code)},
    levelOf(leadCategories),
  ),
  'GET /app/localCustomer/cityTree': strict(
    {level: [1, 2], parentCode: regions.map(({code}) => code), restrictArea: [true]},
    levelOf(regions),
  ),
  'GET /app/localCustomer/getUidByUniqId': strict({uniqId: 'any'}, ({query}) =>
    query['uniqId'] === WITH_ACCOUNT ? {uid: 88_001} : {},
  ),
  'POST /app/localCustomer/add': strict({...stored, localCustomer: record(stored)}, store),
  'POST /app/lead/transform': strict(
    stored,
    needing(['leadId'], call => {
      const lead = leadsIn(call.world).find(({leadId}) => String(leadId) === String(call.body?.leadId));
      if (lead?.owner !== call.person.id || lead.isWon) throw new Refusal(4002, '该线索不能转为客户');
      store(call);
      lead.isWon = true;
    }),
  ),
};

const inBeijing = (industries_code: readonly string[]) => ({
  province_and_city_code: ['110000'],
  industries_code,
});
const judge = (check_status: number, check_status_message = '') => ({check_status, check_status_message});

const companies: Readonly<Record<string, object>> = {
  新锐餐饮: {check_result: judge(0), company_info: inBeijing(['1', '101'])},
  晨光餐饮: {check_result: {...judge(1000), check_status_extend_message: {customer_id: 72_001}}},
  无名小馆: {check_result: judge(1001)},
  停业酒楼: {check_result: judge(2000, '该公司已注销')},
};
const shopkeepers: Readonly<Record<string, object>> = {
  '110105600000001': {
    check_result: judge(0),
    individual_info: {...inBeijing(['1', '102']), operator: '李小北'},
  },
};
const mobiles: Readonly<Record<string, object>> = {
  '13800000002': judge(1000),
  '13800000003': judge(1001, '该手机号已绑定其他客户'),
};
const unknown = {check_result: judge(0)};

const isCustomer = (world: World, name: string | undefined) =>
  claimedCustomersIn(world).some(({row}) => row.companyName === name);

/** Checks whether a company or a shopkeeper may become a customer. */
export const subjectChecks: Readonly<Record<string, Answer>> = {
  'GET /customer/company-name/check/': strict({company_name: 'any'}, ({query: {company_name: name}, world}) =>
    isCustomer(world, name)
      ? {check_result: judge(2000, '该公司已是客户')}
      : (companies[name ?? ''] ?? unknown),
  ),
  'GET /customer/individual-code/check/': strict(
    {individual_code: 'any', operator: 'any'},
    ({query}) => shopkeepers[query['individual_code'] ?? ''] ?? unknown,
  ),
  'POST /customer/mobile/check/': strict(merchant, ({body}) => mobiles[body?.mobile] ?? judge(0)),
};
