import {expect, it} from 'vitest';
import type {Answer, Call} from '../backend';
import {createWorld} from '../world';
import {findPerson} from '../world/people';
import {localSales} from './localSales';

const world = createWorld(() => Date.parse('2024-05-15T15:35:00+08:00'));

async function count(query: object): Promise<number> {
  const call = {world, person: findPerson(1000031), query, body: {}} as unknown as Call;
  const answer = (await (localSales.routes['GET /opportunity/list/'] as Answer)(call)) as Response;
  return (await answer.json()).total;
}

it.each([
  [{}, 65],
  [{assign_type: '[1]'}, 21],
  [{assign_type: '[1,3]'}, 43],
  [{bill_tags: '[21]'}, 22],
  [{ioz_state: '[2]'}, 0],
  [{protection_os_delay: '[1]'}, 0],
  [{last_os_tracking_time_begin: '2024-05-01 00:00:00'}, 1],
  [{assign_start_date: '2024-05-13 00:00:00', assign_end_date: '2024-05-14 23:59:59'}, 2],
  [{appointment_time_begin: '2024-05-16 00:00:00', appointment_time_end: '2024-05-16 23:59:59'}, 10],
])('narrows the pool to %j', async (query, total) => {
  expect(await count(query)).toBe(total);
});
