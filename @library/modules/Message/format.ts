import {type DateInput, dayName, toDate} from '@library/shared/dates';
import {isoDay, monthAndDay, startOfDay, twoDigits} from 'vantel/inner';

/** Reads a time. Some services send the milliseconds as a text. */
export const messageTime = (time: DateInput): Date =>
  toDate(typeof time === 'string' && /^\d+$/.test(time) ? Number(time) : time);

/** The time of the last message in short form for lists; empty if it can't be read. */
export function formatTime(time: DateInput): string {
  const date = messageTime(time);
  if (Number.isNaN(date.getTime())) return '';
  const today = startOfDay(new Date());
  if (date.getFullYear() !== today.getFullYear()) return isoDay(date);

  const day = dayName(date, today);
  if (day !== '今天') return day || monthAndDay(date);
  const isMorning = date.getTime() <= startOfDay(date).setHours(12);
  const hour = date.getHours() % 12 || 12;
  return `${isMorning ? '上午' : '下午'} ${twoDigits(hour)}:${twoDigits(date.getMinutes())}`;
}

const characters: Readonly<Record<string, string>> = {
  '&amp;': '&',
  '&apos;': "'",
  '&gt;': '>',
  '&lt;': '<',
  '&quot;': '"',
  '&nbsp;': ' ',
  '<br>': ' ',
};

/** Replaces the HTML entities and line breaks in a message's text. */
export const formatHtml = (text?: string | null): string =>
  (text ?? '').replace(/&(?:amp|apos|gt|lt|quot|nbsp);|<br>/g, found => characters[found] ?? found);
