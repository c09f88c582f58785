import {fetchCaller, nativeFetch} from '@library/common/http';
import {appLogin, userInstance} from '@library/common/session';
import {storeFactory} from '@library/core/store';
import {beforeEach, expect, it, vi} from 'vitest';
import {Toast} from 'vantel';
import ssoLogin from '../sagas/ssoLogin';
import {actions} from '../store/loginSso';
import {finishPassportLogin} from './finishPassportLogin';
import {beginWayIn} from './waysIn';

vi.mock(import('@library/common/http'), async original => ({...(await original()), nativeFetch: vi.fn()}));
vi.mock(import('@library/common/session'), async original => ({...(await original()), appLogin: vi.fn()}));

const partner = {userId: 'p', email: null, phone: '13800000001', loginType: 'phone'} as const;
const after = (time: number) => vi.advanceTimersByTimeAsync(time);
const later = (time: number) => new Promise(resolve => setTimeout(resolve, time));

beforeEach(() => {
  vi.useFakeTimers();
  vi.mocked(appLogin)
    .mockReset()
    .mockImplementation(token => userInstance.setToken(token));
  void userInstance.setToken('');
  vi.spyOn(Toast, 'success').mockReturnValue(1);
});

it.each(['success', 'failure'])(
  'gives way to a newer sign-in with a late %s of the older one',
  async outcome => {
    const toast = vi.spyOn(Toast, 'error').mockReturnValue(1);
    vi.spyOn(fetchCaller, 'get').mockImplementation(async path => (/ticket/.test(path) ? 'partner' : '/uri'));
    vi.mocked(nativeFetch).mockImplementation(async () => {
      await later(12_000);
      if (outcome === 'failure') throw {code: 1, error_msg: '登录失败'};
      return {code: 0, data: 'staff'};
    });
    storeFactory({}, [ssoLogin]).dispatch(actions.verify());
    await after(5000);
    await finishPassportLogin(partner, '登录成功', beginWayIn());
    await after(20_000);
    expect(vi.mocked(appLogin).mock.calls).toEqual([['partner']]);
    expect(toast).not.toHaveBeenCalled();
  },
);

it('signs in another user after one whom the app had no page for', async () => {
  userInstance.setInfo({employeeId: 1000003});
  vi.spyOn(fetchCaller, 'get').mockResolvedValue('/uri');
  vi.mocked(nativeFetch).mockResolvedValue({code: 0, data: 'staff'});
  storeFactory({}, [ssoLogin]).dispatch(actions.verify());
  await after(1000);
  expect(vi.mocked(appLogin).mock.calls).toEqual([['staff']]);
});
