import {fetchCaller} from '@library/common/http';
import {checkInnerNetState} from '@library/common/innerNet';
import {InHost} from '@library/core/navigation/host.sample';
import {AppEntryContext} from '@library/core/navigation/pageContext';
import {BackendFailure} from '@library/shared/http';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {customers, gateway} from './api/backends';
import {Gate} from './Gate';
import {CustomerList} from './pages/CustomerList/CustomerList';
import {store} from './store';

const user = {auth_employee: {employee_id: 1000011}, opt_employee: {employee_id: 1000001}};

const refusal = {status: 200, statusText: '', headers: {}, data: {code: 814}};

it('tells who may not come in from who has no connection, and lets in once the network is back', async () => {
  vi.spyOn(gateway, 'send')
    .mockRejectedValueOnce(new BackendFailure('timeout', '网络异常，请求超时。'))
    .mockRejectedValueOnce(new BackendFailure('refused', '无权限', {response: refusal}))
    .mockResolvedValue({data: user});
  render(
    <Gate>
      <p>客户</p>
    </Gate>,
  );
  screen.getByText('正在加载');
  await screen.findByText('网络异常，请求超时。');
  fireEvent.click(screen.getByText('重试'));
  screen.getByText('正在加载');

  await screen.findByText(/很抱歉，您无此页面的访问权限\s+请联系【运营同学】申请开通/);
  expect([screen.queryByText('重试'), screen.queryByText('客户')]).toEqual([null, null]);

  const network = vi.spyOn(fetchCaller, 'get').mockResolvedValue({innerNet: false});
  await act(() => checkInnerNetState(true));
  await screen.findByText('请连接内网');
  expect(screen.queryByText(/很抱歉/)).toBeNull();
  network.mockResolvedValue({innerNet: true, node: 'cn'});
  await act(() => checkInnerNetState(true));
  await screen.findByText('客户');
  expect(store.getState().user.userInfo).toEqual(user);
});

it('keeps what was typed while the network is away and the user is looked up again', async () => {
  const send = vi.spyOn(gateway, 'send').mockResolvedValue({data: user});
  render(
    <Gate>
      <input aria-label="备注" />
    </Gate>,
  );
  const note = await screen.findByLabelText('备注');
  fireEvent.change(note, {target: {value: '同集团'}});

  const network = vi.spyOn(fetchCaller, 'get').mockResolvedValue({innerNet: false});
  await act(() => checkInnerNetState(true));
  screen.getByText('请连接内网');
  send.mockRejectedValueOnce(new BackendFailure('timeout', '网络异常，请求超时。'));
  network.mockResolvedValue({innerNet: true, node: 'cn'});
  await act(() => checkInnerNetState(true));
  fireEvent.click(await screen.findByText('重试'));
  await vi.waitFor(() => expect(screen.queryByText('正在加载')).toBeNull());
  expect(screen.getByLabelText<HTMLInputElement>('备注').value).toBe('同集团');
});

it('opens the customer list once the user is known, so that one press brings it back after a failure', async () => {
  vi.spyOn(gateway, 'send')
    .mockRejectedValueOnce(new BackendFailure('offline', '网络异常'))
    .mockResolvedValue({data: user});
  let isDown = true;
  vi.spyOn(customers, 'exchange').mockImplementation((async () => {
    if (isDown) throw new BackendFailure('offline', '网络异常');
    return {data: {code: 0, data: {total_count: 1, items: []}}};
  }) as never);
  const told = vi.spyOn(Toast, 'error').mockReturnValue(0);
  render(
    <AppEntryContext value={{routes: [{routeName: 'CustomerList'}]} as never}>
      <InHost app={store}>
        <Gate>
          <CustomerList />
        </Gate>
      </InHost>
    </AppEntryContext>,
  );
  const retry = await screen.findByText('重试');
  expect(told).not.toHaveBeenCalled();
  isDown = false;
  fireEvent.click(retry);
  await screen.findByText('客户共计 1个');
});
