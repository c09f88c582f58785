import type {BrandAccountDraft} from '../../apps/local_life_innovation/api/bd';
import type {
  CustomerTagItem,
  LocalCustomerItem,
  PoiStore,
  SendAllowance,
} from '../../apps/local_life_innovation/api/customers';
import type {EnumItem} from '../../apps/local_life_innovation/api/enums';
import type {World} from '.';
import {licenceOf, trademarkOf} from './certificates';
import {number} from './companies';
import {addDays, type Day, dayOf, writeTime} from './dates';
import type {Person} from './people';

type Row = LocalCustomerItem & Required<Pick<LocalCustomerItem, 'companyName'>>;
type Owner = Pick<Row, 'saleId' | 'saleName'>;

const SUN_YANG: Owner = {saleId: 1000033, saleName: '孙洋'};
const HE_YU: Owner = {saleId: 1000034, saleName: '何雨'};
const COUNT = 31;
const OWN = 11;
const CHAIN = 2;
const HELD_FOR = 30;

const tags: readonly CustomerTagItem[] = [
  {tagName: '资质到期', tagStyle: 'error', tagDesc: '营业执照已到期，请提醒商家更新'},
  {tagName: '低分门店', tagStyle: 'warning', tagDesc: '有门店的评分低于3.5分'},
  {tagName: '可报活动', tagStyle: 'default', tagDesc: '有可以参加的活动'},
];
const FIRST_TAG = 51;
export const customerTagOptions = tags.map(({tagName}, at): EnumItem => ({
  code: FIRST_TAG + at,
  desc: tagName,
}));
/** The tag at this place of the list, with its code. */
const tagged = (at: number) => ({tagCodes: [FIRST_TAG + at], customerTags: tags.slice(at, at + 1)});
const untagged: ReturnType<typeof tagged> = {tagCodes: [], customerTags: []};

type Known = Pick<Row, 'statusName' | 'statusStyle' | 'uidBusinessStatus' | 'categoryType'> & {
  name: string;
  /** The state of the protocol, for merchants that need one. */
  protocol?: number;
  allowance?: SendAllowance;
  /** The draft of a chain's account. */
  draft?: BrandAccountDraft;
};

const draftOf = (main_status: number, name: string): BrandAccountDraft => ({
  main_status,
  submit_time: 1_715_740_500,
  subject: licenceOf(name),
  brand_cert: trademarkOf(name),
});

const known: readonly Known[] = [
  {
    name: '晨光米线',
    statusName: '待授权',
    statusStyle: 3,
    uidBusinessStatus: 2,
    allowance: {residueCount: 2, limit_count: 3},
  },
  {name: '味来小厨', statusName: '待开通', statusStyle: 2, uidBusinessStatus: 4},
  {name: '远山火锅', statusName: '待开通', statusStyle: 2, uidBusinessStatus: 4, categoryType: CHAIN},
  {
    name: '星火茶饮',
    statusName: '审核中',
    statusStyle: 2,
    uidBusinessStatus: 5,
    categoryType: CHAIN,
    draft: draftOf(101, '星火茶饮'),
  },
  {
    name: '小店烘焙',
    statusName: '审核中',
    statusStyle: 2,
    uidBusinessStatus: 6,
    categoryType: CHAIN,
    draft: draftOf(3, '小店烘焙'),
  },
  {
    name: '河畔咖啡',
    statusName: '已开通',
    statusStyle: 4,
    uidBusinessStatus: 7,
    allowance: {residueCount: 1, lastApplyBlockSeconds: 150},
  },
  {name: '旧街饺子', statusName: '待签协议', statusStyle: 3, protocol: 1, allowance: {residueCount: 3}},
  {
    name: '北门烤肉',
    statusName: '待签协议',
    statusStyle: 3,
    protocol: 3,
    allowance: {residueCount: 2, frozenFlag: true},
  },
  {name: '南门豆花', statusName: '待开通', statusStyle: 2, protocol: 2},
  {name: '东街汤包', statusName: '已开通', statusStyle: 4, protocol: 4},
  {name: '巷口凉皮', statusName: '待开通', statusStyle: 2, uidBusinessStatus: 4},
  {name: '巷尾抄手', statusName: '待签协议', statusStyle: 3, protocol: 3, allowance: {residueCount: 2}},
];

