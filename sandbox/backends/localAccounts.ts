import {type Backend, Refusal} from '../backend';
import {openedAccountsIn} from '../world/merchants';
import {held} from './localMerchants';

const ADVERTISER = 'adv@chenguang.example';
const UNUSED_PHONE = '13800000004';

/** Opens advertiser accounts for merchants. */
export const accountRoutes: Backend['routes'] = {
  'GET /opportunity/customer/cert_check/': ({query}) => {
    const valid = !query['qualification_code']?.endsWith('0000');
    return Response.json({code: 1, data: {valid}, msg: valid ? 'success' : '证件号码与公司不符'});
  },
  'GET /opportunity/openaccount/check/company_customer_type/': ({query}) => ({
    company_name_validated: query['company_name'] === '远山小馆',
  }),
  'GET /opportunity/openaccount/check/name/': ({query}) => ({
    has_adv_history: query['name'] === '晨光面馆',
  }),
  'GET /opportunity/openaccount/check/adv_relation/': ({query}) => {
    if (query['adv_account'] !== ADVERTISER) throw new Refusal(-1, '广告主账号不存在');
    return {advertiser_id: 91_001};
  },
  'POST /opportunity/check/phone/': ({body}) => {
    const success = body?.phone !== UNUSED_PHONE;
    return Response.json({code: 1, success, msg: success ? 'success' : '手机号为空号'});
  },
  'POST /opportunity/customer/create/': call => {
    const {id} = held(call);
    const opened = openedAccountsIn(call.world);
    if (opened.has(id)) throw new Refusal(-1, '该商机正在开户中');
    opened.add(id);
    return Response.json({code: 1, data: {}, msg: '提交成功'});
  },
};
