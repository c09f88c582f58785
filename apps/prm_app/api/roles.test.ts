/*
 * Checks, for users with a single role, which task tabs and which ranking lines they see.
 */
import {userInstance} from '@library/common/session';
import {expect, it, vi} from 'vitest';
import {lines} from '../components/rankings/definitions';
import {seenByUser} from './roles';
import {taskTabsOf} from './tasks';

// 13409 is in none of the role lists, so its row expects nothing: joining an empty array gives an
// empty text.
it.each([
  [13427, 'AD DEFAULT_TAB', '广告'],
  [13420, 'AD DEFAULT_TAB', '广告'],
  [13430, 'AD DEFAULT_TAB', '广告'],
  [22355, 'Corrib CORRIB', 'Corrib'],
  [22356, 'Corrib CORRIB', 'Corrib'],
  [22360, 'MCN MCN', ''],
  [22361, 'MCN MCN', ''],
  [13409, '', ''],
])('shows the role %d the tasks of "%s" and the ranking of "%s"', (id, tasks, ranking) => {
  vi.spyOn(userInstance, 'getAllRoles').mockReturnValue([{id, name: ''}]);
  // Called without an argument, so that the roles decide.
  const tabs = taskTabsOf().map(({label, value}) => `${label} ${value}`);
  const rankings = seenByUser(Object.values(lines)).map(({label}) => label);
  expect([tabs.join(), rankings.join()]).toEqual([tasks, ranking]);
});
