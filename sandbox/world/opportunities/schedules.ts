import {addDays, type Day} from '../dates';

/** The planned places and days of an order. Money is in yuan. */
export type Schedule = {
  id: number;
  customerId: number;
  name: string;
  money: number;
  from: Day;
  to: Day;
  status: string;
};

const statuses = ['执行中', '待确认', '已确认', '已完成'];
const places = ['开屏', '信息流', '搜索专区', '达人合作', '直播间', '话题页', '品牌专区', '贴纸'];

const scheduleSets = [
  {customerId: 60001, customer: '晨光美妆', count: 8},
  {customerId: 60102, customer: '味来食品', count: 3},
  {customerId: 60103, customer: '远山汽车', count: 4},
];

export const schedules: readonly Schedule[] = scheduleSets
  .flatMap(({customerId, customer, count}) =>
    places.slice(0, count).map((place, at) => ({
      customerId,
      name: `${customer}${place}排期`,
      money: place === '直播间' ? 120_000_000 : 50_000 * (at + 1) + 1234.5 * at,
      from: addDays('2024-05-20', at * 7),
      to: addDays('2024-05-26', at * 7),
      status: statuses[at % statuses.length] ?? '',
    })),
  )
  .map((schedule, at) => ({id: 4_250_101 + at, ...schedule}));
