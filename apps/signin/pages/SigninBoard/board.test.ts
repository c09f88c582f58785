import {expect, it} from 'vitest';
import type {Activity} from '../../api';
import {type BoardTab, boardTabs, groupOf, inGroups} from './board';

const now = new Date(2024, 4, 15, 15, 35);
it.each<[BoardTab['key'], string, string]>([
  ['WAIT_SIGN_IN', '2024-05-10 09:00', '已超期'],
  ['WAIT_SIGN_IN', '2024-05-15 10:00', '今天'],
  ['WAIT_SIGN_IN', '2024-05-16 10:00', '明天'],
  ['WAIT_SIGN_IN', '2024-05-22 10:00', '未来七天'],
  ['WAIT_SIGN_IN', '2024-05-23 10:00', '更远时间'],
  ['FINISHED', '2024-05-14 10:00', '昨天'],
  ['FINISHED', '2024-05-08 10:00', '七天内'],
  ['CLOSED', '2024-05-07 10:00', '更早'],
])('puts a visit of the list %s on %s under %s', (key, reservationTime, group) => {
  const tab = boardTabs.find(one => one.key === key) as BoardTab;
  expect(groupOf(tab, {activityId: 1, reservationTime} as Activity, now)).toBe(group);
});

it('sorts visits by when they took place, not by when they were planned', () => {
  const tab = boardTabs[1];
  const visits: Activity[] = [
    {activityId: 1, activityProgressTime: '2024-05-14 10:00', reservationTime: '2024-05-15 10:00'},
    {activityId: 2, activityProgressTime: '2024-05-15 10:00', reservationTime: '2024-05-20 10:00'},
    {activityId: 3, reservationTime: '2024-05-14 10:00'},
    {activityId: 4, activityProgressTime: '2024-05-15 09:00', reservationTime: '2024-05-01 10:00'},
  ];
  const sorted = inGroups(tab, visits, now).map(visit => [visit.activityId, groupOf(tab, visit, now)]);
  expect(sorted).toEqual([
    [2, '今天'],
    [4, '今天'],
    [1, '昨天'],
    [3, '昨天'],
  ]);
});
