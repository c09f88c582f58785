/*
 * Calls the handler of the consumption list directly, without a server, and checks which rows come
 * back for which filters. A table of cases covers the filters one by one; a second test covers
 * group totals, paging and refusals.
 */
import {expect, it} from 'vitest';
import {createWorld} from '../../world';
import {findPerson} from '../../world/people';
import {consumption} from './consumption';

/**
 * The clock stands still, because today's costs depend on the hour and the expected sums would
 * otherwise change from run to run.
 */
const world = createWorld(() => Date.parse('2024-05-15T15:35:00+08:00'));

/**
 * The given fields come last and so override the defaults, as `type: 5` does to ask for groups.
 */
function ask(fields: object, person = 1000001): any {
  const answer = consumption['POST /cost/index/cost/list'];
  const body = {type: 4, page_number: 1, page_size: 20, ...fields};
  return (
    typeof answer === 'function' && answer({world, person: findPerson(person), query: {}, body} as never)
  );
}
const bySales = {order_by: {order_by_field: 'sell_cost', order: 2}};
const namesOf = ({items}: {items: {company_name?: string; group_name: string}[]}) =>
  items.map(({company_name, group_name}) => company_name ?? group_name);

it.each<[object, readonly string[]]>([
  [{}, ['晨光美妆', '味来食品', '晨光日化', '远山汽车']],
  [{type: 5}, ['晨光集团', '味来集团', '远山集团']],
  [{balance_status: [1, 2]}, ['晨光日化', '远山汽车']],
  [{balance_status: [1, 2], company_status: [1]}, ['远山汽车']],
  [{is_tail: true}, ['远山汽车']],
  [{industry: [1901, 190102]}, ['晨光日化']],
  [{query_sales_ids: [1000013]}, ['味来食品']],
  [{keyword: '晨光'}, ['晨光美妆', '晨光日化']],
  [{keyword: '5003'}, ['味来食品']],
  [{group_name: '晨光集团'}, ['晨光美妆', '晨光日化']],
])('lists consumption for %j', (fields, names) => {
  expect(namesOf(ask({dept_id: 120293, ...bySales, ...fields}))).toEqual(names);
});

it('sums up groups, cuts pages, and shows nobody else’s departments', () => {
  const region = {dept_id: 150001, ...bySales};
  expect(ask({...region, type: 5}).items).toMatchObject([
    {group_name: expect.stringContaining('百味'), sell_cost: 5_175_000},
  ]);
  // 65 rows in pages of 20 leave rows 61 to 65 for page 4.
  const last = ask({...region, page_number: 4});
  expect([last.items.length, last.total, last.items.at(-1).sell_cost]).toEqual([5, 65, 5000]);
  expect(() => ask({dept_id: 120293}, 1000011)).toThrow('Unknown value of dept_id');
  expect(() => ask({})).toThrow('Send either dept_id or sales_id');
});
