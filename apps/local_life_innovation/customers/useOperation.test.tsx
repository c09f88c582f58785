import {InHost} from '@library/core/navigation/host.sample';
import {localServices} from '@library/shared/localLife';
import {act, renderHook} from '@testing-library/react';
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
