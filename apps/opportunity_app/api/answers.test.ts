import {DebugSettings} from '@library/common/config';
import {RequestProxy} from '@library/common/http';
import {expect, it, vi} from 'vitest';
import {budgetApis, customerApis, everyRow, opportunityApis} from '.';
import {gateway, planning} from './backends';

it('asks both systems at one host, in tests, too', () => {
  vi.spyOn(DebugSettings, 'getDebugSwitch').mockReturnValue(true);
  const systems = RequestProxy.getAllProxies().filter(({title}) => title.startsWith('商机'));
  expect(systems).toHaveLength(2);
  for (const isProduction of [true, false]) {
    for (const system of systems) system.setApiSwitch(isProduction);
    const host = planning.address('').replace('/apps/planning/backend', '');
    expect(gateway.address('/x')).toBe(`${host}/apps/tamsk/request.ajax?path=/x`);
  }
});

it('sends the cookies of both systems with a save, which has a minute before it counts as lost', async () => {
  const send = vi.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(() => {});
  void opportunityApis.deleteOpportunity({opportunityPk: 1});
  void customerApis.customerCreate({company_id: 1, company_name: '晨光日化'});
  await vi.waitFor(() => expect(send).toHaveBeenCalledTimes(2));
  const saved = {timeout: 60_000, withCredentials: true};
  expect(send.mock.contexts).toMatchObject([saved, saved]);
});

it.each([
  ['nothing', null],
  ['a record without rows', {total: 3}],
  ['a text', 'ok'],
])('gives empty lists where the back end sends %s', async (_what, data) => {
  vi.spyOn(planning, 'send').mockResolvedValue({code: 0, data});
  const page = await opportunityApis.getOpportunityList({filter: {}, pageNumber: 1, pageSize: 30});
  expect(page.items).toEqual([]);
  expect(await budgetApis.getBudgetListByOpportunityId({opportunityPk: 1})).toEqual([]);
});

it('reads on until it has all rows, or none come any more', async () => {
  const all = Array.from({length: 5}, (_, at) => at);
  const fetchPage = vi.fn(async ({pageNumber, pageSize}) => ({
    total: pageNumber > 2 ? 9 : 5,
    items: all.slice((pageNumber - 1) * pageSize, pageNumber * pageSize),
  }));
  expect(await everyRow(fetchPage, 2)).toEqual(all);
  expect(await everyRow(async () => ({total: 9, items: []}))).toEqual([]);
  expect(fetchPage).toHaveBeenCalledTimes(4);
});

it('reads the codes of budgets as texts, the missing ones as none, and offers no unknown ways to split one', async () => {
  const row = {budgetCycleId: '1', startTime: 1, endTime: 2, estimatedAmount: 3};
  vi.spyOn(planning, 'send')
    .mockResolvedValueOnce({code: 0, data: [{...row, budgetType: 2, budgetAdType: null}, row]})
    .mockResolvedValueOnce({code: 0, data: [null, 2, '9', '1']});
  expect(await budgetApis.getBudgetListByOpportunityId({opportunityPk: 1})).toEqual([
    {...row, budgetType: '2', budgetAdType: ''},
    {...row, budgetType: '', budgetAdType: ''},
  ]);
  expect(await budgetApis.getBudgetSplitType({opportunityType: '1'})).toEqual(['2', '1']);
});
