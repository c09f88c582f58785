import {BackendFailure} from '@library/common/http';
import {byItself} from '@library/core/byItself';
import {AppEntryContext} from '@library/core/navigation/pageContext';
import {act, render} from '@testing-library/react';
import {retryFailedLoads, Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {playAgency} from './pages/agency.sample';
import {store} from './store';
import {UserInfoLoader} from './UserInfoLoader';

const {answers, asked} = playAgency();

it("asks for the user's rights again once the network is back, and tells of a failure once", async () => {
  const tell = vi.spyOn(Toast, 'error').mockReturnValue(1);
  const mayChange = () => store.getState().user.priviledge?.authCodes;
  const networkIsBack = () => act(async () => byItself(retryFailedLoads));
  answers['/user/user-info/'] = () => Promise.reject({message: '服务繁忙'});
  render(<UserInfoLoader>{null}</UserInfoLoader>);
  await act(async () => {});
  await networkIsBack();
  expect(tell).toHaveBeenCalledTimes(1);
  expect(mayChange()).toBeUndefined();

  answers['/user/user-info/'] = () => ({authCodes: ['func.optimize.write']});
  await networkIsBack();
  expect(mayChange()).toEqual(['func.optimize.write']);
});

it("asks for the user's rights again on the next page after a refusal, and no more once they are there", async () => {
  const tell = vi.spyOn(Toast, 'error').mockReturnValue(1);
  const onPage = (id: string) => (
    <AppEntryContext value={{routes: [{id}]} as never}>
      <UserInfoLoader>{null}</UserInfoLoader>
    </AppEntryContext>
  );
  const times = () => asked.filter(([path]) => path === '/user/user-info/').length;
  answers['/user/user-info/'] = () => Promise.reject(new BackendFailure('refused', '服务繁忙'));
  const {rerender} = render(onPage('customers'));
  await act(async () => {});
  answers['/user/user-info/'] = () => ({authCodes: ['func.optimize.write']});
  // Only analytics needs the salesperson.
  answers['/user/leader-sale'] = () => Promise.reject(new BackendFailure('refused', '没有负责的销售'));
  for (const page of ['plans', 'customers']) {
    rerender(onPage(page));
    await act(async () => {});
  }
  expect(store.getState().user.priviledge?.authCodes).toEqual(['func.optimize.write']);
  expect(times()).toBe(2);
  expect(tell.mock.calls).toEqual([['服务繁忙'], ['没有负责的销售']]);
});
