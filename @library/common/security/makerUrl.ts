import {settings} from '../config/settings';
import {addressEntries} from './addressEntries';

const originOf = (url: unknown): string | undefined => {
  if (typeof url !== 'string' || !URL.canParse(url)) return undefined;
  const {protocol, origin} = new URL(url);
  return protocol === 'https:' || protocol === 'http:' ? origin : undefined;
};

const origins = new Set<string>();

/** An app whose web pages stand on hosts of their own adds these: else its pages would open signed out. */
export function addMakerHosts(...hosts: readonly string[]) {
  for (const host of hosts) {
    const origin = originOf(host);
    if (origin) origins.add(origin);
  }
}

addMakerHosts(...settings.makerWebHosts, ...settings.crmWebHosts);

/** Where the maker's own pages stand. */
export const makerOrigins = (): readonly string[] => [...origins];

/** Whether a page is the maker's own. Nobody else's is handed the session, in whatever form. */
export function isMakerUrl(url: unknown): boolean {
  const origin = originOf(url);
  return origin !== undefined && origins.has(origin);
}

const sessionEntries = addressEntries(['zorn_token', 'zornToken', 'login_token', 'prmAppToken']);

/** The address, or the text with it, as it may be copied, shared or reported. All else in it stays letter by letter. */
export const withoutSession = (text: string): string => sessionEntries.remove(text);
