import {reportAs} from '@library/common/analytics';
import {DebugSettings, hosts} from '@library/common/config';
import {failureText, fetchCaller} from '@library/common/http';
import {KQ_GET_USER_INFO_PATH, KQ_LOGOUT, makeFullPath} from '@library/common/http/paths';
import {setUserContext} from '@library/common/monitoring';
import {loginInMessenger} from '@library/common/nativeServices';
import {appStorage, RequestUtils, userInstance} from '@library/common/session';
import type {UserInfo} from '@library/common/session/types';
import appEventBus from '@library/core/eventBus';
import {Toast} from 'vantel';
import {settings} from '../settings';

// In the messenger the app has no host that signs its user in.

export const LoginResultEnum = {success: 0, fail: 1, noAuth: 2} as const;
export type LoginResult = (typeof LoginResultEnum)[keyof typeof LoginResultEnum];

/** Where the stored token was got: one environment's means nothing in the other. */
const ENVIRONMENT = 'OSTAPP_APP_ENV';
const environmentNow = () => (DebugSettings.getApiProdSwitch() ? 'prod' : 'quenby');

const EXCHANGE = makeFullPath('/app_portal/backend/authorize/tirrel/smallprogram/code2Token', hosts.host);

/** Signs in whoever the token belongs to. */
export async function appLogin(token: string): Promise<LoginResult> {
  await userInstance.setToken(token).catch(() => {});
  const user = await fetchCaller.get<UserInfo>(KQ_GET_USER_INFO_PATH).catch(() => undefined);
  if (!user?.employeeId) {
    Toast.error('获取用户信息失败~');
    return LoginResultEnum.fail;
  }
  userInstance.setInfo(user, false);
  reportAs(user);
  setUserContext(user);
  return LoginResultEnum.success;
}

async function loginWithStoredToken(): Promise<LoginResult> {
  const read = (key: string) => appStorage.getItem(key).catch(() => null);
  const token = await read(RequestUtils.getAuthSessionKey());
  if (!token || (await read(ENVIRONMENT)) !== environmentNow()) return LoginResultEnum.fail;
  try {
    return await appLogin(token);
  } catch (error) {
    console.log('token失效，登录失败', error instanceof Error ? error.message : '');
    return LoginResultEnum.fail;
  }
}

async function loginWithCode(): Promise<LoginResult> {
  try {
    const {code} = await loginInMessenger();
    const params = {code, appId: settings.miniProgramId};
    const answer = await fetchCaller.get<{token?: string}>(EXCHANGE, {params});
    if (!answer?.token) return LoginResultEnum.fail;
    const result = await appLogin(answer.token);
    await appStorage.setItem(ENVIRONMENT, environmentNow()).catch(() => {});
    return result;
  } catch (error) {
    Toast.error(`登录失败:${failureText(error)}`);
    return LoginResultEnum.fail;
  }
}

/** With the token of last time, else with a code of the messenger. The host's events tell how it went. */
export async function autoLogin(): Promise<LoginResult> {
  let result = await loginWithStoredToken();
  if (result === LoginResultEnum.fail) result = await loginWithCode();
  if (result === LoginResultEnum.success) appEventBus.appLogInEnd();
  else if (result === LoginResultEnum.noAuth) appEventBus.appNoAuth();
  else await userInstance.setToken('').catch(() => {});
  return result;
}

/** Stands ready: the mini-program has no way to sign out yet. */
export async function appLogout(): Promise<void> {
  await fetchCaller.post(KQ_LOGOUT).catch(() => console.log('logout error'));
  await appStorage.clear().catch(() => {});
  userInstance.resetUser(false);
}
