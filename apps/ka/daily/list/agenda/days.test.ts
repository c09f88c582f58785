import {expect, it, vi} from 'vitest';
import {isoDay} from 'vantel/inner';
import {shownDay} from './days';

it.each([
  ['2024-05-01', '2024-05-01'],
  ['', '2024-05-15'],
  ['constructor', '2024-05-15'],
])('begins for "%s" with %s', (day, shown) => {
  vi.setSystemTime('2024-05-15T15:35:00+08:00');
  expect(isoDay(shownDay(day))).toBe(shown);
});
