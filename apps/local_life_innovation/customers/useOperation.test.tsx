import {InHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';
import {act, renderHook} from '@testing-library/react';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import type {LocalCustomerItem} from '../api/customers';
import {LocalCustomerType} from './operations';
import {useOperation} from './useOperation';

it('offers again what had to wait as soon as the time is over', async () => {
  vi.useFakeTimers();
  const customer = (sendAgentProtocol: object): LocalCustomerItem => ({
    localCustomerId: 1,
    companyName: '海棠火锅',
    customerType: LocalCustomerType.NEW_BUSINESS,
    uidBusinessStatus: 2,
    operate: {sendAgentProtocol: {residueCount: 1, ...sendAgentProtocol}},
  });
  const ask = vi.spyOn(localServices, 'send').mockResolvedValue({data: {items: [customer({})]}});
  const listed = customer({lastApplyBlockSeconds: 150});
  const {result} = renderHook(() => useOperation(listed), {wrapper: InHost});
  expect(result.current.button.text).toBe('2min后重新发送');
  await act(() => vi.advanceTimersByTimeAsync(149_000));
  expect(ask).not.toHaveBeenCalled();
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(result.current.button.text).toBe('发送代运营授权(1/3)');
});

it('sends a merchant no second request when only the answer to the first was lost', async () => {
  const success = vi.spyOn(Toast, 'success').mockReturnValue(0);
  let left = 3;
  let isOffline = false;
  const customer = (): LocalCustomerItem => ({
    localCustomerId: 1,
    companyName: '旧街饺子',
    operate: {status: 1, sendAgentProtocol: {residueCount: left}},
  });
  vi.spyOn(localServices, 'send').mockImplementation(async ({path}) => {
    if (!isOffline && path.includes('Protocol')) {
      left -= 1;
      isOffline = true;
    }
    if (isOffline) throw new BackendFailure('offline', '网络异常');
    return {data: {items: [customer()]}};
  });
  const listed = customer();
  const {result} = renderHook(() => useOperation(listed), {wrapper: InHost});
  const press = () => act(async () => result.current.button.onPress());
  await press();
  expect(success).not.toHaveBeenCalled();
  isOffline = false;
  await press();
  expect(success.mock.calls).toEqual([['发送开团协议成功，剩余2次操作权限']]);
  expect(left).toBe(2);
  expect(result.current.customer).toEqual(customer());
});
