import {settings} from '@library/common/config';
import {isMakerUrl} from '@library/common/security/makerUrl';
import {userInstance} from '@library/common/session';
import {isRecord} from '@library/core/isRecord';
import {scrambled} from '@library/shared/web';
import type {CommonWebViewParams} from './params';

type Entries = Readonly<Record<string, unknown>>;

/** From a link it comes as a text. */
export const recordOf = (value: unknown): Entries => (isRecord(value) && !Array.isArray(value) ? value : {});

type Rule = {matches: (url: string) => boolean; entries: (url: string) => Entries};

const rules: readonly Rule[] = [
  {
    matches: url => url.startsWith(settings.brandPages),
    entries: url => (url.includes('zornToken') ? {} : {zornToken: scrambled()}),
  },
];

/** What some of the maker's pages always need in their address. */
export const getSpecialUrlQuery = (url: string): Entries =>
  Object.assign({}, ...rules.filter(({matches}) => matches(url)).map(({entries}) => entries(url)));

/** The page's address with all that it is to be told. The session goes to the maker's own pages only. */
export function addressOf({url, urlSuffixParams, urlWithTokenSuffix}: CommonWebViewParams): string {
  const isMakers = isMakerUrl(url);
  const entries = {
    ...(isMakers && getSpecialUrlQuery(url)),
    ...recordOf(urlSuffixParams),
    ...(isMakers && urlWithTokenSuffix && {zorn_token: userInstance.getToken()}),
  };
  // As they are: the pages read them so.
  const text = Object.entries(entries)
    .map(([key, value]) => `&${key}=${String(value)}`)
    .join('');
  if (!text) return url;
  return url.includes('?') ? url + text : `${url}?${text.slice(1)}`;
}
