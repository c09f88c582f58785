import type {CdpCompanyRecord, CdpPoiRecord, CdpUserRecord, Hit, Hits} from '../../apps/cdp_native_app/api';
import {type Backend, businessEnvelope, needing, Refusal, strict} from '../backend';
import type {World} from '../world';
import {companies, type Company, COMPANY_CITY} from '../world/companies';
import {customersOfCompany} from '../world/customers';

/** 李娜, who leads the channel business: the employee without rights to customer data. */
const WITHOUT_RIGHTS = 1000002;

export const companyRecord = (world: World, {id, name, status, industry}: Company): CdpCompanyRecord => ({
  company_name: name,
  company_status: status === 1 ? '注销' : '存续',
  city: COMPANY_CITY,
  reg_capital: `${(id % 9) + 1}00万人民币`,
  reg_time: `20${10 + (id % 9)}-05-15`,
  customer_info: {
    direct_cus_num: customersOfCompany(world, id, 'direct').length,
    virtual_cus_num: customersOfCompany(world, id, 'virtual').length,
    agent_num: customersOfCompany(world, id, 'agent').length,
  },
  is_crm_customer: true,
  is_opportunity: id === 5001,
  is_kavplus: id === 5002,
  is_ecom_shop: industry.name === '食品',
});

export const shops = ['文华街', '长青路', '金桥大街'].map((street, at): CdpPoiRecord => ({
  poi_name: `晨光餐饮（${street}店）`,
  poi_id: `680000${at + 1}`,
  address: `上海市${street}${at + 1}号`,
  is_sales_adopted: at === 0,
  is_binded: at < 2,
  is_poi: true,
  is_groupbuy: at === 0,
}));

export const users: readonly CdpUserRecord[] = [
  {
    user_id: '710000000001',
    jintra_id: 'chenguang1',
    nickname: '晨光美妆官方旗舰店',
    uid_score: 60,
    cert_classify: '企业认证',
    is_user: true,
    is_business_page: true,
  },
  {user_id: '710000000002', jintra_id: 'chenguang2', nickname: '晨光小铺', uid_score: 59, is_user: true},
];

/** Facts about companies, shops and users, whether they are customers or not. */
export const customerData: Backend = {
  name: 'customerData',
  roots: ['/prod/customerData/apps/cdp/backend'],
  settings: {customerSearch: '/prod/customerData', entityPages: '{pages}'},
  needs: 'session',
  logsBodies: true,
  ...businessEnvelope(1),
  routes: {
    'GET /information_parser/mobile/search': strict(
      {keyword: 'any', id_type: [1, 2, 4], search_type: [2]},
      needing(['keyword', 'id_type'], ({query: {keyword = '', id_type = ''}, world, person}): Hits => {
        if (person.id === WITHOUT_RIGHTS) throw new Refusal(30, '暂无权限');
        const hits: Readonly<Record<string, () => readonly Hit[]>> = {
          1: () =>
            companies
              .filter(({name}) => name.includes(keyword))
              .map((company): Hit => ({company: companyRecord(world, company)})),
          2: () => users.filter(({nickname}) => nickname?.includes(keyword)).map((user): Hit => ({user})),
          4: () => shops.filter(({poi_name}) => poi_name?.includes(keyword)).map((poi): Hit => ({poi})),
        };
        const list = hits[id_type]?.() ?? [];
        return {list, total: list.length};
      }),
    ),
  },
};
