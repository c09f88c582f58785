import {settings} from '../config/settings';

const originOf = (url: unknown): string | undefined => {
  if (typeof url !== 'string' || !URL.canParse(url)) return undefined;
  const {protocol, origin} = new URL(url);
  return protocol === 'https:' || protocol === 'http:' ? origin : undefined;
};

/** Where the maker's own pages stand. */
export const makerOrigins = settings.makerWebHosts.flatMap(host => originOf(host) ?? []);
const origins = new Set(makerOrigins);

/** Whether a page is the maker's own. Nobody else's is handed the session, in whatever form. */
export function isMakerUrl(url: unknown): boolean {
  const origin = originOf(url);
  return origin !== undefined && origins.has(origin);
}

const SESSION_ENTRIES = ['zorn_token', 'zornToken', 'login_token', 'prmAppToken'];

/** The address as it may be copied, logged or shown. All else in it stays letter by letter. */
export const withoutSession = (url: string): string =>
  url
    .replace(new RegExp(`([?&])(?:${SESSION_ENTRIES.join('|')})=[^&#]*(&?)`, 'g'), (_, before, after) =>
      after ? before : '',
    )
    .replace(/[?&](?=#|$)/, '');
