import type {Page} from 'playwright-core';

const agents = {
  Android: 'Mozilla/5.0 (Linux; Android 10; K) AppleWebKit/537.36 Chrome/126.0.0.0 Mobile Safari/537.36',
  iPhone:
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 Version/17.5 Mobile/15E148',
};

export type Shared =
  | 'refused'
  | (Pick<ShareData, 'title' | 'text' | 'url'> & {files?: {name: string; type: string}[]});

/** Runs in each page. */
function becomePhone(userAgent?: string) {
  if (userAgent) Object.defineProperty(navigator, 'userAgent', {value: userAgent, configurable: true});
  const isIPhone = navigator.userAgent.includes('iPhone');
  if (userAgent && isIPhone) Object.defineProperty(navigator, 'standalone', {value: true});
  const {tellShared} = globalThis as unknown as {tellShared: (shared: Shared) => Promise<void>};
  const canShare = ({title, text, url, files}: ShareData) =>
    !!(title || text || url || files?.length) && (!url || /^https?:/.test(url));
  async function share({files, ...words}: ShareData) {
    if (!navigator.userActivation.isActive) {
      await tellShared('refused');
      throw new DOMException('No tap', 'NotAllowedError');
    }
    await tellShared({...words, ...(files && {files: files.map(({name, type}) => ({name, type}))})});
    // iPhones may never tell that a picture was saved.
    if (files && isIPhone) await new Promise(() => {});
  }
  Object.assign(navigator, {canShare, share});
}

const sheets = new WeakMap<Page, Shared[]>();

/** Gives a page the share sheet of phones, and tells what it gets. */
export async function haveShareSheet(page: Page, userAgent?: string): Promise<Shared[]> {
  const shared = sheets.get(page) ?? [];
  if (!sheets.has(page))
    await page.exposeFunction('tellShared', (content: Shared) => void shared.push(content));
  sheets.set(page, shared);
  await page.addInitScript(becomePhone, userAgent);
  return shared;
}

/**
 * Makes the page's browser that of a phone, an iPhone's with the app on its home screen, and gives what the share sheet
 * gets. Has to be called before the app is opened.
 */
export const playPhone = (page: Page, kind: keyof typeof agents) => haveShareSheet(page, agents[kind]);
