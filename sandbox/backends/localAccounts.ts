import {type Backend, type KnownFields, Refusal, strict} from '../backend';
import {openedAccountsIn} from '../world/merchants';
import {held} from './localMerchants';

const ADVERTISER = 'adv@chenguang.example';
const UNUSED_PHONE = '13800000004';

const written = [
  'name',
  'filter_name',
  'marketing_area',
  'license_address',
  'qualification_type',
  'qualification_code',
  'promotion_name',
  'substitute_entrustments',
  'promotion_link_domains',
  'registered_trademarks',
  'scope',
  'abbreviation',
  'sub_name',
  'address',
  'opportunity_id',
  'industry_3_id',
  'small_industry_3_id',
  'contacts',
  'self_adv_id',
  'self_customer_id',
  'company_name',
];
const accountFields: KnownFields = {
  ...Object.fromEntries(written.map(name => [name, 'any'] as const)),
  type: [11, 16, 17, 18, 51],
  is_filter: [0, 1],
  subject_type: [1, 2],
  promotion_type: [1, 2],
  protect_promotion_link: [0, 1],
  protect_registration: [0, 1],
  is_personal: [0, 1],
};

/** Opens advertiser accounts for merchants. */
export const accountRoutes: Backend['routes'] = {
  'GET /opportunity/customer/cert_check/': strict(
    {subject_type: [1, 2], qualification_type: 'any', qualification_code: 'any'},
    ({query}) => {
      const valid = !query['qualification_code']?.endsWith('0000');
      return Response.json({code: 1, data: {valid}, msg: valid ? 'success' : '证件号码与公司不符'});
    },
  ),
  'GET /opportunity/openaccount/check/company_customer_type/': strict(
    {company_name: 'any', opportunity_id: 'any'},
    ({query}) => ({company_name_validated: query['company_name'] === '远山小馆'}),
  ),
  'GET /opportunity/openaccount/check/name/': strict({name: 'any', opportunity_id: 'any'}, ({query}) => ({
    has_adv_history: query['name'] === '晨光面馆',
  })),
  'GET /opportunity/openaccount/check/adv_relation/': strict({adv_account: 'any', name: 'any'}, ({query}) => {
    if (query['adv_account'] !== ADVERTISER) throw new Refusal(-1, '广告主账号不存在');
    return {advertiser_id: 91_001};
  }),
  'POST /opportunity/check/phone/': strict({phone: 'any', opportunity_id: 'any'}, ({body}) => {
    const success = body?.phone !== UNUSED_PHONE;
    return Response.json({code: 1, success, msg: success ? 'success' : '手机号为空号'});
  }),
  'POST /opportunity/customer/create/': strict(accountFields, call => {
    const {id} = held(call);
    const opened = openedAccountsIn(call.world);
    if (opened.has(id)) throw new Refusal(-1, '该商机正在开户中');
    opened.add(id);
    return Response.json({code: 1, data: {}, msg: '提交成功'});
  }),
};
