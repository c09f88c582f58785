import type {
  Advertiser,
  CashInfo,
  DispatchRemark,
  SaleInfo,
  Tracking,
} from '../../apps/local_life/merchants/detail';
import type {AccountMerchant} from '../../apps/local_life/pages/OpenAccount/accountBody';
import type {Account, SaleProgressDetail} from '../../apps/local_life/progress/progress';
import type {Rights} from '../../apps/local_life/salesperson';
import {
  type Answer,
  type Backend,
  type Call,
  type KnownFields,
  Mistake,
  Refusal,
  strict,
  needing,
} from '../backend';
import {cutPage} from '../cut';
import {ownMerchant, ownSide} from '../kinds/fieldWork';
import {joined, page} from '../kinds/values';
import type {World} from '../world';
import {addDays, dayOf} from '../world/dates';
import {
  appointmentWith,
  contactsOfMerchant,
  delayedIn,
  DONE,
  findMerchant,
  givenBackIn,
  isHeldBy,
  type Merchant,
  plansIn,
} from '../world/merchants';
import {findPerson} from '../world/people';
import {done, merchantFacts} from './localPools';

const CHENGUANG = 81_001;
const YUANSHAN = 81_004;

export const asked = (world: World, id: unknown): Merchant => {
  const merchant = findMerchant(world, id);
  if (!merchant) throw new Refusal(-1, '商机不存在');
  return merchant;
};

/** The merchant that the body names, refused unless it is in the caller's pool. */
export function held({person, body, world}: Call): Merchant {
  const merchant = asked(world, body?.opportunity_id);
  if (!isHeldBy(world, merchant, person.id)) throw new Refusal(-1, '无权限操作该商机');
  return merchant;
}

type Right = keyof Rights;

const rightsOf = (call: Call, id: unknown): readonly Right[] => {
  if (!id) {
    return [
      'visit',
      'check_in',
      'release',
      'reject_assignment',
      'delay_protection',
      'create_customer',
      'create_ad_url',
    ];
  }
  const found = asked(call.world, id);
  if (!isHeldBy(call.world, found, call.person.id)) return [];
  const {id: merchant, holder, inside} = found;
  if (holder === inside) return ['visit', 'check_in', 'reject_assignment'];
  if (found.report) return ['visit', 'release', 'create_customer'];
  if (merchant !== CHENGUANG) return ['visit', 'release'];
  const protection = delayedIn(call.world).has(merchant) ? 'cancel_protection' : 'delay_protection';
  return ['visit', 'release', 'create_customer', 'create_ad_url', protection];
};

/** The merchant that the body names, if the caller has one of these rights to it: else the app offers no such change. */
export function heldWithRight(call: Call, ...rights: readonly Right[]): Merchant {
  const merchant = held(call);
  const own = rightsOf(call, merchant.id);
  if (!rights.some(right => own.includes(right))) throw new Mistake(`No right to ${rights}`);
  return merchant;
}

const header = (call: Call): AccountMerchant => {
  const merchant = asked(call.world, call.query['opportunity_id']);
  const {row, assigned, nextVisit} = merchantFacts(merchant, call);
  const {id, name, is_delay, visit_time, ...shown} = row;
  return {
    ...shown,
    assign_time: assigned,
    opportunity_id: id,
    opportunity_name: name,
    os_delay: is_delay,
    industry_3_id: 11,
    industry_3_name: '餐饮',
    small_industry_3_id: id === CHENGUANG ? 1101 : 1102,
    small_industry_3_name: id === CHENGUANG ? '面馆' : '火锅',
    // Nobody has said it of one who was reported from the app.
    type: merchant.report ? null : 18,
    is_personal: 0,
    scope: 3,
    province: '北京',
    city: '北京市',
    tracking: Number(row.visits) > 0,
    // The next visit, or else the last one.
    visited: nextVisit === '',
    visit_time: nextVisit,
    operate_time: visit_time,
    expand_type: id === YUANSHAN ? 2 : 1,
    approval: givenBackIn(call.world).rejected.has(merchant.id),
    is_contact_id: contactsOfMerchant(merchant)[1]?.id,
    popup_flag: 0,
    department_name_list: [],
    ...merchant.report,
    // Also for those who have no right to it: the app doesn't offer it to them.
    register_urls: {ad: `https://register.pellumo.example/ad?merchant=${id}`},
  };
};

