import {appSettings} from '@library/common/config';
import {isRecord} from '@library/core/isRecord';
import {addMakerHosts} from '@library/shared/web';

const own = appSettings({
  /** Where the web pages of the local services stand. */
  localServicesPages: ['https://life.pellumo.example', 'https://life-quenby.pellumo.example'],
  /** The web hosts that may have the session as a cookie, parted by commas; empty: only that of those pages. */
  trustedWebHosts: '',
});

const originOf = (url: string): string | undefined => {
  if (!URL.canParse(url)) return undefined;
  const {protocol, origin} = new URL(url);
  return protocol === 'https:' || protocol === 'http:' ? origin : undefined;
};

addMakerHosts(...(own.trustedWebHosts || own.localServicesPages).split(',').map(host => host.trim()));

export const localServicesPage = (path: string) => own.localServicesPages + path;

export const isWebPage = (url: string) => originOf(url) !== undefined;

const isFilled = ([, value]: [string, unknown]) => value !== undefined && value !== null && value !== '';

/** The pages read their query letter by letter: nothing in it is escaped. */
export function pageAddress(base: string, data: unknown): string {
  const entries = Object.entries(isRecord(data) ? data : {}).filter(isFilled);
  const query = entries.map(([name, value]) => `${name}=${String(value)}`).join('&');
  return `${base}/${query && `?${query}`}`;
}
