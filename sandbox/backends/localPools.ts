import type {Answer, Backend, Call} from '../backend';
import {cutPage, isAmong} from '../cut';
import {addDays, dayOf} from '../world/dates';
import {isHeldBy, type Merchant, merchantsIn, openedAccountsIn, plansIn} from '../world/merchants';

const accountStates = ['开户成功', '未开户', '开户中', '开户失败'];
/** By the remainder of a merchant's place: what the back end calls those states. */
const accountCodes = [4, 1, 2, 3];
const OPENING = 2;

const labels = ['餐饮', '连锁', '外卖', '堂食', '夜宵'];

export function merchantRow(merchant: Merchant, {world}: Call) {
  const {id, name, address, place} = merchant;
  const today = dayOf(world.now());
  const visits = plansIn(world).list.filter(plan => plan.merchant === id);
  const deadline = `${addDays(today, place - 1)} 23:59:59`;
  const state = openedAccountsIn(world).has(id) ? OPENING : place % 4;
  const isCharged = state === 0;
  return {
    id,
    name,
    is_delay: false,
    os_deadline: deadline,
    is_deadline: deadline,
    account_state: accountCodes[state],
    account_state_name: accountStates[state],
    recharge_state: isCharged ? 2 : 1,
    recharge_state_name: isCharged ? '已充值' : '未充值',
    company_labels: place === 1 ? labels : labels.slice(0, 2),
    visit_time: visits.at(-1)?.visit_time ?? '',
    visit_address: '',
    address,
    visits: visits.length,
    claimed: addDays(today, -place),
  };
}

type Row = ReturnType<typeof merchantRow>;

/** 1 stands for the far end: the last to go, and the first to have come. */
const orders: Readonly<Record<string, (one: Row, other: Row) => number>> = {
  customerProtectionTime: (one, other) => other.os_deadline.localeCompare(one.os_deadline),
  appointmentVisitTime: (one, other) => other.visit_time.localeCompare(one.visit_time),
  claimTime: (one, other) => one.claimed.localeCompare(other.claimed),
};

const listOf = (text: string | undefined): unknown => {
  try {
    return JSON.parse(text ?? '[]');
  } catch {
    return text;
  }
};

const pageOf = (rows: readonly Row[], {page, limit}: Call['query']) =>
  Response.json({code: 1, msg: 'success', total: rows.length, data: cutPage(rows, page, limit)});

/** By name, whoever holds them. */
const search: Answer = call => {
  const {query, person, world} = call;
  const word = query['keyword'] ?? query['name'] ?? '';
  const found = merchantsIn(world).filter(
    ({name, outside, inside}) => (outside === person.id || inside === person.id) && name.includes(word),
  );
  return pageOf(
    found.map(merchant => merchantRow(merchant, call)),
    query,
  );
};

const pool: Answer = call => {
  const {query, person} = call;
  const {
    sort_key = 'customerProtectionTime',
    sort_type = '1',
    deadline_begin = '',
    deadline_end = '~',
  } = query;
  const found = merchantsIn(call.world)
    .filter(merchant => isHeldBy(call.world, merchant, person.id))
    .map(merchant => merchantRow(merchant, call))
    .filter(
      row =>
        isAmong(listOf(query['account_state']), row.account_state) &&
        isAmong(listOf(query['recharge_state']), row.recharge_state) &&
        isAmong(listOf(query['online_status'] ?? query['online_state']), row.recharge_state === 2 ? 1 : 2) &&
        isAmong(listOf(query['protection_os_delay']), row.is_delay ? 1 : 0) &&
        row.os_deadline >= deadline_begin &&
        row.os_deadline <= deadline_end,
    )
    .toSorted(orders[sort_key] ?? (() => 0));
  const sorted = sort_type === '0' ? found.toReversed() : found;
  return pageOf(sorted, query);
};

/** Whose merchants they are, and for how long. */
export const poolRoutes: Backend['routes'] = {
  'GET /opportunity/list/': pool,
  'GET /opportunity/list/all/': search,
  'GET /common/enum_list/': ({query}) =>
    query['enum_type'] === '34'
      ? [
          {
            key: 1,
            value: '意向',
            children: [
              {key: 11, value: '高'},
              {key: 12, value: '低'},
            ],
          },
          {key: 2, value: '来源', children: [{key: 21, value: '陌拜'}]},
        ]
      : [],
};
