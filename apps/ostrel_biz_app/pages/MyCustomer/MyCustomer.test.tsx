import {fetchCaller} from '@library/common/http';
import appEventBus from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {MyCustomer} from './MyCustomer';

it('loads again when a customer is followed no longer, and tells a failure from an empty list', async () => {
  const customer = (id: number) => ({id, name: `客户${id}`});
  const get = vi.spyOn(fetchCaller, 'get').mockResolvedValueOnce([customer(1), customer(2)]);
  const navigate = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined);
  render(<MyCustomer />, {wrapper: InHost});
  await screen.findByText('关注客户(2)');
  fireEvent.click(screen.getByText('客户2'));
  const [{params}] = navigate.mock.lastCall as unknown as [{params: {onCancelFocus: () => void}}];

  get.mockResolvedValueOnce([customer(1)]);
  params.onCancelFocus();
  await screen.findByText('关注客户(1)');
  expect(screen.queryByText('客户2')).toBeNull();

  get.mockRejectedValueOnce(new Error('offline'));
  params.onCancelFocus();
  await waitFor(() => expect(get).toHaveBeenCalledTimes(3));
  screen.getByText('关注客户(1)');
  screen.getByText('客户1');

  // An answer without data arrives as a whole.
  get.mockResolvedValueOnce({code: 0, data: null});
  params.onCancelFocus();
  await waitFor(() => screen.getByText('暂无关注客户哦'));
  screen.getByText('关注客户');
});
