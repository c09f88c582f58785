import {expect, it, vi} from 'vitest';
import {getAppointmentTimeStr} from './appointmentTime';

it.each([
  ['2024-05-15 09:30:00', false, '今天09:30'],
  ['2024-05-16 00:05:00', false, '明天00:05'],
  ['2024-05-14 09:30:00', false, '5-14 09:30'],
  ['2024-05-20 09:30:00', false, '5-20 09:30'],
  ['2024-05-20 09:30:00', true, '09:30'],
  ['', false, ''],
])('writes an appointment at "%s" (clock only: %s) as "%s"', (time, isClockOnly, text) => {
  vi.setSystemTime('2024-05-15T23:35:00+08:00');
  expect(getAppointmentTimeStr(time, isClockOnly)).toBe(text);
});
