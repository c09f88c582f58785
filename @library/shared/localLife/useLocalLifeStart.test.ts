/*
 * Checks when the start hook of local services reports the phone's position and writes the session
 * cookie. Calls to the faked `fetchLocation` are counted to tell how often a report was tried, and
 * a `visibilitychange` event stands for the user's return to the app.
 */
import {GeoManager} from '@library/common/location';
import {userInstance} from '@library/common/session';
import {useLocalLifeStart} from '@library/shared/localLife';
import {CookieManager} from '@platform/storage/cookies';
import {act, renderHook} from '@testing-library/react';
import {expect, it, vi} from 'vitest';

it('tells no positions below the sign-in page, and writes the cookie of the new session', async () => {
  const locate = vi.spyOn(GeoManager, 'fetchLocation').mockImplementation(async done => done({}));
  const signIn = (token: string) => {
    void userInstance.setToken(token);
    userInstance.setInfo({employeeId: 7});
  };
  const comeBack = () => document.dispatchEvent(new Event('visibilitychange'));
  signIn('t1');
  renderHook(useLocalLifeStart);
  await vi.waitFor(() => expect(document.cookie).toContain('login-token=t1'));
  comeBack();
  // One call comes from mounting the hook, the other from the return to the app.
  expect(locate).toHaveBeenCalledTimes(2);

  act(() => userInstance.endSession());
  // Without the old cookie, the last wait can be met only by a fresh write.
  await CookieManager.clearAll();
  comeBack();
  // Still two, since a report ends early when nobody is signed in.
  expect(locate).toHaveBeenCalledTimes(2);
  act(() => signIn('t2'));
  await vi.waitFor(() => expect(document.cookie).toContain('login-token=t2'));
});

it('reports the position each time the app is opened, also above the card on the home page', async () => {
  const locate = vi.spyOn(GeoManager, 'fetchLocation').mockImplementation(async done => done({}));
  void userInstance.setToken('t1');
  userInstance.setInfo({employeeId: 7});
  renderHook(useLocalLifeStart);
  await act(async () => {});
  renderHook(useLocalLifeStart);
  await act(async () => {});
  expect(locate).toHaveBeenCalledTimes(2);
  document.dispatchEvent(new Event('visibilitychange'));
  // Two mounted hooks add one call together, not one each, because they share the listener.
  expect(locate).toHaveBeenCalledTimes(3);
});
