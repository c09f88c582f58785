import {expect, it} from 'vitest';
import {countChosen, tapped} from './chosen';

it.each<[what: string, before: number[], value: number, after: number[], count: number]>([
  ['one instead of all', [-1], 2, [2], 1],
  ['another one', [2], 1, [2, 1], 2],
  ['one less', [2, 1], 2, [1], 1],
  ['all instead of some', [2, 1], -1, [-1], 0],
  ['nothing any more', [-1], -1, [], 0],
])('chooses %s', (_what, before, value, after, count) => {
  const chosen = tapped(before, value);
  expect([chosen, countChosen(chosen)]).toEqual([after, count]);
});
