import {expect, it} from 'vitest';
import {compareVersions} from './versions';

it.each([
  ['5.10.0', '5.9.0', 1],
  ['5.9', '5.9.0', 0],
  ['1', '2', -1],
])('version %s against %s', (one, other, order) => {
  expect(Math.sign(compareVersions(one, other))).toBe(order);
});
