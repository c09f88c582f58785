import {startOfDay, twoDigits} from 'vantel/inner';
import type {ScanHistoryEntry} from './store';

export type Day = {title: string; entries: readonly ScanHistoryEntry[]};

const DAY = 24 * 60 * 60 * 1000;
const NEAR = ['今天', '昨天', '前天'];
const WEEKDAYS = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'];

function titleOf(timestamp: number, now: Date): string {
  const date = new Date(timestamp);
  // Rounded: a day on which the clocks change is an hour longer or shorter.
  const age = Math.round((startOfDay(now).getTime() - startOfDay(date).getTime()) / DAY);
  const year = date.getFullYear() === now.getFullYear() ? '' : `${date.getFullYear()}年`;
  const day = `${year}${twoDigits(date.getMonth() + 1)}月${twoDigits(date.getDate())}日`;
  return `${NEAR[age] ?? WEEKDAYS[date.getDay()]} ${day}`;
}

/** The entries under their days, the newest first. */
export function groupByDay(history: readonly ScanHistoryEntry[], now = new Date()): readonly Day[] {
  const entries = history
    .toSorted((one, other) => other.timestamp - one.timestamp)
    .map(entry => ({entry, day: titleOf(entry.timestamp, now)}));
  return [...new Set(entries.map(({day}) => day))].map(title => ({
    title,
    entries: entries.filter(({day}) => day === title).map(({entry}) => entry),
  }));
}
