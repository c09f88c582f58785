import {CookieManager} from '@platform/cookies';
import {isMakerUrl} from '../security/makerUrl';
import {RequestUtils} from './requestUtils';

const USUAL_NAMES = ['login_token', RequestUtils.getAuthSessionKey()];

/**
 * Signs the maker's page in before its first request: a cookie by each name, with further fields for them. Strangers get
 * none. This is the one way by which the session gets into cookies.
 */
export async function writeSessionCookies(url: string, more: object = {}, names = USUAL_NAMES) {
  if (!isMakerUrl(url)) return;
  for (const name of names)
    await CookieManager.set(url, {name, value: RequestUtils.getToken(), path: '/', ...more});
}
