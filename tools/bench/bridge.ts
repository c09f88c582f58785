import type {Page} from 'playwright-core';

const CALLS = 50;

/** The milliseconds in which the app answers a call of a web page, the average of many calls, one after the other. */
export async function measureBridge(page: Page, pagesUrl: string): Promise<number> {
  await page.evaluate('globalThis.hostModule = name => import(name)');
  await page.evaluate(async url => {
    const {default: appEventBus} = await (globalThis as any).hostModule('@library/core/eventBus');
    appEventBus.appNavigate({appKey: 'ostrel_app', routeName: 'OstrelCommonWebViewPage', params: {url}});
  }, `${pagesUrl}/bridge`);
  const web = page.frameLocator('iframe').last();
  await web.getByRole('button', {name: 'canUse'}).waitFor();
  return web.locator('body').evaluate(async (_, calls) => {
    const {OstappJSBridge: bridge} = window as any;
    const start = performance.now();
    for (let call = 0; call < calls; call += 1) await bridge.call('canUse', 'getUserInfo');
    return (performance.now() - start) / calls;
  }, CALLS);
}
