import {expect, it} from 'vitest';
import {kindOf, type NoticeCount, timeText} from './notices';

it.each([
  [new Date(2024, 4, 15, 13, 20), '2小时前'],
  [new Date(2024, 4, 15, 15, 30), '5分钟前'],
  [new Date(2024, 4, 15, 16, 0), '刚刚'],
  [new Date(2024, 4, 14, 23, 59), '05-14'],
  [new Date(2023, 11, 30), '2023-12-30'],
  [new Date(2025, 4, 15), '2025-05-15'],
])('tells of a warning at %s: %s', (time, text) => {
  expect(timeText(time.getTime() / 1000, new Date(2024, 4, 15, 15, 35))).toBe(text);
});

it('names each kind of warning', () =>
  expect([1, 2, 3, 4, 5].map(moduleType => kindOf({moduleType} as NoticeCount))).toEqual([
    '入驻',
    '商品',
    '治理',
    '年框',
    '',
  ]));
