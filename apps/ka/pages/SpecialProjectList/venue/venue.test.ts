import {expect, it} from 'vitest';
import {PROJECT_CATEGORY} from '../../../projects/constants';
import type {ProjectRecord} from '../../../projects/record';
import {groupByActivityList} from './venue';

const {STIMULATE, INCENTIVE} = PROJECT_CATEGORY;
const stages = [
  {code: 'S1', startDate: '2024-05-01', endDate: '2024-05-31'},
  {code: 'S2', startDate: '2024-06-01', endDate: '2024-06-18'},
];

const activity = (id: number, more: Partial<ProjectRecord> = {}): ProjectRecord => ({
  id,
  name: `活动${id}`,
  category: STIMULATE,
  startDate: '2024-05-10',
  endDate: '2024-05-20',
  ...more,
});

it.each<[string, readonly ProjectRecord[], readonly (readonly number[][])[]]>([
  [
    'by the stage that it names, else by its days, which may touch',
    [
      activity(1, {endDate: '2024-06-10', venueStage: 'S1'}),
      activity(2, {endDate: '2024-06-01'}),
      activity(3, {startDate: '2024-06-19', endDate: '2024-06-30'}),
    ],
    [[[1], [2]], [[2]]],
  ],
  [
    'rewards for customers by their start, then by priority, those without one last; each once',
    [
      activity(1, {quintarActivityPriority: 2}),
      activity(2, {startDate: '2024-05-03'}),
      activity(3, {quintarActivityPriority: 1}),
      activity(4, {quintarActivityPriority: 0, startDate: '2024-05-02'}),
      activity(5, {category: INCENTIVE, startDate: '2024-05-09'}),
      activity(6, {category: INCENTIVE, startDate: '2024-05-08'}),
      activity(5, {category: INCENTIVE}),
    ],
    [[[6], [5], [3], [1], [4], [2]], []],
  ],
  [
    'those of one special project together, where its first one stood',
    [activity(1, {specialId: 7}), activity(2), activity(3, {specialId: 7}), activity(4, {specialId: 7})],
    [[[1, 3, 4], [2]], []],
  ],
])('puts activities into stages: %s', (_rule, activities, expected) => {
  const ids = groupByActivityList(activities, stages).map(groups =>
    groups.map(group => group.map(({id}) => id)),
  );
  expect(ids).toEqual(expected);
});
