import {dayCount, toDate} from '@library/shared/dates';
import type {Activity, ActivityCounts, ActivityStatus} from '../../api';

type Line = {key: 'reservationTime' | 'activityProgressTime' | 'entityAddress'; label: string};

const planned: Line = {key: 'reservationTime', label: '预约时间'};
const visited: Line = {key: 'activityProgressTime', label: '拜访时间'};
const address: Line = {key: 'entityAddress', label: '拜访地址'};

const before = ['今天', '昨天', '七天内', '更早'] as const;

/** The tabs of the board, with the lines of a row and the groups by time. */
export const boardTabs = [
  {
    key: 'WAIT_SIGN_IN',
    name: '待签到',
    lines: [planned, address],
    groups: ['已超期', '今天', '明天', '未来七天', '更远时间'],
  },
  {
    key: 'WAIT_SIGN_OUT',
    name: '待签退',
    lines: [planned, visited, address],
    groups: before,
  },
  {key: 'FINISHED', name: '已完成', lines: [visited, address], groups: before},
  {key: 'CLOSED', name: '已失效', lines: [planned, visited, address], groups: before},
] as const satisfies readonly {
  key: ActivityStatus;
  name: string;
  lines: readonly Line[];
  groups: readonly string[];
}[];

export type BoardTab = (typeof boardTabs)[number];

const WEEK = 7;

/** The group of an activity within its tab, by the time when it took place, or else by the planned one. */
export function groupOf(tab: BoardTab, activity: Activity, now = new Date()): string {
  const {reservationTime, activityProgressTime} = activity;
  const isAhead = tab.key === 'WAIT_SIGN_IN';
  const time = isAhead ? reservationTime || activityProgressTime : activityProgressTime || reservationTime;
  if (!time) return tab.groups.at(-1) ?? '';
  const ahead = dayCount([now, toDate(time)]) - 1;
  if (isAhead) {
    if (ahead < 0) return tab.groups[0];
    return tab.groups[ahead < 2 ? ahead + 1 : ahead <= WEEK ? 3 : 4] ?? '';
  }
  return tab.groups[ahead >= 0 ? 0 : ahead === -1 ? 1 : ahead >= -WEEK ? 2 : 3] ?? '';
}

/** Sorts activities by group, in the tab's order. */
export function inGroups(tab: BoardTab, activities: readonly Activity[], now?: Date): readonly Activity[] {
  const placeOf = (activity: Activity) =>
    (tab.groups as readonly string[]).indexOf(groupOf(tab, activity, now));
  return activities.toSorted((one, other) => placeOf(one) - placeOf(other));
}

const LARGEST_COUNT = 99;
const countText = (count: number) => (count > LARGEST_COUNT ? `${LARGEST_COUNT}+` : String(count));

/** The tab's name, with its count once that is known. */
export const titleOf = ({key, name}: BoardTab, counts?: ActivityCounts) =>
  counts ? `${name}(${countText(counts[key] ?? 0)})` : name;
