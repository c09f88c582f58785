import type {Id} from '@library/core/id';
import {StoreEmitter} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {writeDate} from '@library/shared/dates';
import {callForBody, isFullPage, listOf, type Operation} from '@library/shared/http';
import {salesGet} from '@library/shared/localLife';
import type {Side} from './views';

export type LocalOpportunity = {
  readonly id: Id;
  readonly name?: string;
  readonly is_delay?: boolean;
  readonly os_deadline?: string | null;
  readonly is_deadline?: string | null;
  readonly account_state?: number;
  readonly account_state_name?: string;
  readonly recharge_state?: number;
  readonly recharge_state_name?: string;
  /** To be read with `labelsOf`. */
  readonly company_labels?: unknown;
  readonly visit_time?: string;
  readonly visit_address?: string;
  readonly address?: string;
  readonly visits?: number | null;
};

/** The company's labels, each once. */
export const labelsOf = ({company_labels}: Partial<LocalOpportunity>): readonly string[] => [
  ...new Set(listOf<string>(company_labels).filter(Boolean)),
];

export const sortOrders = [
  {
    tag: 'customerProtectionTimeAscend',
    content: '客户到保时间从远到近',
    sort_type: 1,
    sort_key: 'customerProtectionTime',
  },
  {
    tag: 'customerProtectionTimeDescend',
    content: '客户到保时间从近到远',
    sort_type: 0,
    sort_key: 'customerProtectionTime',
  },
  {tag: 'claimTimeAscend', content: '商机认领时间从远到近', sort_type: 1, sort_key: 'claimTime'},
  {tag: 'claimTimeDescend', content: '商机认领时间从近到远', sort_type: 0, sort_key: 'claimTime'},
  {
    tag: 'appointmentVisitTimeAscend',
    content: '预约拜访时间从远到近',
    sort_type: 1,
    sort_key: 'appointmentVisitTime',
  },
  {
    tag: 'appointmentVisitTimeDescend',
    content: '预约拜访时间从近到远',
    sort_type: 0,
    sort_key: 'appointmentVisitTime',
  },
] as const;

type PoolQuery = {
  sale_type?: 'IS';
  sort_type?: number;
  sort_key?: string;
  account_state?: readonly number[];
  recharge_state?: readonly number[];
  online_status?: readonly number[];
  online_state?: readonly number[];
  ioz_state?: readonly number[];
  protection_os_delay?: readonly number[];
  assign_type?: readonly number[];
  bill_tags?: readonly Id[];
  last_os_tracking_time_begin?: string;
  last_os_tracking_time_end?: string;
  assign_start_date?: string;
  assign_end_date?: string;
  appointment_time_begin?: string;
  appointment_time_end?: string;
  deadline_begin?: string;
  deadline_end?: string;
};

type StatusGroup = {
  title: string;
  key: keyof PoolQuery;
  options: readonly (readonly [text: string, value: number])[];
};

/** The groups of states by which the outside staff's pool can be filtered. */
export const statusGroups: readonly StatusGroup[] = [
  {
    title: '开户状态',
    key: 'account_state',
    options: [
      ['未开户', 1],
      ['开户中', 2],
      ['开户成功', 4],
      ['开户失败', 3],
    ],
  },
  {
    title: '充值状态',
    key: 'recharge_state',
    options: [
      ['未充值', 1],
      ['已充值', 2],
    ],
  },
  {
    title: '上线状态',
    key: 'online_status',
    options: [
      ['未上线', 2],
      ['已上线', 1],
    ],
  },
  {
    title: '延保状态',
    key: 'protection_os_delay',
    options: [
      ['未延保', 0],
      ['已延保', 1],
    ],
  },
  {
    title: '派单类型',
    key: 'assign_type',
    options: [
      ['当日商机', 1],
      ['隔日商机', 2],
      ['指定商机', 3],
    ],
  },
];

/** The groups of states by which the inside staff's pool can be filtered. */
export const insideGroups: readonly StatusGroup[] = [
  {
    title: '开户状态',
    key: 'account_state',
    options: [
      ['未开户', 1],
      ['开户中', 2],
      ['开户失败', 3],
      ['开户成功', 4],
    ],
  },
  {
    title: '上线状态',
    key: 'online_state',
    options: [
      ['已上线', 1],
      ['未上线', 2],
    ],
  },
  {
    title: '充值状态',
    key: 'recharge_state',
    options: [
      ['未充值', 1],
      ['充值成功', 2],
    ],
  },
  {
    title: '交接状态',
    key: 'ioz_state',
    options: [
      ['未交接', 1],
      ['交接中', 2],
      ['交接成功', 3],
      ['交接失败', 4],
    ],
  },
];

