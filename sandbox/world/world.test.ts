import {expect, it} from 'vitest';
import {createWorld} from '.';
import {accountsBy, accountsByDepartment, accountsIn, isActive, market} from './accounts';
import {adPlans} from './adPlans';
import {costsAt} from './costs';
import {customersOf, customersOfCompany, customersIn} from './customers';
import {timeAt} from './dates';
import {CHANNEL, CHINA_SALES, REGIONS} from './departments';
import {STATUS} from './enums/projects';
import {DONE, plansIn} from './merchants';
import {findPerson, people, salespeople, staffOf, superiorOf} from './people';
import {findProject, projectOn} from './projects';
import {visitsIn} from './visits';

const now = Date.parse('2024-05-15T15:35:00+08:00');
const costs = costsAt(now);
const upToYesterday = {from: '2024-05-01', to: '2024-05-14'};
const lastMonth = {from: '2024-04-01', to: '2024-04-14'};
const figures = (scope: Parameters<typeof accountsIn>[0]) => {
  const accounts = accountsIn(scope);
  const {cost, ratio} = costs.between(accounts, upToYesterday, lastMonth);
  return [costs.ofDay(accounts, costs.yesterday), Math.round(cost), ratio.toFixed(2)];
};

it('sums the same costs up for whatever is asked', () => {
  const china = accountsIn({department: CHINA_SALES});
  expect(costs.soFar(china)).toMatchObject({cost: 2_123_500, before: 2_275_000});
  expect(figures({department: CHINA_SALES})).toEqual([4_550_000, 63_700_000, '25.00']);
  expect(figures({department: CHANNEL})).toEqual([10_153_000, 140_610_000, '23.65']);
  expect(figures({department: 130112})).toEqual([1_044_000, 14_407_200, '23.21']);
  expect(figures({department: '205091'})).toEqual([1_108_000, 15_789_000, '27.23']);
  expect(figures({group: '晨光集团', product: '品牌'})).toEqual([500_000, 7_000_000, '25.00']);
  // A whole month with today in it, beside the month before.
  const may = costs.between(
    accountsIn({owner: 1000011}),
    {from: '2024-05-01', to: '2024-05-31'},
    {from: '2024-04-01', to: '2024-04-30'},
  );
  expect([may.cost, may.ratio.toFixed(2)]).toEqual([29_200_000, '-39.17']);
  expect(costs.ofHour(china, costs.today, 15)).toBe(0);
  expect(costs.ofDay(adPlans, costs.today)).toBeCloseTo(costs.ofDay(market, costs.today));
});

it('ranks who is active, by department, salesperson and company', () => {
  const rows = (sets: ReturnType<typeof accountsBy>) =>
    sets
      .map(({name, accounts}) => [name, costs.soFar(accounts).cost] as const)
      .toSorted(([, one], [, other]) => other - one);
  expect(rows(accountsByDepartment(CHINA_SALES))).toEqual([
    ['行业一部', 2_023_500],
    ['行业二部', 100_000],
  ]);
  const active = accountsIn({department: CHINA_SALES}).filter(isActive);
  expect(rows(accountsBy('owner', active)).map(([name]) => name)).toEqual(['王芳', '李强', '陈晨', '赵敏']);
  const regional = rows(accountsBy('company', accountsIn({department: REGIONS})));
  expect([regional.length, regional[0]]).toEqual([65, ['街角便利65', 325_000]]);
});

it('has one id and one name for each person, customer and account', () => {
  const world = createWorld(() => now);
  const customers = customersIn(world);
  const ids = [...people, ...customers, ...adPlans, ...accountsIn({})].map(({id}) => String(id));
  expect(new Set(ids).size).toBe(ids.length);
  expect(new Set(people.map(({name}) => name)).size).toBe(people.length);
  expect([staffOf(CHINA_SALES).length, staffOf(160001).length, salespeople.length]).toEqual([60, 98, 6]);
  expect(superiorOf(findPerson(1000011) as never)?.name).toBe('林青');

  const own = customersOf(world, 1000011);
  const count = (status: string) => own.filter(customer => customer.status === status).length;
  expect([own.length, count('审批通过'), count('审批中')]).toEqual([45, 12, 11]);
  const kinds = [5001, 5002, 5003, 5004].map(company =>
    (['direct', 'virtual', 'agent', 'other'] as const).map(
      kind => customersOfCompany(world, company, kind).length,
    ),
  );
  expect(kinds).toEqual([
    [3, 0, 0, 2],
    [12, 1000, 0, 0],
    [12, 0, 1, 0],
    [1, 0, 0, 0],
  ]);
});

it('holds at other times: nothing has happened that is yet to come, and what is over has ended', () => {
  const morning = Date.parse('2024-05-15T09:30:00+08:00');
  const times = visitsIn(createWorld(() => morning)).flatMap(({checkIn, checkOut}) => [
    checkIn?.at ?? 0,
    checkOut?.at ?? 0,
  ]);
  expect(Math.max(...times)).toBe(timeAt('2024-05-15', 9, 5));
  const done = plansIn(createWorld(() => morning)).list.filter(({status}) => status === DONE);
  expect(
    done
      .map(one => one.end_time)
      .toSorted()
      .at(-1),
  ).toBe('2024-05-15 09:30:00');

  // On the first of June May stands as it did on its last evening, but for that day's end.
  const may = {from: '2024-05-01', to: '2024-05-30'};
  const sumAt = (time: string) => costsAt(Date.parse(time)).inPeriod(accountsIn({owner: 1000011}), may);
  expect(sumAt('2024-06-01T08:00:00+08:00')).toBe(sumAt('2024-05-31T23:00:00+08:00'));

  const statusesOn = (day: string) => [9001, 9002, 9006].map(id => projectOn(day, findProject(id)!).status);
  const {running, ended, tracking} = STATUS;
  expect(statusesOn('2024-05-15')).toEqual([running, tracking, running]);
  expect(statusesOn('2024-06-01')).toEqual([ended, ended, running]);
});
