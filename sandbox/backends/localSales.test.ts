import {expect, it} from 'vitest';
import type {Answer, Call} from '../backend';
import {createWorld} from '../world';
import {merchants, plansIn} from '../world/merchants';
import {findPerson} from '../world/people';
import {localSales} from './localSales';

it("lets both of a merchant's salespeople open a visit that one plans for the other, and nobody else", () => {
  const world = createWorld(() => Date.parse('2024-05-15T15:35:00+08:00'));
  const merchant = merchants.find(({id}) => !plansIn(world).list.some(plan => plan.merchant === id))!;
  const ask = (route: string, person: number, fields: object): any =>
    (localSales.routes[route] as Answer)({
      world,
      person: findPerson(person),
      query: fields,
      body: fields,
    } as unknown as Call);
  const plan = {
    type: '2',
    visit_time: '2024-05-16 10:00:00',
    end_time: '2024-05-16 11:00:00',
    visits: '1',
    customer_type: '1',
    visit_state: '2',
  };
  const {id} = ask('POST /sale_visit/create/', merchant.inside, {
    ...plan,
    opportunity_id: merchant.id,
    operator_id: merchant.outside,
  });
  const open = (person: number) => ask('GET /sale_visit/detail/', person, {id: String(id)}).os_sale_id;
  expect([merchant.inside, merchant.outside].map(open)).toEqual([merchant.outside, merchant.outside]);
  expect(() => open(1000001)).toThrow('无权限操作');
});
