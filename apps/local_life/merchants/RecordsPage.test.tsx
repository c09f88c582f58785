import {startHost} from '@library/core/navigation/host.sample';
import {localSales, merchantChanged} from '@library/shared/localLife';
import {startMicroApp} from '@library/shared/microApp';
import {act, screen} from '@testing-library/react';
import {beforeEach, expect, it, vi} from 'vitest';
import {ContactsList} from '../pages/ContactsList/ContactsList';
import {StatusHistory} from '../pages/StatusHistory/StatusHistory';

const answers = vi.fn<(path: string, fields: Record<string, unknown>) => Promise<unknown>>();

beforeEach(() => {
  answers.mockReset();
  vi.spyOn(localSales, 'send').mockImplementation(
    async ({path}, fields) =>
      ({code: 1, data: await answers(path, fields as Record<string, unknown>)}) as never,
  );
});

const Nothing = () => null;

async function open(...pages: readonly {routeName: string; params?: object}[]) {
  startMicroApp({
    appKey: 'local_life',
    routes: {ContactsList, StatusHistory, OrderDetail: Nothing, CustomerDetail: Nothing},
  });
  const {openApp, next} = startHost({MyPage: Nothing});
  const [first, ...others] = pages;
  await openApp('local_life', first!.routeName, first!.params);
  for (const {routeName, params} of others) await next(routeName, params);
}

it('ends the line of what has happened at its last entry, and asks again after a change', async () => {
  answers.mockResolvedValue([1, 2, 3].map(id => ({id, sale_type: 1, create_time: `第${id}天`})));
  await open({routeName: 'StatusHistory', params: {id: 81004}});
  await screen.findByText('第3天');
  expect(screen.getAllByTestId('to next')).toHaveLength(2);
  const asked = ['/opportunity/tracking/list/', {opportunity_id: 81004, sale_type: '[]', page: 1, limit: 15}];
  expect(answers.mock.calls).toEqual([asked]);
  await act(async () => merchantChanged());
  expect(answers.mock.calls).toEqual([asked, asked]);
});

it('says what could not be loaded', async () => {
  answers.mockRejectedValue({});
  await open({routeName: 'StatusHistory', params: {id: 81004}});
  await screen.findByText('获取历史记录失败');
});

it.each([
  ['OrderDetail', ['王老板-老板（IS推荐）', 'wang@example.test', '小李']],
  ['StatusHistory', ['联系人', '王老板', '联系电话', '13800000001 冻结', '联系人', '小李', '联系电话', '--']],
])('shows those who come from %s what they need of contacts', async (routeName, texts) => {
  answers.mockResolvedValue([
    {id: 1, name: '王老板', post: '老板', email: 'wang@example.test', phone: '13800000001', is_frozen: true},
    {id: 2, name: '小李', post: '', email: '', phone: ''},
  ]);
  await open({routeName}, {routeName: 'ContactsList', params: {opportunityId: 81004, contactId: '1'}});
  const rows = await screen.findAllByTestId('contact');
  expect(
    rows.flatMap(row =>
      [...row.querySelectorAll('[dir="auto"]')]
        .filter(text => !text.parentElement?.closest('[dir="auto"]'))
        .map(text => text.textContent),
    ),
  ).toEqual(texts);
});
