import {expect, it} from 'vitest';
import type {Activity} from '../../api';
import {type BoardTab, boardTabs, groupOf} from './board';

const now = new Date(2024, 4, 15, 15, 35);
it.each<[BoardTab['key'], string, string]>([
  ['WAIT_SIGN_IN', '2024-05-14 09:00', '已超期'],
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