const streets = ['南门', '东街', '河西', '老城', '桥头', '花园'];
const kitchens = ['面馆', '茶饮', '砂锅', '烘焙', '饺子馆', '麻辣烫'];
const nameOf = (at: number) => `${streets[at % 6]}${kitchens[Math.floor(at / 6)]}`;

const opened = (name: string): Known => ({
  name,
  statusName: '已开通',
  statusStyle: 4,
  uidBusinessStatus: 7,
});

function claimed(merchant: Known, at: number, today: Day) {
  const {name, allowance, protocol, draft, categoryType = 1, ...status} = merchant;
  const {tagCodes, customerTags} = at % 3 === 0 ? tagged((at / 3) % 3) : untagged;
  const row: Row = {
    localCustomerId: 73_001 + at,
    companyName: name,
    ...status,
    customerType: protocol ? 1 : 2,
    categoryType,
    customerTags,
    operate: {status: protocol, saleStatus: 1, sendAgentProtocol: allowance && {...allowance}},
    protectionExpireTime: `${addDays(today, HELD_FOR - at)} 23:59:59`,
    uid: 89_001 + at,
    ...SUN_YANG,
  };
  return {
    row,
    draft,
    tagCodes,
    claimTime: `${addDays(today, -at)} 00:00:00`,
    /** 2: a company, 3: a shopkeeper. */
    kind: at % 2 ? 3 : 2,
  };
}

/** The merchants that salespeople have claimed. */
export const claimedCustomersIn = (world: World) =>
  world.keep('claimed customers', () => {
    const today = dayOf(world.now());
    return Array.from({length: COUNT}, (_, at) =>
      claimed(known[at] ?? opened(nameOf(at - known.length)), at, today),
    );
  });

/** Adds a new customer. It belongs to the salesperson at once and is the first in the list. */
export function createCustomer(
  world: World,
  owner: Person,
  reported: {name: string; kind: number; categoryType: number},
) {
  const {kind, ...customer} = reported;
  const customers = claimedCustomersIn(world);
  const today = dayOf(world.now());
  const merchant: Known = {
    ...customer,
    statusName: '待授权',
    statusStyle: 3,
    uidBusinessStatus: 2,
    allowance: {residueCount: 3, limit_count: 3},
  };
  const made = claimed(merchant, customers.length, today);
  customers.push({
    ...made,
    kind,
    tagCodes: [],
    claimTime: writeTime(world.now(), 19),
    row: {
      ...made.row,
      customerTags: [],
      protectionExpireTime: `${addDays(today, HELD_FOR)} 23:59:59`,
      saleId: owner.id,
      saleName: owner.name,
    },
  });
}

const partners = ['晨光餐饮', '味来集市'];

/** Customers that already work with the company. */
export const cooperatingCustomers = Array.from({length: COUNT}, (_, at) => {
  const {tagCodes, customerTags} = tagged(at % 3);
  const row: Row = {
    localCustomerId: 72_001 + at,
    companyName: partners[at] ?? `${nameOf(at)}总店`,
    statusName: '合作中',
    statusStyle: 2,
    customerType: at % 2 ? 2 : 1,
    uidBusinessStatus: 7,
    customerTags,
    uid: 88_001 + at,
    ...(at < OWN ? SUN_YANG : HE_YU),
  };
  return {tagCodes, row};
});

const storeNames = ['国贸店', '望京店', '亚运村店'];
/** The numbers of stores of customers that have none or many. */
const storeCounts: Readonly<Record<string, number>> = {72002: 0, 72031: 31};

export const storesOf = (localCustomerId: unknown) =>
  Array.from({length: storeCounts[String(localCustomerId)] ?? 3}, (_, at): Required<PoiStore> => {
    const name = storeNames[at] ?? `第${at + 1}店`;
    return {
      poiName: name,
      poiId: `66${localCustomerId}${number(at + 1, 2)}`,
      address: `北京市朝阳区${name.slice(0, -1)}${at + 1}号`,
    };
  });