export const timeGroups = [
  {
    title: '上次跟进时间',
    from: 'last_os_tracking_time_begin',
    to: 'last_os_tracking_time_end',
  },
  {title: '分配时间', from: 'assign_start_date', to: 'assign_end_date'},
  {title: '预约时间', from: 'appointment_time_begin', to: 'appointment_time_end'},
  {title: '掉保时间', from: 'deadline_begin', to: 'deadline_end'},
] as const satisfies readonly {title: string; from: keyof PoolQuery; to: keyof PoolQuery}[];

/** The present day, week or month, or days that the user has chosen. */
export type TimeChoice = {preset: 'day' | 'week' | 'month'} | {start?: Date; end?: Date};

export const presets = [
  {preset: 'day', text: '本日'},
  {preset: 'week', text: '本周'},
  {preset: 'month', text: '本月'},
] as const;

export type PoolChoice = {
  readonly order: string;
  /** The chosen values, by the group's key. */
  readonly statuses: Readonly<Record<string, readonly number[]>>;
  /** The chosen times, by the name of the group's first request field. */
  readonly times: Readonly<Record<string, TimeChoice>>;
  /** The chosen tags of the second level. Those of the first only group them. */
  readonly tags: readonly Id[];
};
export type PoolFilters = Omit<PoolChoice, 'order'>;

export const noFilters: PoolFilters = {statuses: {}, times: {}, tags: []};
const start: PoolChoice = {order: sortOrders[0].tag, ...noFilters};

type Choices = Record<Side, PoolChoice>;

/** The sorting and filters of both pools, kept while the app runs. */
export const poolChoices = new StoreEmitter<Choices>({OS: start, IS: start});
onUserReset(() => poolChoices.emit({OS: start, IS: start}));

export const choose = (side: Side, next: Partial<PoolChoice>) =>
  poolChoices.emit({...poolChoices.value, [side]: {...poolChoices.value[side], ...next}});

const FIRST = '00:00:00';
const LAST = '23:59:59';

function daysOf(choice: TimeChoice, now: Date): readonly [Date | undefined, Date | undefined] {
  if (!('preset' in choice)) return [choice.start, choice.end];
  const [year, month, day] = [now.getFullYear(), now.getMonth(), now.getDate()];
  if (choice.preset === 'day') return [now, now];
  if (choice.preset === 'month') return [new Date(year, month, 1), new Date(year, month + 1, 0)];
  const monday = day - ((now.getDay() + 6) % 7);
  return [new Date(year, month, monday), new Date(year, month, monday + 6)];
}

/** The request's fields for a choice. Periods such as "week" are those of the moment. */
export function poolQuery({order, statuses, times, tags}: PoolChoice, now = new Date()) {
  const sort = sortOrders.find(({tag}) => tag === order);
  const fields: Record<string, unknown> = sort ? {sort_type: sort.sort_type, sort_key: sort.sort_key} : {};
  for (const [key, values] of Object.entries(statuses)) if (values.length > 0) fields[key] = values;
  for (const {from, to} of timeGroups) {
    const choice = times[from];
    if (!choice) continue;
    const [first, last] = daysOf(choice, now);
    if (first) fields[from] = `${writeDate(first)} ${FIRST}`;
    if (last) fields[to] = `${writeDate(last)} ${LAST}`;
  }
  if (tags.length > 0) fields['bill_tags'] = tags;
  return fields;
}

/** The number of groups with a chosen value. */
export const groupsSet = ({statuses, times, tags}: PoolFilters) =>
  Object.values(statuses).filter(values => values.length > 0).length +
  Object.keys(times).length +
  (tags.length > 0 ? 1 : 0);

type Page = {page: number; limit: number};

const list = salesGet<Page & PoolQuery, readonly LocalOpportunity[]>('/opportunity/list/');
const search = salesGet<Page & {keyword: string}, readonly LocalOpportunity[]>('/opportunity/list/all/');

async function fetchPage<Fields extends Page>(
  operation: Operation<Fields, readonly LocalOpportunity[]>,
  fields: Fields,
) {
  const body = await callForBody(operation, fields);
  const data = listOf<LocalOpportunity>(body.data);
  return {data, total: body.total ?? 0, hasMore: isFullPage(data, fields.limit)};
}

export const fetchPool = (page: number, limit: number, fields: PoolQuery) =>
  fetchPage(list, {...fields, page, limit});
export const searchMerchants = (keyword: string, page: number, limit: number) =>
  fetchPage(search, {keyword, page, limit});

/** The claims of merchants that wait for a decision. Stands ready: no page lists them yet. */
export const fetchClaimList = (page: number, limit: number) =>
  fetchPage(salesGet<Page, readonly LocalOpportunity[]>('/opportunity/request/list/'), {page, limit});
