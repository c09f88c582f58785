import {collectLoginApp} from '@library/common/analytics';
import {fetchCaller, getSSOError, nativeFetch} from '@library/common/http';
import {KQ_GET_LOGIN_URI_PATH, SSO_GET_TOKEN_PATH, SSO_HOST} from '@library/common/http/paths';
import {errorReport} from '@library/common/monitoring';
import {appLogin, ssoLogout} from '@library/common/session';
import {call, put, sagaMirror} from '@library/core/store';
import {CookieManager} from '@platform/storage/cookies';
import {Linking, Platform} from 'react-native';
import {Toast} from 'vantel';
import {beginSession} from '../services/beginSession';
import {describeAnswer, takeLastStep, textOf} from '../services/sessionToken';
import {beginWayIn} from '../services/waysIn';
import {actions, actionTypes} from '../store/loginHome';
import {pollLoginStatus} from './messengerPoll';

const MESSENGER_PAGE = 'tirrel://client/web?url=';
const OWN_SCHEME = 'pordex3711://';

const record = (return_status: 'success' | 'failure') =>
  collectLoginApp({login_type: 'tirrel', return_status});

export async function getLoginToken(
  nextUrl: string,
  givenUp: AbortSignal,
): Promise<{url: string; token: string}> {
  const body = new FormData();
  body.append('nextUrl', nextUrl);
  body.append('schema', OWN_SCHEME);
  const {code, data} = await beginSession(SSO_GET_TOKEN_PATH, {body}, givenUp);
  const first = code === 0 && data?.[0];
  if (!first) throw {error_msg: '获取token失败'};
  return first;
}

/** Makes the link that opens the messenger. The service's own one lacks a slash in the address, which is restored. */
export function buildTirrelLink(url: string): string {
  const address = url.replace(MESSENGER_PAGE, '').replace(/https:\/(?=sso)/, 'https://');
  return `tirrel://client/web?internal=true&url=${encodeURIComponent(address)}`;
}

async function openMessenger(link: string) {
  try {
    await Linking.openURL(link);
    Toast.info('正在打开 tirrel...');
  } catch {
    Toast.info('请下载Tirrel后使用');
  }
}

/** Reports the failure of the last step, and ends the whole sign-in. */
function failSignOn(reason: string): never {
  record('failure');
  throw {error_msg: reason};
}

async function finishSignOn(loginPath: string, isOvertaken: () => boolean) {
  const answer = await takeLastStep(() => nativeFetch(SSO_HOST + loginPath)).catch(error => {
    errorReport(error, {position: 'LoginHome_Sagas_handleRedirectVerify'});
    return failSignOn('登录出错，建议尝试其他方式登录');
  });
  if (isOvertaken()) return;
  const token = textOf(answer.data);
  if (answer.code !== 0 || !token) return failSignOn(describeAnswer(answer));
  Toast.success('Tirrel 一键登录成功');
  record('success');
  await CookieManager.clearAll();
  await appLogin(token);
  // Brings the app to the front, because the messenger is there.
  if (Platform.OS === 'android') await Linking.openURL(OWN_SCHEME).catch(() => {});
}

export default sagaMirror({
  *[actionTypes.tirrelLogin]() {
    let stop = () => {};
    let isOvertaken = beginWayIn();
    const attempt = new AbortController();
    const loading = Toast.loading({duration: 0});
    try {
      yield* call(ssoLogout);
      const loginPath = textOf(yield* call(fetchCaller.get<unknown>, KQ_GET_LOGIN_URI_PATH));
      const {url, token} = yield* call(getLoginToken, loginPath, attempt.signal);
      const link = buildTirrelLink(url);
      yield* put(actions.updateTirrelUri(decodeURIComponent(link)));
      yield* call(openMessenger, link);
      const poll = pollLoginStatus(token);
      stop = poll.stop;
      const isConfirmed = yield* call(() => poll.confirmed);
      yield* put(actions.updateTirrelUri(''));
      if (!isConfirmed) return;
      // The user has just confirmed, so this sign-in is newer than any that he has begun since the press.
      isOvertaken = beginWayIn();
      yield* call(finishSignOn, loginPath, isOvertaken);
    } catch (error) {
      if (isOvertaken()) return;
      errorReport(error, {position: 'LoginHome_Sagas_tirrel'});
      record('failure');
      Toast.error(yield* call(getSSOError, error));
    } finally {
      Toast.remove(loading);
      attempt.abort();
      stop();
    }
  },
});
