import type {SaleVisit} from '@library/shared/localLife/visits';
import type {DispatchRemark, MerchantContact} from '../../apps/local_life/merchants/detail';
import type {LocalMessage as Message} from '../../apps/local_life/pages/MessageCenter/api';
import type {AccountMerchant} from '../../apps/local_life/pages/OpenAccount/accountBody';
import type {World} from '.';
import {number} from './companies';
import {addDays, dayOf, writeTime} from './dates';
import {numbersFrom} from './numbers';
import {office} from './places';

/** A merchant that the local-services staff win and look after. */
export type Merchant = {
  id: number;
  name: string;
  address: string;
  /** The place to which the salespeople go, if that is another one. */
  visitAddress?: string;
  latitude: number;
  longitude: number;
  /** The salespeople responsible for the merchant: `outside` visits, `inside` calls. */
  outside: number;
  inside: number;
  /** The salesperson whose pool has the merchant at first. */
  holder: number;
  /** The merchant's number in the pool, from 1, and also the number of days that it stays there, today included. */
  place: number;
  /** The fields with which the merchant was reported from the app. */
  report?: AccountMerchant;
};

const LUO_CHENG = 1000041;
const TANG_YUE = 1000042;
const SUN_LEI = 1000031;
const ZHOU_TING = 1000032;
const CHENGUANG = 81_001;
/** About a kilometre north of the office. */
const AWAY = 0.01;

type Pool = {first: number; count: number; outside: number; inside: number; word: string; names: Names};
type Names = Readonly<Record<number, string>>;

const pools: readonly Pool[] = [
  {
    first: 8100,
    count: 20,
    outside: LUO_CHENG,
    inside: TANG_YUE,
    word: '商户',
    names: {1: '海棠火锅', 2: '青禾咖啡', 3: '云上茶馆'},
  },
  {
    first: 81_000,
    count: 65,
    outside: SUN_LEI,
    inside: ZHOU_TING,
    word: '本地商户',
    names: {1: '晨光面馆', 4: '远山小馆'},
  },
  {
    first: 82_000,
    count: 20,
    outside: SUN_LEI,
    inside: ZHOU_TING,
    word: '本地客户',
    names: {1: '味来小馆'},
  },
];

export const merchants: readonly Merchant[] = pools.flatMap(
  ({first, count, outside, inside, word, names}, pool) =>
    Array.from({length: count}, (_, at): Merchant => {
      const n = at + 1;
      return {
        id: first + n,
        name: names[n] ?? `${word}${number(n, 2)}`,
        address: `北京市东城区${pool === 0 ? '文华街' : '长青路'}${n}号`,
        visitAddress: n === 1 ? `北京市东城区东篱胡同${pool + 1}号` : undefined,
        latitude: office.latitude + (first === 8100 && n === 3 ? AWAY : 0),
        longitude: office.longitude,
        outside,
        inside,
        holder: first === 82_000 ? inside : outside,
        place: n,
      };
    }),
);

const reportedIn = (world: World) => world.keep('reported merchants', (): Merchant[] => []);

/** The merchant as it is by now: whoever has claimed it is responsible for it. */
function asClaimedIn(world: World, merchant: Merchant): Merchant {
  const holder = givenBackIn(world).claimed.get(merchant.id);
  if (holder === undefined) return merchant;
  const side = pools.some(({inside}) => inside === holder) ? 'inside' : 'outside';
  return {...merchant, holder, [side]: holder};
}

/** All merchants, with those that were reported since the start. */
export const merchantsIn = (world: World): readonly Merchant[] =>
  [...merchants, ...reportedIn(world)].map(merchant => asClaimedIn(world, merchant));

export const findMerchant = (world: World, id: unknown) =>
  merchantsIn(world).find(one => String(one.id) === String(id));

const FIRST_REPORTED = 83_001;
/** The `place` of a new merchant: it gives nine days of protection and the state "no account yet". */
const NEWCOMER = 9;

