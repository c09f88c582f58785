import {afterEach, expect, it, vi} from 'vitest';
import {capitalOf, formatCreateDate, regionOf} from './companyTexts';

afterEach(() => void vi.useRealTimers());

it.each([
  [12345, '1.23亿元'],
  ['10000', '1亿元'],
  ['12,345', '1.23亿元'],
  [15000, '1.5亿元'],
  [9999, '9999万元'],
  ['', ''],
  [undefined, ''],
])('writes a capital of %s as "%s"', (registeredCapital, text) => {
  expect(capitalOf({exyInfoVO: {registeredCapital}})).toBe(text);
});

it.each([
  ['2024-05-15', '今天'],
  ['2024-05-12', '3天前'],
  ['2021-01-31', '999+天前'],
  ['2024-05-16', ''],
  ['', ''],
  ['unknown', ''],
])('tells how long ago %s was: %s', (day, text) => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 0, 30)});
  expect(formatCreateDate(day)).toBe(text);
});

it.each([
  [{province: '上海', city: '上海'}, '上海市'],
  [{province: '江苏', city: '苏州'}, '江苏- 苏州'],
  [{province: '江苏'}, '江苏'],
  [{}, ''],
])('writes the region of %j as "%s"', (place, text) => expect(regionOf(place)).toBe(text));
