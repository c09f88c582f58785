import {type DateInput, dayName, toDate} from '@library/shared/dates';
import {isoDay, monthAndDay, startOfDay, twoDigits} from 'vantel/inner';

/** Some services write their milliseconds as a text. */
export const messageTime = (time: DateInput): Date =>
  toDate(typeof time === 'string' && /^\d+$/.test(time) ? Number(time) : time);

/** When the last message came, as short as a list needs it; empty where that can't be read. */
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

/** A message's text with its HTML characters as they are read. */
export const formatHtml = (text?: string | null): string =>
  (text ?? '').replace(/&(?:amp|apos|gt|lt|quot|nbsp);|<br>/g, found => characters[found] ?? found);
