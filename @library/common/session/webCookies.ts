import {CookieManager} from '@platform/storage/cookies';
import {isMakerUrl} from '../security/makerUrl';
import {RequestUtils} from './requestUtils';

const USUAL_NAMES = ['login_token', RequestUtils.getAuthSessionKey()];

/**
 * Signs one of the maker's pages in before its first request, by cookies with these names. Other pages get none. Only
 * this function writes the session into cookies.
 */
export async function writeSessionCookies(url: string, more: object = {}, names = USUAL_NAMES) {
  if (!isMakerUrl(url)) return;
  for (const name of names)
    await CookieManager.set(url, {name, value: RequestUtils.getToken(), path: '/', ...more});
}