/** Makes a merchant's protection longer or ends that, also if another phone has done so already. */
const protect =
  (how: 'add' | 'delete', msg: string): Answer =>
  call => {
    delayedIn(call.world)[how](heldWithRight(call, 'delay_protection', 'cancel_protection').id);
    return done(msg);
  };

const giveBack =
  (right: Right, how: 'released' | 'rejected', msg: string): Answer =>
  call => {
    givenBackIn(call.world)[how].add(heldWithRight(call, right).id);
    return done(msg);
  };

const kindsOfContact: Readonly<Record<number, string>> = {1: '电话联系', 2: '拜访', 3: '联系'};

/** The contacts with a merchant. 远山小馆 has one for each of the last forty days. */
const history = ({query, world}: Call): readonly Tracking[] => {
  const {id, name, inside, outside} = asked(world, query['opportunity_id']);
  const daily = Array.from({length: id === YUANSHAN ? 40 : 0}, (_, at) => ({
    type: at % 2 ? 1 : 2,
    operator: at % 2 ? inside : outside,
    visit_time: `${addDays(dayOf(world.now()), -at)} 11:00:00`,
  }));
  const past = plansIn(world).list.filter(({merchant, status}) => merchant === id && status === DONE);
  const entries = (daily.length > 0 ? daily : past)
    .toSorted((one, other) => other.visit_time.localeCompare(one.visit_time))
    .map(({type, operator, visit_time}, at): Tracking => ({
      id: id * 100 + at,
      contact_name: `${name}老板`,
      create_time: visit_time,
      creator_name: findPerson(operator)?.name,
      sale_type: operator === inside ? 1 : 2,
      type_name: kindsOfContact[type],
    }));
  return cutPage(entries, query['page'], query['limit']);
};

function advertisersOf({query, world}: Call): readonly Advertiser[] {
  const {id, name} = asked(world, query['opportunity_id']);
  if (id !== YUANSHAN) return [];
  const today = dayOf(world.now());
  const account = (number: number, account_type: string): Advertiser => ({
    id: number,
    name: `${name}-${account_type}`,
    account_type,
    create_time: `${addDays(today, -20)} 10:00:00`,
    customer_id: id,
    customer_name: name,
  });
  return [
    {
      ...account(71_001, '信息流'),
      status: '已审核完成',
      qualification_audit_status: '已通过',
      public_validation_status: '已通过',
      frt_recharge_time: `${addDays(today, -14)} 12:00:00`,
      recharge_status: 1,
      online_status: 1,
      frt_recharge_amount: 5000,
      consume_amount: 17_400,
      ad_info_change_history: [
        {status_name: '已审核完成', change_time: `${addDays(today, -15)} 12:00:00`, comment: '资质齐全'},
        {status_name: '待审核', change_time: `${addDays(today, -20)} 10:00:00`, comment: '提交资料'},
      ],
    },
    {
      ...account(71_002, 'Drevo'),
      status: '审核失败／最终状态',
      qualification_audit_status: '未通过',
      public_validation_status: '验证中',
      recharge_status: 2,
      online_status: 2,
      frt_recharge_amount: 0,
      consume_amount: 0,
      ad_info_change_history: [
        {status_name: '审核失败', change_time: `${addDays(today, -10)} 12:00:00`, comment: '执照过期'},
      ],
    },
  ];
}

