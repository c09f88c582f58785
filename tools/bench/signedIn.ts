import type {Browser, BrowserContextOptions, Page} from 'playwright-core';
import {serve} from '../../sandbox/serve';

// Runs in the page: `shown` returns the time from the page's start, or the latest click, to the first frame with a
// text.
export const WATCH = `
  let since = 0;
  addEventListener('click', ({timeStamp}) => (since = timeStamp), true);
  globalThis.shown = text => new Promise(resolve => {
    const look = () => {
      const found = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT, node =>
        node.data === text ? NodeFilter.FILTER_ACCEPT : NodeFilter.FILTER_SKIP).nextNode()?.parentElement;
      const box = found?.getBoundingClientRect();
      const top = box && document.elementFromPoint(box.x + box.width / 2, box.y + box.height / 2);
      if (top && (found.contains(top) || top.contains(found))) resolve(performance.now() - since);
      else requestAnimationFrame(look);
    };
    look();
  });`;

export const shown = (page: Page, text: string) => page.evaluate<number>(`shown(${JSON.stringify(text)})`);

export async function signIn(page: Page, session: string) {
  await page.evaluate(values => Object.assign(localStorage, values), {
    'pellumo.app/App-Portal-User-Session': session,
    'pellumo.app/USER_HAS_AGREE_LAWS': '1',
    'pellumo.device/android.permission.READ_PHONE_STATE': 'granted',
  });
  await page.reload();
  await page.getByRole('tab', {name: '我的'}).waitFor();
  // A fixed wait, because the stream of push messages keeps the network from ever being idle.
  await page.waitForTimeout(1500);
}

/** Starts the app on the day of the tests for a signed-in person. The page can import the host's modules. */
export async function openSignedIn(
  browser: Browser,
  employeeId: number,
  {savesData = false, ...options}: BrowserContextOptions & {savesData?: boolean} = {},
) {
  const app = await serve({
    port: 0,
    app: 'dist/bench/host',
    bundles: {builtin: ['dist/bench/bundles/builtin', 'dist/samples/builtin'], hot: []},
  });
  // Makes the new phone a trusted one: the question about it would cover the first page.
  await fetch(`${app.url}/sandbox/home/trust`, {method: 'POST'});
  const page = await browser.newPage({viewport: {width: 390, height: 844}, ...options});
  await page.addInitScript(WATCH);
  if (savesData) await page.addInitScript('navigator.connection.__proto__ = {saveData: true}');
  await page.addInitScript('globalThis.hostModule = name => import(name)');
  await page.goto(app.url);
  await signIn(page, app.sandbox.openSession(employeeId));
  const close = async () => {
    await page.close();
    app.close();
  };
  return {page, close};
}
