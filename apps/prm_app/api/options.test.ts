/*
 * Checks that `readCostFilters` accepts known options and falls back to the defaults otherwise.
 */
import {expect, it} from 'vitest';
import {readCostFilters} from './options';

it('takes filters from links, as texts, and only those that there are', () => {
  const defaults = {dateDimension: 'THIS_MONTH', selfOp: 0} as const;
  // The text '2' comes back as the number 2, because the option's own value is returned.
  expect(readCostFilters({dateDimension: 'LAST_7_DAYS', selfOp: '2'}, defaults)).toEqual({
    dateDimension: 'LAST_7_DAYS',
    selfOp: 2,
  });
  expect(readCostFilters({dateDimension: 'EVER', selfOp: 'x'}, defaults)).toEqual(defaults);
});
