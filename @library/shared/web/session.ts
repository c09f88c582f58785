import {settings} from '@library/common/config';
import {queryString} from '@library/common/http/query';
import {isMakerUrl, withoutSession} from '@library/common/security/makerUrl';
import {RequestUtils, userInstance} from '@library/common/session';
import {caesarEnCode} from './scramble';

/** The session as the maker's web pages take it from their address, under "zornToken". */
export const scrambled = (): string =>
  caesarEnCode(
    JSON.stringify({key: RequestUtils.getAuthSessionKey(), value: userInstance.getToken()}),
    settings.webSessionShift,
  );

type WebPage = {host: string; path: string; query?: object; sortKeys?: boolean};

const isFilled = ([, value]: [string, unknown]) => value !== '';

/** A web page's address. Empty entries are left out, and on a stranger's host those with the session. */
export function pageUrl({host, path, query = {}, sortKeys = false}: WebPage): string {
  const filled = Object.fromEntries(Object.entries(query).filter(isFilled));
  const text = queryString(filled, {nulls: 'skip', sortKeys});
  const url = host + path + (text && `?${text}`);
  return isMakerUrl(url) ? url : withoutSession(url);
}
