import {startHost} from '@library/core/navigation/host.sample';
import {localSales, merchantChanged} from '@library/shared/localLife';
import {startMicroApp} from '@library/shared/microApp';
import {act, fireEvent, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {CustomerSearch} from './CustomerSearch';

it("keeps what it has found while that is loaded again, and opens the page of the user's own staff", async () => {
  let tellUser = (_answer: object) => {};
  const send = vi.spyOn(localSales, 'send').mockImplementation(async ({path}) => {
    if (path === '/auth/sale/info/') return new Promise(resolve => (tellUser = resolve as never));
    return {code: 1, data: [{id: 8101, name: '海棠火锅'}], total: 1} as never;
  });
  const routes = {CustomerSearch, OrderDetail: () => '外勤视图', CustomerDetail: () => '内勤视图'};
  startMicroApp({appKey: 'local_life', routes: routes as never});
  await startHost({MyPage: () => null}).openApp('local_life', 'CustomerSearch');
  const field = await screen.findByPlaceholderText('搜索商机名称');
  fireEvent.change(field, {target: {value: '火锅'}});
  fireEvent.keyDown(field, {key: 'Enter'});
  const found = () => screen.findByRole('button', {name: '海棠火锅'});
  await found();
  const before = send.mock.calls.length;
  act(merchantChanged);
  expect(send).toHaveBeenCalledTimes(before + 1);
  fireEvent.click(screen.getByRole('button', {name: '海棠火锅'}));
  await act(async () => tellUser({code: 1, data: {employee_sequence: 'IS'}}));
  await screen.findByText('内勤视图');
});
