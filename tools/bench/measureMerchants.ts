import type {Browser} from 'playwright-core';
import {gzipSync} from 'node:zlib';
import {openSignedIn, shown} from './signedIn';

/**
 * The times for a salesperson of the local services: from the start to the warnings on the home page, with the size of
 * the code for them; from the tap on a tool to the first customer; from a scanned code to the form that it opens.
 */
export async function measureMerchants(browser: Browser): Promise<Record<string, number>> {
  const {page, close} = await openSignedIn(browser, 1000033, {
    permissions: ['geolocation'],
    geolocation: {latitude: 39.916527, longitude: 116.397128},
  });

  const scripts = new Set<string>();
  page.on('response', response => {
    if (/local_life_innovation\/.*\.js$/.test(response.url())) scripts.add(response.url());
  });
  await page.reload({waitUntil: 'commit'});
  const card = await shown(page, '新增3条入驻预警，共12条');
  const code = await Promise.all([...scripts].map(async url => (await fetch(url)).text()));

  const first = shown(page, '晨光米线');
  await page.getByText('商家管理', {exact: true}).click();
  const customers = await first;

  const form = shown(page, '扫码继续添加物料');
  await page.evaluate(async () => {
    const {default: appEventBus} = await (globalThis as any).hostModule('@library/core/eventBus');
    // The time counts from the latest click.
    document.body.click();
    appEventBus.appNavigate({
      appKey: 'local_life_innovation',
      routeName: 'ScanPage',
      params: {scanResult: 'ML-80001'},
    });
  });
  const scanned = await form;
  await close();
  return {
    "customers' warnings, ms": card,
    'their card, kB gzip': code.reduce((sum, text) => sum + gzipSync(text).length / 1000, 0),
    'tap to first customer, ms': customers,
    'scanned material to its form, ms': scanned,
  };
}
