import type {VisitRecord} from '../../apps/ka/visits/model';
import type {World} from '.';
import {customersOf} from './customers';
import {addDays, type Day, dayOf, timeAt} from './dates';
import {office} from './places';
import {tasks} from './projects';

export type Location = {address: string; latitude: number; longitude: number};

/** A visit of a salesperson to a customer, an agent or another place. */
export type Visit = {
  id: number;
  ownerId: number;
  /** 1: not yet checked out; 2: done; 3: expired; 4: failed; 5: planned. */
  status: 1 | 2 | 3 | 4 | 5;
  /** 1: a customer; 2: an opportunity; 3: an agent; 4: something else. */
  type: number;
  name: string;
  customerId?: number;
  opportunityId?: number;
  tasks?: readonly number[];
  /** The kind of agent. */
  scenario?: number;
  checkIn?: {at: number; place: Location};
  checkOut?: {at: number; place: Location};
  /** The plan of the visit. `facts` are its fields in the answer. */
  plan?: {by: 1 | 2; id: number; day: Day; facts: Partial<VisitRecord>};
  serviceContent?: readonly number[];
  remark?: string;
};

const P: Location = {...office, address: '北京市东城区文华街1号'};
/** 1,112 metres north of `P`. */
const Q: Location = {...P, latitude: office.latitude + 0.01, address: '北京市东城区长青路88号'};

/** 223 metres north of `P`, where most visits end. */
const R: Location = {...P, latitude: office.latitude + 0.002, address: '北京市东城区文华街9号'};

const WANG_FANG = 1000011;

const open = (today: Day): Visit[] => [
  {
    id: 9101,
    ownerId: WANG_FANG,
    status: 1,
    type: 1,
    name: '晨光日化',
    customerId: 60101,
    tasks: [7003],
    checkIn: {at: timeAt(today, 9, 5), place: P},
  },
  {
    id: 9102,
    ownerId: WANG_FANG,
    status: 1,
    type: 2,
    name: '晨光夏季新品',
    opportunityId: 3006,
    checkIn: {at: timeAt(today, 14, 10), place: Q},
  },
  {
    id: 9103,
    ownerId: WANG_FANG,
    status: 5,
    type: 1,
    name: '晨光美妆',
    customerId: 60001,
    plan: {
      by: 1,
      id: 4_090_001,
      day: today,
      facts: {report_level_desc: ['品牌', '效果'], task_desc: '完成提案'},
    },
  },
  {
    id: 9104,
    ownerId: WANG_FANG,
    status: 5,
    type: 3,
    name: '星河代理',
    customerId: 60401,
    plan: {
      by: 2,
      id: 4_090_002,
      day: addDays(today, 1),
      facts: {event_summary: '季度复盘', event_ostrel_type: '续签'},
    },
  },
];

const remarks = ['确认投放预算', '复盘上月效果', '介绍新产品', '', '沟通素材方向'];
const others = ['行业展会', '品牌活动', '媒体开放日'];

/** The age of a visit in days: two are of today and two of yesterday, then there are three every other day. */
const daysBack = (at: number) => (at < 4 ? Math.floor(at / 2) : 1 + 2 * Math.ceil((at - 3) / 3));

function past(world: World, today: Day, at: number): Visit {
  const own = customersOf(world, WANG_FANG).filter(({status}) => status === '审批通过');
  const customer = own[at % own.length];
  const hour = 16 - (at % 3) * 3;
  const day = addDays(today, -daysBack(at));
  const start = at < 2 ? timeAt(today, 11 - at, 20) : timeAt(day, hour, (at * 7) % 60);
  const status = at % 9 === 8 ? 3 : at % 11 === 10 ? 4 : 2;
  const isCustomer = at % 4 !== 3;
  return {
    id: 9105 + at,
    ownerId: WANG_FANG,
    status,
    type: isCustomer ? 1 : 4,
    name: (isCustomer ? customer?.name : others[at % others.length]) ?? '',
    ...(isCustomer && customer && {customerId: customer.id}),
    checkIn: {at: start, place: P},
    ...(status === 2 && {checkOut: {at: start + 50 * 60_000, place: R}}),
    serviceContent: [1 + (at % 4)],
    remark: remarks[at % remarks.length] ?? '',
  };
}

/** 王芳's colleagues have a visit on each of `DAYS`, two on one of them; 吴迪 has none today yet. */
const colleagues = [1000012, 1000013, 1000014, 1000015, 1000016];
const DAYS = [0, 1, 2, 2, 5, 7, 8, 12];

const colleagueVisits = (world: World, today: Day): Visit[] =>
  colleagues.flatMap((ownerId, turn) => {
    const [customer] = customersOf(world, ownerId);
    return DAYS.slice(ownerId === 1000016 ? 1 : 0).map((age, at): Visit => {
      const start = timeAt(addDays(today, -age), 10 + ((turn + at) % 4), 15);
      return {
        id: 4_090_101 + turn * DAYS.length + at,
        ownerId,
        status: 2,
        type: 1,
        name: customer?.name ?? '',
        ...(customer && {customerId: customer.id}),
        checkIn: {at: start, place: P},
        checkOut: {at: start + 40 * 60_000, place: R},
        serviceContent: ownerId === 1000015 ? [101] : [2],
        remark: remarks[at % remarks.length] ?? '',
      };
    });
  });

/** Visits with a later time than now are left out. */
const seed = (world: World): Visit[] => {
  const now = world.now();
  const today = dayOf(now);
  return [
    ...open(today),
    ...Array.from({length: 45}, (_, at) => past(world, today, at)),
    ...colleagueVisits(world, today),
  ].filter(({checkIn, checkOut}) => ((checkOut ?? checkIn)?.at ?? 0) <= now);
};

/** All visits, with the changes since the start. */
export const visitsIn = (world: World) => world.keep('visits', () => seed(world));

export const findVisit = (world: World, id: unknown) =>
  visitsIn(world).find(visit => String(visit.id) === String(id));

export function addVisit(world: World, fields: Omit<Visit, 'id'>): Visit {
  const all = visitsIn(world);
  const visit = {...fields, id: Math.max(...all.map(({id}) => id)) + 1};
  all.push(visit);
  return visit;
}

export const tasksOf = ({tasks: linked = []}: Visit) => tasks.filter(({id}) => linked.includes(id));
