import type {AnswerBody} from '@library/shared/http';
import type {LocalOpportunity} from '../../apps/local_life/merchants/pool';
import type {PoolTag} from '../../apps/local_life/pages/CustomerManage/PoolFilterPanel';
import {type Answer, type Backend, type Call, type KnownFields, strict} from '../backend';
import {cutPage, isAmong} from '../cut';
import {dayBegin, dayEnd, ownSide} from '../kinds/fieldWork';
import {page, since, listText} from '../kinds/values';
import {addDays, dayOf} from '../world/dates';
import {
  appointmentWith,
  delayedIn,
  DONE,
  handoversIn,
  isHeldBy,
  type Merchant,
  merchantsIn,
  OPEN,
  openedAccountsIn,
  plansIn,
} from '../world/merchants';

const accountStates = ['开户成功', '未开户', '开户中', '开户失败'];
/** The back end's codes of `accountStates`, in the same order. */
const accountCodes = [4, 1, 2, 3];
const OPENING = 2;

const DELAY = 7;

const labels = ['餐饮', '连锁', '外卖', '堂食', '夜宵'];

const tags: readonly PoolTag[] = [
  {
    key: 1,
    value: '意向',
    children: [
      {key: 11, value: '高'},
      {key: 12, value: '低'},
    ],
  },
  {key: 2, value: '来源', children: [{key: 21, value: '陌拜'}]},
];

const finerTags = tags.flatMap(({children}) => children ?? []);

/** A merchant's row in the pool, with further facts for its filters and its page. */
export function merchantFacts(merchant: Merchant, {world}: Call) {
  const {id, name, address, visitAddress = '', place, report} = merchant;
  const today = dayOf(world.now());
  const visits = plansIn(world).list.filter(plan => plan.merchant === id);
  const timesOf = (wanted: number) =>
    visits.flatMap(({status, visit_time}) => (status === wanted ? visit_time : [])).toSorted();
  const isDelayed = delayedIn(world).has(id);
  const deadline = `${addDays(today, place - 1 + (isDelayed ? DELAY : 0))} 23:59:59`;
  const state = openedAccountsIn(world).has(id) ? OPENING : place % 4;
  const isCharged = state === 0;
  const row: LocalOpportunity = {
    id,
    name,
    is_delay: isDelayed,
    os_deadline: deadline,
    // The inside staff keep a merchant for longer.
    is_deadline: `${addDays(today, place + 1 + (isDelayed ? DELAY : 0))} 23:59:59`,
    account_state: accountCodes[state],
    account_state_name: accountStates[state],
    recharge_state: isCharged ? 2 : 1,
    recharge_state_name: isCharged ? '已充值' : '未充值',
    company_labels: place === 1 ? labels : labels.slice(0, 2),
    visit_time: timesOf(DONE).at(-1) ?? '',
    visit_address: visitAddress,
    address,
    visits: visits.length,
  };
  return {
    row,
    deadline,
    onlineState: isCharged ? 1 : 2,
    handoverState: handoversIn(world).get(id)?.status === 2 ? 2 : 1,
    nextVisit: timesOf(OPEN)[0] ?? '',
    appointment: appointmentWith(world, merchant).appointment_time,
    assigned: `${addDays(today, report ? 0 : -place)} 10:00:00`,
    assignType: (place % 3) + 1,
    billTag: finerTags[place % 3]?.key,
  };
}

type Facts = ReturnType<typeof merchantFacts>;

/** The order in which 1 sorts rows: by protection and appointment the latest first, by claim the earliest first. */
const orders: Readonly<Record<string, (one: Facts, other: Facts) => number>> = {
  customerProtectionTime: (one, other) => other.deadline.localeCompare(one.deadline),
  appointmentVisitTime: (one, other) => other.appointment.localeCompare(one.appointment),
  claimTime: (one, other) => one.assigned.localeCompare(other.assigned),
};

