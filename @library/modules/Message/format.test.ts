import {expect, it, vi} from 'vitest';
import {formatHtml, formatTime} from './format';

it.each([
  ['2024-05-15T12:00:00', '上午 12:00'],
  ['2024-05-15T12:00:01', '下午 12:00'],
  ['2024-05-15T13:05:00', '下午 01:05'],
  ['2024-05-15T00:30:00', '上午 12:30'],
  ['2024-05-14T23:59:00', '昨天'],
  ['2024-05-13T00:00:00', '前天'],
  ['2024-05-12T08:00:00', '05-12'],
  // Clocks differ around midnight.
  ['2024-05-16T00:01:00', '05-16'],
  ['2023-12-31T23:00:00', '2023-12-31'],
])('tells of a message of %s: %s', (time, text) => {
  vi.useFakeTimers({now: new Date('2024-05-15T15:35:00')});
  expect(formatTime(new Date(time).getTime())).toBe(text);
});

it.each([
  [String(new Date('2024-05-15T13:05:00').getTime()), '下午 01:05'],
  ['2024-05-15 13:05:00', '下午 01:05'],
  ['gestern', ''],
])('reads the time %s from a text', (time, text) => {
  vi.useFakeTimers({now: new Date('2024-05-15T15:35:00')});
  expect(formatTime(time)).toBe(text);
});

it('reads HTML characters once', () => {
  expect(formatHtml('&amp;lt;b&gt; &quot;A&apos;s&quot;<br>B&nbsp;C')).toBe('&lt;b> "A\'s" B C');
});
