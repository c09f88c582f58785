import {act, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {RefreshList, retryFailedLoads} from '..';

it('loads a list again that failed, and only that one', async () => {
  const onFetch = vi.fn(async () => ({data: [{id: 1, value: '晨光美妆'}], total: 1}));
  onFetch.mockRejectedValueOnce(new Error('offline'));
  render(<RefreshList isInitialFetch onFetch={onFetch} />);
  await screen.findByText('获取数据失败');
  act(retryFailedLoads);
  await screen.findByText('晨光美妆');
  act(retryFailedLoads);
  expect(onFetch).toHaveBeenCalledTimes(2);
});