/** The filters of a pool, by the request's fields. */
const states: Readonly<Record<string, (facts: Facts) => unknown>> = {
  account_state: ({row}) => row.account_state,
  recharge_state: ({row}) => row.recharge_state,
  online_status: facts => facts.onlineState,
  online_state: facts => facts.onlineState,
  ioz_state: facts => facts.handoverState,
  protection_os_delay: ({row}) => Number(row.is_delay),
  assign_type: facts => facts.assignType,
  bill_tags: facts => facts.billTag,
};
const times: readonly (readonly [from: string, to: string, read: (facts: Facts) => string | undefined])[] = [
  ['last_os_tracking_time_begin', 'last_os_tracking_time_end', ({row}) => row.visit_time],
  ['assign_start_date', 'assign_end_date', facts => facts.assigned],
  ['appointment_time_begin', 'appointment_time_end', facts => facts.appointment],
  ['deadline_begin', 'deadline_end', facts => facts.deadline],
];

/** Rows without a time fit only an empty period. */
const isBetween = (time = '', from: string | undefined, to: string | undefined) =>
  (!from && !to) || (time !== '' && time >= (from ?? '') && time <= (to ?? '~'));

const listOf = (text: string | undefined): unknown => {
  try {
    return JSON.parse(text ?? '[]');
  } catch {
    return text;
  }
};

export type Body = Pick<AnswerBody, 'code' | 'data' | 'msg' | 'total'>;

/** A success with a text for the user. */
export const done = (msg: string) => Response.json({code: 1, data: {}, msg} satisfies Body);

const pageOf = (found: readonly Facts[], {page: at, limit}: Call['query']) => {
  const data = cutPage(found, at, limit).map(({row}) => row);
  return Response.json({code: 1, msg: 'success', total: found.length, data} satisfies Body);
};

/** Searches the caller's merchants by name, whichever pool they are in. */
const search: Answer = call => {
  const {query, person, world} = call;
  const word = query['keyword'] ?? '';
  const found = merchantsIn(world).filter(
    ({name, outside, inside}) => (outside === person.id || inside === person.id) && name.includes(word),
  );
  return pageOf(
    found.map(merchant => merchantFacts(merchant, call)),
    query,
  );
};

const pool: Answer = call => {
  const {query, person} = call;
  const {sort_key = 'customerProtectionTime', sort_type = '1'} = query;
  const found = merchantsIn(call.world)
    .filter(merchant => isHeldBy(call.world, merchant, person.id))
    .map(merchant => merchantFacts(merchant, call))
    .filter(
      facts =>
        Object.entries(states).every(([field, read]) => isAmong(listOf(query[field]), read(facts))) &&
        times.every(([from, to, read]) => isBetween(read(facts), query[from], query[to])),
    )
    .toSorted(orders[sort_key] ?? (() => 0));
  const sorted = sort_type === '0' ? found.toReversed() : found;
  return pageOf(sorted, query);
};

const paged: KnownFields = {page, limit: page};
const poolFields: KnownFields = {
  ...paged,
  sale_type: ownSide,
  sort_type: [0, 1],
  sort_key: Object.keys(orders),
  account_state: listText(accountCodes),
  recharge_state: listText([1, 2]),
  online_status: listText([1, 2]),
  online_state: listText([1, 2]),
  ioz_state: listText([1, 2, 3, 4]),
  protection_os_delay: listText([0, 1]),
  assign_type: listText([1, 2, 3]),
  bill_tags: listText(finerTags.map(({key}) => key)),
  ...Object.fromEntries(
    times.flatMap(([begin, end]) => [
      [begin, dayBegin],
      [end, since(begin, dayEnd)],
    ]),
  ),
};

/** The pools: the merchants of a salesperson, each for a limited time. */
export const poolRoutes: Backend['routes'] = {
  'GET /opportunity/list/': strict(poolFields, pool),
  'GET /opportunity/list/all/': strict({...paged, keyword: 'any'}, search),
  'GET /common/enum_list/': strict({enum_type: [34]}, () => tags),
};
