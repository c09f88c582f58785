import {expect, it} from 'vitest';
import {mayPlayOn} from './useSeenRows';

it.each([
  [['1'], true],
  [['1', '2'], true],
  [['2', '1'], true],
  [['2', '3'], false],
  [['1', '2', '3'], false],
  [['2', '1', '3'], true],
])('lets video 1 play on while %j are seen: %s', (seen, plays) => expect(mayPlayOn(seen, '1')).toBe(plays));
