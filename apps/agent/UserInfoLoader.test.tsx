import {act, render} from '@testing-library/react';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {playAgency} from './pages/agency.sample';
import {store} from './store';
import {UserInfoLoader} from './UserInfoLoader';

const {answers} = playAgency();

it("asks for the user's rights until they are there, and tells of a failure once", async () => {
  vi.useFakeTimers();
  const tell = vi.spyOn(Toast, 'error').mockReturnValue(1);
  const mayChange = () => store.getState().user.priviledge?.authCodes;
  answers['/user/user-info/'] = () => Promise.reject({message: '服务繁忙'});
  render(<UserInfoLoader>{null}</UserInfoLoader>);
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(tell).toHaveBeenCalledTimes(1);
  expect(mayChange()).toBeUndefined();

  answers['/user/user-info/'] = () => ({authCodes: ['func.optimize.write']});
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(mayChange()).toEqual(['func.optimize.write']);
});
