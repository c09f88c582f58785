import {nativeFetch} from '@library/common/http';
import {userInstance} from '@library/common/session';
import {afterEach, beforeEach, expect, it, vi} from 'vitest';
import {pollLoginStatus} from './messengerPoll';

vi.mock(import('@library/common/http'), async original => ({...(await original()), nativeFetch: vi.fn()}));

const ask = vi.mocked(nativeFetch);
const tokensAsked = () => ask.mock.calls.map(([url]) => new URL(url).searchParams.get('token'));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  ask.mockReset();
  userInstance.resetUser();
});

it('asks every three seconds until the user has confirmed, through refusals', async () => {
  ask.mockRejectedValueOnce({code: 1}).mockResolvedValueOnce({}).mockResolvedValue({code: 0});
  const {confirmed} = pollLoginStatus('a');
  await vi.advanceTimersByTimeAsync(2999);
  expect(ask).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(await confirmed).toBe(true);
  expect(tokensAsked()).toEqual(['a', 'a', 'a']);
});

it('gives way to a newer sign-in by messenger, and to whoever has signed in meanwhile', async () => {
  ask.mockRejectedValue({code: 1});
  const older = pollLoginStatus('older');
  const newer = pollLoginStatus('newer');
  await vi.advanceTimersByTimeAsync(3000);
  expect(await older.confirmed).toBe(false);
  expect(tokensAsked()).toEqual(['newer']);

  void userInstance.setToken('of another');
  await vi.advanceTimersByTimeAsync(9000);
  expect(await newer.confirmed).toBe(false);
  expect(ask).toHaveBeenCalledTimes(1);
});
