import {plainFetch} from '../plainFetch';

const webAddress = /^https?:\/\//i;
export const isWebAddress = (url: string) => webAddress.test(url);

type Preparation = {id: string; url: string; headers?: object; script?: string};

/**
 * A frame can send no headers and run nothing before its page. The page's own host does both for the app: it gets
 * them ahead of the page. Whoever else the page leads to doesn't.
 */
export async function prepare({url, ...more}: Preparation) {
  const body = JSON.stringify({...more, url});
  await plainFetch(new URL('/web-view/prepare', url).href, {
    method: 'POST',
    mode: 'no-cors',
    credentials: 'omit',
    body,
  }).catch(() => {}); // The page itself will show that its host can't be reached.
}

/**
 * What became of a page that tells nothing of itself: the status with which its address answers, or nothing when it
 * didn't come. Others' hosts keep their status to themselves, as 0.
 */
export async function statusAt(url: string, isMakers: boolean): Promise<number | undefined> {
  const ask = (mode: RequestMode) => plainFetch(url, {method: 'HEAD', mode}).catch(() => undefined);
  const told = isMakers ? await ask('cors') : undefined;
  // The maker's own pages do tell: an error has come in place of this one.
  if (told?.ok && told.headers.get('Content-Type')?.startsWith('text/html')) return undefined;
  return (told ?? (await ask('no-cors')))?.status;
}
