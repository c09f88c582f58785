import {expect, it} from 'vitest';
import {ALL_SELECTED, completed, isChosen, press} from './stores';

const [a, b, c, d] = ['A', 'B', 'C', 'D'].map(poiId => ({poiId, poiName: poiId})) as [any, any, any, any];
const all = ALL_SELECTED;
const known = [all, a, b, c];
const ids = (stores: readonly {poiId: unknown}[]) => stores.map(({poiId}) => poiId);

it.each([
  ['one more', b, [a], [a, b]],
  ['the last one', c, [a, b], [a, b, c, all]],
  ['one less', b, [a, b, c, all], [a, c]],
  ['all', all, [a], known],
  ['none', all, known, []],
])('makes of the chosen stores: %s', (_, pressed, before, after) => {
  expect(ids(press(pressed, before, known))).toEqual(ids(after));
});

it('takes stores that a later search has found for chosen when all are', () => {
  const found = [...known, d];
  expect(ids(completed(known, found))).toEqual(ids(found));
  expect(ids(press(d, known, found))).toEqual(['A', 'B', 'C']);
  expect(completed([a], found)).toEqual([a]);
  expect([[a], known].map(chosen => found.filter(store => isChosen(store, chosen)))).toEqual([[a], found]);
  // A search has found one before all were listed.
  expect(press(a, [], [a])).toEqual([a]);
  // A merchant without stores.
  expect(press(all, [], [all])).toEqual([all]);
});
