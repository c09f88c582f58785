import {expect, it} from 'vitest';
import type {Answer, Call} from '../backend';
import {createWorld} from '../world';
import {findPerson} from '../world/people';
import {home} from './home';

const ask = (world: Call['world'], id: number, route: string, call: object = {}): any =>
  (home.routes[route] as Answer)({world, person: findPerson(id), query: {}, ...call} as unknown as Call);
const newWorld = () => createWorld(() => Date.parse('2024-05-15T15:35:00+08:00'));

it('keeps cards that the user has not arranged at their default places', () => {
  const world = newWorld();
  const cardsOf = (deptId: string) =>
    ask(world, 1000001, 'GET /home/components', {query: {moduleId: '50', deptId}}).components.map(
      ({name}: {name: string}) => name,
    );
  const componentList = [
    {id: 1, show: true, order: 1},
    {id: 8, show: true, order: 2},
    {id: 4, show: false, order: 3},
  ];
  ask(world, 1000001, 'POST /app_portal/backend/user/card_settings/save', {
    body: {moduleId: '50', componentList},
  });
  expect(cardsOf('120293')).toEqual(['实时消耗', '重点关注指标']);
  expect(cardsOf('120301')).toEqual(['管理看板', '实时消耗', '主推产品']);
});

it('offers the tools of local services to their staff, and what needs a right to who has it', () => {
  const offered = (id: number) =>
    ask(newWorld(), id, 'GET /home/tools').allCommonTool.flatMap(({list}: any) =>
      list.map(({name}: any) => name),
    );
  expect(offered(1000011)).toContain('案例库');
  expect(offered(1000011)).not.toContain('商家管理');
  expect(offered(1000031)).toContain('商家管理');
  expect(offered(1000031)).not.toContain('营销宝典');
  expect(offered(1000016)).not.toContain('策略盒子');
});

it.each([
  ['李娜', 1000002, true],
  ['吴迪', 1000016, false],
])('offers %s the page of the industry only if he may see it', (_, id, isOffered) => {
  const {authCodes} = ask(newWorld(), id, 'GET /home/layout');
  expect(authCodes.includes('homepage_header_prm_switch')).toBe(isOffered);
});

it.each([
  [{deptId: '120301'}, 'common'],
  [{salesId: '1000011'}, 'common'],
  [{deptId: '130101'}, 'channel'],
  [{}, 'channel'],
])('keeps a leader of the channel business on the page of the industry for %o: %s', (query, version) => {
  expect(ask(newWorld(), 1000002, 'GET /home/layout', {query}).version).toBe(version);
});
