import {fetchCaller} from '@library/common/http';
import appEventBus from '@library/core/eventBus';
import {InHost} from '@library/core/navigation/host.sample';
import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {MyCustomer} from './MyCustomer';

it('loads again when a customer is followed no longer, and tells a failure from an empty list', async () => {
  const customer = (id: number) => ({
    id,
    name: `客户${id}`,
    customerStatus: '审批通过',
    customerTag: '新客',
    customerType: '品牌直客',
    hasBindAdvertiser: id === 2 ? '未绑定广告主' : '已绑定广告主',
    time: `2024-05-0${id}`,
  });
  const get = vi.spyOn(fetchCaller, 'get').mockResolvedValueOnce([customer(1), customer(2)]);
  const navigate = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined);
  const {container} = render(<MyCustomer />, {wrapper: InHost});
  await screen.findByText('关注客户(2)');
  expect(container.textContent).toContain(
    '审批通过新客品牌直客客户ID:1关注时间:2024-05-01客户2审批通过新客品牌直客未绑定广告主客户ID:2',
  );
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
