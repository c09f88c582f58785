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

/** Whether somebody answers there. */
export const isReachable = (url: string) =>
  plainFetch(url, {method: 'HEAD', mode: 'no-cors'}).then(
    () => true,
    () => false,
  );
