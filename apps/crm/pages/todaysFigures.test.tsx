import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import type {ComponentType} from 'react';
import {expect, it, vi} from 'vitest';
import {gateway} from '../api/backends';
import {CostSummary} from '../components/costs/CostSummary';
import {store} from '../store';
import {detailConfigOf} from './AccountList/accountRows';
import {BizLineAccountList} from './AccountList/BizLineAccountList';
import {AccountSearchList} from './AccountSearchList/AccountSearchList';

const line = {title: '广告', customerId: 60001, bizLine: 0, detailConfig: detailConfigOf(0)};

it.each<[string, ComponentType]>([
  ['costs by business line', () => <CostSummary customerId={60001} title="今日消耗" />],
  ['accounts of a line', () => <BizLineAccountList {...line} onFilterChange={() => {}} />],
  ['found accounts', AccountSearchList],
])('loads the %s again for a user who comes back in another hour', async (_what, Figures) => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 15, 35)});
  const send = vi.spyOn(gateway, 'send').mockResolvedValue({data: {total: 0, details: []}} as never);
  const asked = () => send.mock.calls.filter(([{path}]) => path.includes('/cost/')).length;
  const wait = () => act(() => vi.advanceTimersByTimeAsync(1000));
  render(
    <InHost app={store} params={{customer_id: 60001}}>
      <Figures />
    </InHost>,
  );
  const search = screen.queryByPlaceholderText('请输入账户ID');
  if (search) fireEvent.keyDown(search, {key: 'Enter'});
  await wait();
  expect(asked()).toBe(1);
  vi.setSystemTime(new Date(2024, 4, 15, 17, 35));
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  await wait();
  expect(asked()).toBe(2);
});
