import {byItself} from '@library/core/byItself';
import {InHost} from '@library/core/navigation/host.sample';
import {localSales} from '@library/shared/localLife';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {retryFailedLoads, Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {ItemSelect} from './ItemSelect';

it('tells that its entries are missing when the user has asked for them, not each time that the network is back', async () => {
  const tell = vi.spyOn(Toast, 'error').mockReturnValue(1);
  vi.spyOn(localSales, 'send').mockRejectedValue(new Error('offline'));
  render(
    <InHost params={{type: 1}}>
      <ItemSelect />
    </InHost>,
  );
  await screen.findByText('加载失败');
  await act(async () => byItself(retryFailedLoads));
  expect(tell).toHaveBeenCalledExactlyOnceWith('行业数据获取失败');
  await act(async () => fireEvent.click(screen.getByText('重试')));
  expect(tell).toHaveBeenCalledTimes(2);
});