/** The steps from the first visit to running ads: 远山小馆 has finished all but the audit and the handover. */
const progress = (call: Call): SaleProgressDetail => {
  const {query, world} = call;
  const merchant = asked(world, query['opportunity_id']);
  const {row, handoverState} = merchantFacts(merchant, call);
  const accounts: readonly Account[] = [
    {
      id: 71_001,
      account_type: 0,
      ad_status: 4,
      ad_status_name: '已审核完成',
      status: 7,
      recharge_state: 2,
      online_state: 1,
      qualification_audit_status: 3,
      public_validation_status: 3,
    },
    {
      id: 71_002,
      account_type: 12,
      ad_status: 5,
      ad_status_name: '审核失败／最终状态',
      status: 0,
      recharge_state: 1,
      online_state: 2,
      qualification_audit_status: 4,
      public_validation_status: 3,
      bail_status: 1,
    },
  ];
  return {
    advertise_infos: merchant.id === YUANSHAN ? accounts : [],
    assign_status: 1,
    private_state:
      merchant.holder === merchant.outside && !givenBackIn(world).released.has(merchant.id) ? 3 : 1,
    visits: row.visits ?? 0,
    account_state: row.account_state,
    ioz_state: handoverState,
  };
};

const merchant: KnownFields = {opportunity_id: ownMerchant};
const paged: KnownFields = {...merchant, page, limit: page};
const protection: KnownFields = {...merchant, sale_type: ownSide};

/** The reasons for a rejection, by their codes. */
const rejections = {
  客户原因: {1: '无意向', 2: '已关店'},
  信息原因: {3: '号码有误'},
};
const releases = ['价格不合适', '已关店'];

/** The facts about one merchant, and the changes to it. */
export const merchantRoutes: Backend['routes'] = {
  'POST /opportunity/permission/function/': strict(
    {opp_id: ownMerchant, sale_type: ownSide},
    (call): Rights =>
      Object.fromEntries(
        rightsOf(call, call.body?.opp_id).map((code): [Right, Rights[Right]] => [code, {visible: true}]),
      ),
  ),
  'GET /opportunity/header/info/': strict(protection, needing(['opportunity_id'], header)),
  'POST /protection/delay/': strict(protection, protect('add', '延保成功')),
  'POST /protection/cancel/': strict(protection, protect('delete', '已取消延保')),
  'GET /sale_remark/reject/reasons/': strict({}, () => rejections),
  'GET /opportunity/unhold_history/reason/': strict({}, () => Response.json(releases)),
  'POST /opportunity/reject/': strict(
    {...merchant, reasons: joined(Object.values(rejections).flatMap(Object.keys)), content: 'any'},
    giveBack('reject_assignment', 'rejected', '驳回申请已提交'),
  ),
  'POST /opportunity/status/change/': strict(
    {...merchant, reasons: joined(releases), content: 'any'},
    giveBack('release', 'released', '释放成功'),
  ),
  'GET /opportunity/status/detail/': strict(merchant, progress),
  'GET /opportunity/tracking/list/': strict({...paged, sale_type: ['[]']}, history),
  'GET /opportunity/advertiser/list/': strict(merchant, advertisersOf),
  'GET /opportunity/cash/info': strict(merchant, (call): CashInfo => {
    const accounts = advertisersOf(call);
    const sumOf = (field: 'frt_recharge_amount' | 'consume_amount') =>
      accounts.reduce((sum, account) => sum + Number(account[field]), 0);
    return {
      frt_recharge_amount: sumOf('frt_recharge_amount'),
      consume_amount: sumOf('consume_amount'),
    };
  }),
  'GET /opportunity/sale/info/': strict(merchant, ({query, world}): SaleInfo => {
    const {inside, outside} = asked(world, query['opportunity_id']);
    return {
      is_sale_name: findPerson(inside)?.name,
      is_department_name: '本地销售部',
      os_sale_name: findPerson(outside)?.name,
      os_department_name: '本地销售部',
    };
  }),
  'GET /sale_remark/list/': strict({...paged, type: ['[1]']}, (call): readonly DispatchRemark[] => {
    const {query, world} = call;
    const found = asked(world, query['opportunity_id']);
    const {id, inside, address} = found;
    return [
      {
        id,
        create_time: merchantFacts(found, call).assigned,
        ...appointmentWith(world, found),
        address,
        sale_name: findPerson(inside)?.name,
        content: '老板下午在店',
        cost_name: ['预算五千'],
        interest_name: ['有意向'],
        know_price_name: [],
        other_name: [],
        title_name: [],
      },
    ];
  }),
};
