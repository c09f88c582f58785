import {expect, it} from 'vitest';
import {assignStatus, visitStatus} from './statuses';

const now = new Date(2024, 4, 15, 15, 35);

it.each([
  ['2024-05-16 10:00:00', undefined],
  ['2024-05-15 10:00:00', '今日分配'],
  ['2024-05-14 23:00:00', '昨日分配'],
  ['2024-05-13 10:00:00', '5-13分配'],
])('says of a merchant assigned at %s: %s', (time, text) => expect(assignStatus(time, now)?.text).toBe(text));

it.each([
  ['2024-05-15 16:00:00', '5-15跟进过', '待今日跟进'],
  ['2024-05-15 10:00:00', '今日跟进过', '待今日跟进'],
  ['2024-05-14 10:00:00', '昨日跟进过', '待5-14跟进'],
  ['2024-05-08 10:00:00', '7日前跟进过', '待5-8跟进'],
  ['2024-05-07 10:00:00', '5-7跟进过', '待5-7跟进'],
  ['2024-05-16 10:00:00', '5-16跟进过', '待明日跟进'],
  ['2024-05-22 10:00:00', '5-22跟进过', '待7日后跟进'],
  ['2024-05-23 10:00:00', '5-23跟进过', '待5-23跟进'],
  ['', '', ''],
])('tells a contact at %s that has been made from one that is still to come', (time, made, planned) =>
  expect([
    visitStatus({visited: true, operate_time: time, visit_time: '2024-05-20 10:00:00'}, now),
    visitStatus({visited: false, operate_time: '2024-05-10 10:00:00', visit_time: time}, now),
  ]).toEqual([made, planned]),
);
