import {expect, it} from 'vitest';
import {sortRows} from './sortRows';

const rows = [{rate: 0.1}, {rate: 9_999_999_999}, {rate: -0.2}, {rate: null}, {rate: 0.3}];

it.each([
  ['ASCEND', [-0.2, 0.1, 0.3, 9_999_999_999, null]],
  ['DESCEND', [0.3, 0.1, -0.2, 9_999_999_999, null]],
  ['', rows.map(({rate}) => rate)],
] as const)('sorts rows %s, with those that have nothing to compare with at the end', (sortType, order) => {
  expect(sortRows(rows, {sortBy: 'rate', sortType}).map(({rate}) => rate)).toEqual(order);
});

it('puts the largest amount first, however large it is', () => {
  const [large, small] = [{cost: 12_000_000_000}, {cost: 5}];
  expect(sortRows([small, large], {sortBy: 'cost', sortType: 'DESCEND'})).toEqual([large, small]);
});
