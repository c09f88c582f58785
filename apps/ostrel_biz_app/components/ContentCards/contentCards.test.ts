import {shortDuration} from '@library/shared/learning';
import {expect, it} from 'vitest';
import {splitValue} from './indicators';

it.each([
  ['12.5%', '12.5%', ''],
  ['1,234,567', '1,234,567', ''],
  ['-3.5万', '-3.5', '万'],
  ['暂无', '', '暂无'],
  [0, '0', ''],
  [undefined, '', ''],
])('tells the number of %s from its unit', (value, figure, unit) => {
  expect(splitValue(value)).toEqual([figure, unit]);
});

it.each([
  ['00:03:25', '03:25'],
  ['01:00:25', '01:00:25'],
  ['00:00:09', '00:09'],
])('writes a length of %s as %s', (duration, text) => expect(shortDuration(duration)).toBe(text));
