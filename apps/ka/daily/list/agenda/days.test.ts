import {expect, it, vi} from 'vitest';
import {isoDay} from 'vantel/inner';
import {weekAround} from './days';

it.each([
  ['2024-05-01', '2024-04-28'],
  ['', '2024-05-12'],
  ['constructor', '2024-05-12'],
])('begins the week around "%s" on %s', (day, sunday) => {
  vi.setSystemTime('2024-05-15T15:35:00+08:00');
  const [first, ...others] = weekAround(day);
  expect([first && isoDay(first), others.length]).toEqual([sunday, 6]);
});
