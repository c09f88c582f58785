import {dayName, weekdayName, writeDate} from '@library/shared/dates';
import type {ScanHistoryEntry} from './store';

type Day = {title: string; entries: readonly ScanHistoryEntry[]};

function titleOf(timestamp: number, now: Date): string {
  const date = new Date(timestamp);
  const pattern = date.getFullYear() === now.getFullYear() ? 'MM月DD日' : 'YYYY年MM月DD日';
  return `${dayName(date, now) || weekdayName(date)} ${writeDate(date, pattern)}`;
}

/** Groups the entries by day, the newest first. */
export function groupByDay(history: readonly ScanHistoryEntry[], now: Date): readonly Day[] {
  const entries = history
    .toSorted((one, other) => other.timestamp - one.timestamp)
    .map(entry => ({entry, day: titleOf(entry.timestamp, now)}));
  return [...new Set(entries.map(({day}) => day))].map(title => ({
    title,
    entries: entries.filter(({day}) => day === title).map(({entry}) => entry),
  }));
}
