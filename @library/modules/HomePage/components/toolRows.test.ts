import {expect, it} from 'vitest';
import {getAllPageConfigs, getSingleConfigs} from './toolRows';

const tools = (count: number) => Array.from({length: count}, (_, at) => ({id: at + 1, name: `${at}`}));
const sizes = (rows: readonly (readonly unknown[])[]) => rows.map(row => row.length);

it.each([
  [0, []],
  [3, [4]],
  [5, [5]],
  [8, [4, 4]],
  [9, [5, 5]],
  [15, [5, 5, 5]],
  [16, []],
])('spreads %i tools over rows', (count, rows) => {
  expect(sizes(getSingleConfigs(tools(count)))).toEqual(rows);
});

it('fills the last row of the page of all tools', () => {
  expect(sizes(getAllPageConfigs(tools(7)))).toEqual([5, 5]);
});
