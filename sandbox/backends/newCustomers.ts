import type {bdApi, SubjectAnswer, SubjectInfo} from '../../apps/local_life_innovation/api/bd';
import type {uidByUniqId, WireNode} from '../../apps/local_life_innovation/pages/TransformOrCreate/api';
import {type Answer, type AnswerTo, type Call, type KnownFields, needing, Refusal, strict} from '../backend';
import {
  account,
  caller,
  claimedCustomer,
  demand,
  isPathIn,
  phoneNumber,
  someLead,
} from '../kinds/localCustomers';
import {either, record, typed} from '../kinds/values';
import type {World} from '../world';
import {leadCategories, leadsIn} from '../world/leads';
import {claimedCustomersIn, createCustomer} from '../world/localCustomers';
import {countryCodes, customerRegions} from '../world/merchantChoices';

/** The first level of a tree, or the nodes below one of its codes. */
const levelOf = (tree: typeof customerRegions, more: KnownFields = {}) =>
  strict({level: [1, 2], parentCode: tree.map(({code}) => code), ...more}, ({query: {level, parentCode}}) => {
    const nodes = level === '2' ? tree.find(({code}) => code === parentCode)?.finer : tree;
    return (nodes ?? []).map(({code, name}): WireNode => ({code, desc: name}));
  });

const codesIn = (tree: typeof customerRegions) =>
  tree.flatMap(({code, finer}) => [code, ...finer.map(one => one.code)]);
const place = {
  province_and_city_code: codesIn(customerRegions),
  industries_code: codesIn(leadCategories),
  operator: 'any',
} as const;
const subject = {
  subject_type: [2, 3],
  company_info: record({...place, company_name: 'any'}),
  individual_info: record({...place, qualification_code: 'any'}),
  mobile_country_code: countryCodes,
  mobile: phoneNumber,
} as const;
const newCustomer = {
  ...subject,
  account_id: 'any',
  uid: either(account, (uid, {world}) =>
    claimedCustomersIn(world).some(({row}) => String(row.uid) === String(uid)),
  ),
  store_category: [1, 2],
  localCustomerId: claimedCustomer,
  leadId: someLead,
} as const;

const store = ({body, person, world}: Call) => {
  const customer = body?.localCustomer ?? {};
  const {company_info, individual_info, subject_type: kind, store_category: categoryType} = customer;
  const {province_and_city_code: region = [], industries_code: industry = []} =
    (kind === 2 ? company_info : individual_info) ?? {};
  demand(isPathIn(customerRegions, region) && isPathIn(leadCategories, industry), 'No region or industry');
  if (customer.localCustomerId) {
    const known = claimedCustomersIn(world).find(
      ({row}) => String(row.localCustomerId) === String(customer.localCustomerId),
    );
    if (known?.row.saleId !== person.id) throw new Refusal(403, '当前登陆人不是责任销售');
    return;
  }
  demand(customer.mobile && customer.mobile_country_code, 'No mobile number');
  const name = kind === 2 ? company_info?.company_name : individual_info?.operator;
  if (!name && kind === 2) throw new Refusal(400, '缺少公司名称');
  createCustomer(world, person, {name: name || '个体工商户', kind, categoryType});
};

const WITH_ACCOUNT = 'chenguang';

/** The choices in the form for new customers, and its save. */
export const newCustomerRoutes: Readonly<Record<string, Answer>> = {
  'GET /app/localCustomer/industryTree': levelOf(leadCategories),
  // Without `restrictArea` there would be cities in which nobody may become a customer.
  'GET /app/localCustomer/cityTree': needing(
    ['restrictArea'],
    levelOf(customerRegions, {restrictArea: [true], businessId: 'any'}),
  ),
  'GET /app/localCustomer/getUidByUniqId': strict({uniqId: 'any'}, ({query}): AnswerTo<typeof uidByUniqId> =>
    query['uniqId'] === WITH_ACCOUNT ? {uid: 88_001} : {},
  ),
  'POST /app/localCustomer/add': strict({localCustomer: record(newCustomer)}, store),
  'POST /app/lead/transform': strict({leadId: someLead, localCustomer: record(newCustomer)}, call => {
    const found = leadsIn(call.world).find(({leadId}) => String(leadId) === String(call.body?.leadId));
    if (found?.owner !== call.person.id || found.isWon) throw new Refusal(4002, '该线索不能转为客户');
    store(call);
    found.isWon = true;
  }),
};

const inBeijing = (industries_code: readonly string[]): SubjectInfo => ({
  province_and_city_code: ['110000'],
  industries_code,
});
type MobileCheck = AnswerTo<typeof bdApi.PreCheckMobile>;
const judge = (check_status: number, check_status_message = ''): MobileCheck => ({
  check_status,
  check_status_message,
});

const creditCode = typed(
  text => /^[a-z\d]{13,18}$/i.test(text),
  '请输入18|15|13位大小写字母或数字的统一社会信用代码',
);

const companies: Readonly<Record<string, SubjectAnswer>> = {
  新锐餐饮: {check_result: judge(0), company_info: inBeijing(['1', '101'])},
  晨光餐饮: {check_result: {...judge(1000), check_status_extend_message: {customer_id: 72_001}}},
  无名小馆: {check_result: judge(1001)},
  停业酒楼: {check_result: judge(2000, '该公司已注销')},
};
const shopkeepers: Readonly<Record<string, SubjectAnswer>> = {
  '110105600000001': {
    check_result: judge(0),
    individual_info: {...inBeijing(['1', '102']), operator: '李小北'},
  },
};
const mobiles: Readonly<Record<string, MobileCheck>> = {
  '13800000002': judge(1000),
  '13800000003': judge(1001, '该手机号已绑定其他客户'),
};
const unknown: SubjectAnswer = {check_result: judge(0)};

const isCustomer = (world: World, name: string | undefined) =>
  claimedCustomersIn(world).some(({row}) => row.companyName === name);

/** Checks whether a company or a shopkeeper may become a customer. */
export const subjectChecks: Readonly<Record<string, Answer>> = {
  'GET /customer/company-name/check/': strict(
    {company_name: 'any', ...caller},
    ({query: {company_name: name}, world}): SubjectAnswer =>
      isCustomer(world, name)
        ? {check_result: judge(2000, '该公司已是客户')}
        : (companies[name ?? ''] ?? unknown),
  ),
  'GET /customer/individual-code/check/': strict(
    {individual_code: creditCode, operator: 'any', ...caller},
    ({query}) => shopkeepers[query['individual_code'] ?? ''] ?? unknown,
  ),
  'POST /customer/mobile/check/': strict(
    {...subject, ...caller},
    ({body}) => mobiles[body?.mobile] ?? judge(0),
  ),
};