export function reportMerchant(
  world: World,
  holder: number,
  {name, address = ''}: {name: string; address?: string},
  report: AccountMerchant,
): Merchant {
  const reported = reportedIn(world);
  const {inside, outside} = merchants.find(one => one.inside === holder || one.outside === holder) ?? {
    inside: ZHOU_TING,
    outside: holder,
  };
  const merchant: Merchant = {
    id: FIRST_REPORTED + reported.length,
    name,
    address,
    ...office,
    inside,
    outside,
    holder,
    place: NEWCOMER,
    report,
  };
  reported.push(merchant);
  return merchant;
}

/**
 * Merchants that were given back. Released ones are in no pool until they are claimed, rejected ones wait for a
 * decision.
 */
export const givenBackIn = (world: World) =>
  world.keep('merchants given back', () => ({
    released: new Set<number>(),
    rejected: new Set<number>(),
    claimed: new Map<number, number>(),
  }));

/** The handover sheets of merchants. Status 1 is a draft, 2 is submitted. */
export const handoversIn = (world: World) =>
  world.keep('merchant handovers', () => new Map<number, {status: 1 | 2; fields: Record<string, any>}>());

export const isHeldBy = (world: World, {id, holder}: Merchant, person: number) =>
  holder === person && !givenBackIn(world).released.has(id);

/** Merchants whose protection was made a week longer. */
export const delayedIn = (world: World) => world.keep('delayed merchants', () => new Set<number>());

const WEEK = 7;

type Appointment = Required<Pick<DispatchRemark, 'appointment_time' | 'appointment_end_time'>>;
/** The appointment for the next visit, which the inside staff have made: within a week. */
export const appointmentWith = (world: World, {place}: Merchant): Appointment => {
  const day = addDays(dayOf(world.now()), ((place - 1) % WEEK) + 1);
  return {appointment_time: `${day} 10:00:00`, appointment_end_time: `${day} 11:00:00`};
};

const posts = ['老板', '店长', '店员'];
/** The number of contacts of merchants that have none or many. */
const staffSizes: Readonly<Record<number, number>> = {8120: 0, 81_004: 35};

export const contactsOfMerchant = ({id, name}: Merchant) =>
  Array.from({length: staffSizes[id] ?? 2}, (_, at): MerchantContact => ({
    id: id * 100 + at + 1,
    name: `${name}${posts[at] ?? `店员${at - 1}`}`,
    post: posts[at] ?? '',
    email: at < 2 ? `contact${at + 1}@shop${id}.example` : '',
    phone: at === 2 ? '' : `138${String(id * 100 + at).padStart(8, '0')}`,
    is_frozen: at === 1,
  }));

export const PLAN_TYPES: Readonly<Record<number, string>> = {1: '电话', 2: '拜访', 3: '其他'};
export const OPEN = 1;
export const DONE = 2;

/** One planned contact with a merchant. */
export type Plan = Omit<SaleVisit, 'opportunity_id'> & {
  id: number;
  merchant: number;
  operator: number;
  type: number;
  status: number;
  visit_time: string;
  end_time: string;
};

type Seed = {type: number; status: number; count: number};

/** Today's plans: 6 of 10 visits, 2 of 5 calls and 1 of 2 others are open. */
const today: readonly Seed[] = [
  {type: 2, status: OPEN, count: 6},
  {type: 1, status: OPEN, count: 2},
  {type: 3, status: OPEN, count: 1},
  {type: 2, status: DONE, count: 4},
  {type: 1, status: DONE, count: 3},
  {type: 3, status: DONE, count: 1},
];

const themes: Readonly<Record<number, string>> = {1: '送合同', 2: '介绍夏日团购季', 3: '谈续约'};

const plan = (id: number, n: number, day: string, {type, status}: Omit<Seed, 'count'>): Plan => {
  // Finished plans follow each other, half an hour each.
  const hour = status === OPEN ? 19 - n : Math.max(17.5 - n / 2, 8);
  const at = (time: number) => `${day} ${number(Math.floor(time), 2)}:${time % 1 ? '30' : '00'}:00`;
  return {
    id,
    merchant: 8100 + n,
    operator: LUO_CHENG,
    type,
    status,
    visit_time: at(hour),
    end_time: at(hour + (status === OPEN ? 1 : 0.5)),
    theme: themes[n] ?? '',
    content: status === DONE ? '老板在店，已报价' : '',
    // Not the first contact, whom the lists begin with.
    os_contact_id: (8100 + n) * 100 + 2,
    dispatch_type: 3,
    customer_type: n === 2 ? undefined : 1,
    is_follow: 6,
    visit_state: 2,
  };
};

