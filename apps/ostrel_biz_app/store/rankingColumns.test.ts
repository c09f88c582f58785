/*
 * Runs the reducer of the ranking columns as a plain function, without a store. The first test
 * chains its steps, each applied to the state that the one before returned: add, remove, then
 * sort. The second goes through the rankings and checks that a reset touches one entry.
 */
import {expect, it} from 'vitest';
import {getIndicatorKey} from '../ranking/columns';
import type {RankingMode} from '../ranking/modes';
import {
  customizeListActions as actions,
  customizeListReducer as reduce,
  indicatorEntries,
  resetIndicators,
} from './rankingColumns';

it('shows, hides and sorts the columns of one ranking, and leaves the others as they are', () => {
  const start = reduce(undefined, {type: ''});
  const {visible, hide} = start.cusCompanyIndicator;
  expect(visible).toEqual(['rank', 'sell_cost', 'cost_ratio', 'bid_cost', 'sales']);

  const added = reduce(start, actions.updateVisibleIndicators({type: 'company', status: 'add'}));
  expect(added).toEqual({
    ...start,
    cusCompanyIndicator: {visible: [...visible, hide[0]], hide: hide.slice(1)},
  });
  // The added column went to the end of the visible ones, so its index is their former number. It
  // comes back at the end of the hidden ones, not in its old place at the front.
  const removed = reduce(
    added,
    actions.updateVisibleIndicators({type: 'company', status: 'remove', index: visible.length}),
  );
  expect(removed.cusCompanyIndicator).toEqual({visible, hide: [...hide.slice(1), hide[0]]});

  // `toReversed` copies, so `visible` itself stays in order.
  const list = visible.toReversed();
  const sorted = reduce(removed, actions.updateVisibleIndicators({type: 'company', status: 'sort', list}));
  expect(sorted.cusCompanyIndicator).toEqual({visible: list, hide: removed.cusCompanyIndicator.hide});
});

it.each(Object.keys(resetIndicators) as RankingMode[])('resets the columns of "%s" alone', mode => {
  const none = {visible: [], hide: []};
  const changed = {
    teamDepIndicator: none,
    teamSalesIndicator: none,
    cusCompanyIndicator: none,
    customerIndicator: none,
  };
  expect(reduce(changed, resetIndicators[mode]())).toEqual({
    ...changed,
    [indicatorEntries[mode]]: getIndicatorKey(mode),
  });
});
