import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {retryFailedLoads} from 'vantel';
import {expect, it, vi} from 'vitest';
import {gateway} from '../../api/backends';
import {detailConfigOf} from './accountRows';
import {BizLineAccountList, type BizLineAccountListProps} from './BizLineAccountList';

const open = (onFilterChange: BizLineAccountListProps['onFilterChange'] = () => {}) =>
  render(
    <BizLineAccountList
      title="广告"
      customerId={60001}
      bizLine={0}
      detailConfig={detailConfigOf(0)}
      onFilterChange={onFilterChange}
    />,
  );

it('shows the sums of the accounts in view, whichever answer comes last', async () => {
  const answers: Record<string, (answer: unknown) => void> = {};
  vi.spyOn(gateway, 'send').mockImplementation((({path}: {path: string}, fields: {is_active?: boolean}) =>
    path.includes('active_account')
      ? Promise.resolve({data: {active_account_type: 1}})
      : new Promise(resolve => (answers[String(fields.is_active)] = resolve))) as never);
  const onFilterChange = vi.fn();
  open(onFilterChange);
  const answer = (name: string, total: number, today_sell_cost: number) => ({
    data: {total, summary: {today_sell_cost}, details: [{account_id: name, account_name: name}]},
  });
  await screen.findByText('1个今日活跃');
  fireEvent.click(screen.getByText('全部账户'));
  await waitFor(() => expect(answers['false']).toBeDefined());
  answers['false']?.(answer('全部', 1, 30_000));
  await screen.findByText('总计');
  screen.getByRole('radio', {name: '全部账户', checked: true});
  answers['true']?.(answer('活跃', 1, 50_000));
  await waitFor(() => expect(screen.queryByText('活跃')).toBeNull());
  screen.getByText('3');
  expect(onFilterChange.mock.calls).toEqual([[{is_active: false}, '广告', 0]]);

  delete answers['false'];
  fireEvent.click(screen.getByText('全部账户'));
  await waitFor(() => expect(answers['false']).toBeDefined());
  expect(onFilterChange).toHaveBeenCalledTimes(2);
});

it('counts no active accounts as long as nobody has told how many there are', async () => {
  vi.spyOn(gateway, 'send').mockImplementation((({path}: {path: string}) =>
    path.includes('active_account')
      ? Promise.reject(new Error('offline'))
      : Promise.resolve({
          data: {total: 1, details: [{account_id: 70001, account_name: '晨光美妆'}]},
        })) as never);
  open();
  await screen.findByText('晨光美妆');
  expect(screen.queryByText(/今日活跃/)).toBeNull();
});

it('counts the active accounts again when the user tries the list again', async () => {
  const send = vi.spyOn(gateway, 'send').mockRejectedValue(new Error('offline'));
  open();
  const again = await screen.findByText('刷新');
  send.mockResolvedValue({data: {active_account_type: 5}} as never);
  fireEvent.click(again);
  await screen.findByText('5个今日活跃');
});

it('counts the active accounts again by itself when only their count has failed', async () => {
  let isLost = true;
  vi.spyOn(gateway, 'send').mockImplementation((async ({path}: {path: string}) => {
    if (!path.includes('active_account'))
      return {data: {total: 1, details: [{account_id: 70001, account_name: '晨光美妆'}]}};
    if (isLost) throw new Error('offline');
    return {data: {active_account_type: 5}};
  }) as never);
  open();
  await screen.findByText('晨光美妆');
  isLost = false;
  act(retryFailedLoads);
  await screen.findByText('5个今日活跃');
});

it('never tells how many accounts were active on the day before once it is past midnight', async () => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 23, 59, 30)});
  const send = vi.spyOn(gateway, 'send').mockResolvedValue({data: {active_account_type: 5}} as never);
  open();
  await act(() => vi.advanceTimersByTimeAsync(100));
  screen.getByText('5个今日活跃');
  send.mockRejectedValue(new Error('offline'));
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(screen.queryByText(/今日活跃/)).toBeNull();
});
