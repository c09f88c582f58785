import {copyText} from '@library/common/nativeServices';

/**
 * Copies a link that is still being made, and tells whether that has worked; it hasn't if there is none. Fails with the
 * link. Has to be called during a tap, as browsers keep the clipboard closed later.
 */
export async function copyLink(link: Promise<string | undefined>, done: string, failed?: string) {
  const text = link.then(made => made ?? Promise.reject(new Error('There is no link')));
  const copying = copyText(text, done, failed).catch(() => false);
  await link;
  return copying;
}
