import {expect, it} from 'vitest';
import {createWorld} from '..';
import {findPerson} from '../people';
import {budgetOf, opportunitiesSeenBy, stageTypeOf} from '.';

it('shows a salesperson her own opportunities and the leader all, the newest first', () => {
  const world = createWorld(() => Date.parse('2024-05-15T15:35:00+08:00'));
  const seenBy = (id: number) => opportunitiesSeenBy(world, findPerson(id)!);
  expect([1000011, 1000001, 1000014].map(id => seenBy(id).length)).toEqual([31, 65, 8]);
  const [newest, second] = seenBy(1000011);
  expect(newest).toMatchObject({id: 3001, base: {name: '晨光618大促', customerName: '晨光美妆'}});
  expect([budgetOf(newest!).total, stageTypeOf(newest!)]).toEqual([1_123_456, 'processing']);
  expect(second).toMatchObject({id: 3006, base: {name: '晨光夏季新品', stage: '1616139372777'}});
});