function seed(world: World): Plan[] {
  const day = dayOf(world.now());
  const now = writeTime(world.now(), 19);
  const kinds = today.flatMap(({count, ...kind}) => Array.from({length: count}, () => kind));
  return [
    ...kinds
      .map((kind, at) => plan(9201 + at, at + 1, day, kind))
      // Plans that end later than now are still open.
      .map(one => (one.end_time > now ? {...one, status: OPEN} : one)),
    ...Array.from({length: 15}, (_, at) =>
      plan(9231 + at, (at % 17) + 1, addDays(day, -1), {type: (at % 3) + 1, status: DONE}),
    ),
    // 商户20 has been visited three times.
    ...Array.from({length: 3}, (_, at) =>
      plan(9251 + at, 20, addDays(day, -10 * (at + 1)), {type: 2, status: DONE}),
    ),
    // 晨光面馆 has been visited four times.
    ...Array.from({length: 4}, (_, at) => ({
      ...plan(9261 + at, 1, addDays(day, -10 * (at + 1)), {type: 2, status: DONE}),
      merchant: CHENGUANG,
      operator: SUN_LEI,
      os_contact_id: CHENGUANG * 100 + 1,
    })),
    // The visit to 远山小馆 before its accounts were opened.
    {
      ...plan(9265, 4, addDays(day, -21), {type: 2, status: DONE}),
      merchant: 81_004,
      operator: SUN_LEI,
      os_contact_id: 8_100_401,
    },
  ];
}

export const plansIn = (world: World) =>
  world.keep('merchant plans', () => {
    const list = seed(world);
    return {list, numbers: numbersFrom(list.map(({id}) => id))};
  });

type LocalMessage = Message & {owner: number; is_read: number};

const aboutMerchant = (
  message_type: number,
  action_module: string,
  params: Record<string, unknown>,
): Message['ext_info'] => ({message_type, action_module, params});

type Subject = Pick<LocalMessage, 'content' | 'message_group_name' | 'ext_info'>;

const subjects: readonly Subject[] = [
  {
    message_group_name: '拜访提醒',
    content: '<p>您与海棠火锅的拜访将于18:00开始</p>',
    ext_info: {
      ...aboutMerchant(7, 'taskdetail', {planId: 9201, oppoId: 8101}),
      items: {
        shop_icon: {value: '海棠火锅', url: 'order-company-grey.png'},
        time_icon: {value: '18:00~19:00', url: 'order-time.png'},
        备注: '送合同',
      },
    },
  },
  {
    message_group_name: '保护到期',
    content: '<p>海棠火锅的保护期今日到期</p>',
    ext_info: aboutMerchant(2, 'customerdetail', {id: 8101}),
  },
  {
    message_group_name: '活动通知',
    content:
      '<p>夏日团购季开始报名<script>window.stolen = true</script></p><img src=x onerror="alert(1)"><img src="{pages}/prod/resource/pictures/sale~banner" width="702" height="240">',
    ext_info: {message_type: 12, action_module: 'ioevaluation'},
  },
];

const assignment = (merchant: number): Subject => ({
  message_group_name: '商机分配',
  content: `<p>商户${number(merchant, 2)}已分配给您</p>`,
  ext_info: aboutMerchant(4, 'customerdetail', {id: 8100 + merchant}),
});

export const localMessagesIn = (world: World) =>
  world.keep('local messages', () =>
    Array.from({length: 17}, (_, at): LocalMessage => {
      const day = addDays(dayOf(world.now()), -Math.floor(at / 3));
      return {
        message_id: 4_210_501 + at,
        owner: LUO_CHENG,
        receive_time: `${day} 09:${number(45 - at, 2)}:00`,
        is_read: at < 4 ? 0 : 1,
        ...(subjects[at] ?? assignment(at + 4)),
      };
    }),
  );

/** Merchants for which an account was requested since the start. */
export const openedAccountsIn = (world: World) => world.keep('opened accounts', () => new Set<number>());
