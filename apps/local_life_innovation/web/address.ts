import {appSettings} from '@library/common/config';
import {isRecord} from '@library/core/isRecord';
import {addMakerHosts} from '@library/shared/web';

const own = appSettings({
  /** The address of the local services' web pages. */
  localServicesPages: ['https://life.pellumo.example', 'https://life-quenby.pellumo.example'],
  /**
   * The hosts that may get the session as a cookie, separated by commas. If it is empty, only the host of these pages
   * may.
   */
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

/** The address of a page. Its query isn't escaped, because the pages don't decode it. */
export function pageAddress(base: string, data: unknown): string {
  const entries = Object.entries(isRecord(data) ? data : {}).filter(isFilled);
  const query = entries.map(([name, value]) => `${name}=${String(value)}`).join('&');
  return `${base}/${query && `?${query}`}`;
}
