import {expect, it} from 'vitest';
import {BizWeek} from '../../store/bizWeek';
import {getProductInfoList, writeRatio} from './metricRows';
import {getChartDate, pickCommonReqParams} from './products';

const percent = (data: number, chain_diff = 0) => ({data, chain_diff});
const ecology = ['BIZ_ECOLOGY'];

it.each([
  ['pay_roi', {cost_penetration: percent(17.8, 3.57), group_count: percent(2)}, [], '消耗渗透 17%|集团数 2'],
  [
    'pay_roi',
    {cost_penetration: percent(17.8), self_cost_penetration: percent(20), arpu: {data: 1}},
    [],
    '消耗渗透 17%|消耗渗透 20%',
  ],
  ['pay_roi', {}, [], '集团数 0|ARPU 0元'],
  [
    'roi2',
    {customer_penetration: percent(5), roi2_author_penetration: percent(24)},
    [],
    '集团渗透 5%|主播渗透率 24%',
  ],
  ['sdk', {sdk_package_count: percent(12)}, [], '消耗渗透 目标未录入|集团数 0'],
  ['minigame', {close_loop_cost: {data: 975_000, proportion: 60}}, [], '闭环 97万(60%)|非闭环 0元(0%)'],
  [
    'self_close_loop_ec_roi_2',
    {self_cost_proportion: percent(30), customer_penetration: percent(5)},
    ecology,
    '消耗占比 30%|客户渗透 5%',
  ],
])('tells of %s with %j', (product, items, lines, rows) => {
  const written = getProductInfoList(product, {items}, lines).map(
    ({label, value, share = ''}) => `${label} ${value}${share}`,
  );
  expect(written.join('|')).toBe(rows);
});

it('writes no change that nobody can read', () => {
  expect([1500, -1500, 25, -3.5, 'N/A', undefined].map(writeRatio)).toEqual([
    '999+%',
    '-999+%',
    '+25%',
    '-3.5%',
    '--',
    '--',
  ]);
});

it('asks for ten steps before the end of the period, in the weeks of the business line', () => {
  const week = new BizWeek({startOfWeek: 15});
  const starts = (['day', 'week', 'month'] as const).map(
    dimension => getChartDate({dimension, current: ['2024-05-18', '2024-05-20']}, week).start,
  );
  expect(starts).toEqual(['2024-05-11', '2024-03-15', '2023-08-01']);
  const types = (['day', 'week', 'month'] as const).map(
    dimension =>
      pickCommonReqParams({
        dateValue: {dimension, current: ['2024-05-18', '2024-05-20'], last: ['-', '-']},
        startOfWeek: 15,
      }).period_type,
  );
  expect(types).toEqual([0, 15, 2]);
});
