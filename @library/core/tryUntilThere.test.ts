import {BackendFailure} from '@library/common/http';
import {beforeEach, expect, it, vi} from 'vitest';
import {tryUntilThere} from './tryUntilThere';

beforeEach(() => void vi.useFakeTimers());

const after = (time: number) => vi.advanceTimersByTimeAsync(time);

it('tries four times a minute, at once when the network is back, and no more once it is there', async () => {
  const attempt = vi.fn(async () => false).mockRejectedValueOnce(new Error('offline'));
  tryUntilThere(attempt);
  await after(14_999);
  expect(attempt).not.toHaveBeenCalled();
  await after(1 + 45_000);
  expect(attempt).toHaveBeenCalledTimes(4);

  attempt.mockResolvedValueOnce(true);
  dispatchEvent(new Event('online'));
  await after(60_000);
  dispatchEvent(new Event('online'));
  await after(60_000);
  expect(attempt).toHaveBeenCalledTimes(5);
});

it('takes no for an answer', async () => {
  const attempt = vi.fn(async () => false).mockRejectedValueOnce(new BackendFailure('refused', '无权限'));
  tryUntilThere(attempt, {startsNow: true});
  await after(10 * 60_000);
  dispatchEvent(new Event('online'));
  expect(attempt).toHaveBeenCalledOnce();
});

it('ends when it is told to, also during a try', async () => {
  let give = (_isThere: boolean) => {};
  const attempt = vi.fn(() => new Promise<boolean>(resolve => (give = resolve)));
  const end = tryUntilThere(attempt, {startsNow: true});
  end();
  give(false);
  await after(60_000);
  expect(attempt).toHaveBeenCalledOnce();
});
