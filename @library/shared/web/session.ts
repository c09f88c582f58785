import {settings} from '@library/common/config';
import {queryString} from '@library/common/http/query';
import {isMakerUrl, makerOrigins, withoutSession} from '@library/common/security/makerUrl';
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

/** What a web view loads. Only the maker's own pages are asked for with the session. */
export const sessionSource = (uri: string): {uri: string; headers?: Record<string, string>} =>
  isMakerUrl(uri) ? {uri, headers: {[RequestUtils.getAuthSessionKey()]: userInstance.getToken()}} : {uri};

/**
 * Tells pages the session by two names of their window, before and after their content loads. It runs in whatever a
 * web view shows, also in a stranger's page behind a link: there it does nothing.
 */
export const sessionScript =
  (): string => `if (${JSON.stringify(makerOrigins())}.includes(window.location.origin)) {
  window.__sessionKey = ${JSON.stringify(RequestUtils.getAuthSessionKey())};
  window.__sessionValue = ${JSON.stringify(userInstance.getToken())};
}
true;`;
