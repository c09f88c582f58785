import {userInstance} from '@library/common/session';
import {expect, it, vi} from 'vitest';
import {lines} from '../components/rankings/definitions';
import {seenByUser} from './roles';
import {taskTabsOf} from './tasks';

it.each([
  [13427, 'AD', '广告'],
  [13420, 'AD', '广告'],
  [13430, 'AD', '广告'],
  [22355, 'Corrib', 'Corrib'],
  [22356, 'Corrib', 'Corrib'],
  [22360, 'MCN', ''],
  [22361, 'MCN', ''],
  [13409, '', ''],
])('shows the role %d the tasks of "%s" and the ranking of "%s"', (id, tasks, ranking) => {
  vi.spyOn(userInstance, 'getAllRoles').mockReturnValue([{id, name: ''}]);
  const namesOf = (items: readonly {label: string}[]) => items.map(({label}) => label).join();
  expect([namesOf(taskTabsOf()), namesOf(seenByUser(Object.values(lines)))]).toEqual([tasks, ranking]);
});
