import {localPagesWithSession} from '@library/common/config';
import {isRecord} from '@library/core/isRecord';

export const localServicesPage = (path: string) => localPagesWithSession.localServicesPages + path;

export const isWebPage = (url: string) => URL.canParse(url) && /^https?:$/.test(new URL(url).protocol);

const isFilled = ([, value]: [string, unknown]) => value !== undefined && value !== null && value !== '';

/** The address of a page. Its query isn't escaped, because the pages don't decode it. */
export function pageAddress(base: string, data: unknown): string {
  const entries = Object.entries(isRecord(data) ? data : {}).filter(isFilled);
  const query = entries.map(([name, value]) => `${name}=${String(value)}`).join('&');
  return `${base}/${query && `?${query}`}`;
}
