import type {Browser, Page} from 'playwright-core';
import {TEST_START} from '../../e2e/testStart';
import {startClock} from '../../sandbox/clock';
import {serve} from '../../sandbox/serve';

/** From a tap to the first ad case of the library, and from another one to the poster of that case. */
export async function measureCases(
  browser: Browser,
  signIn: (page: Page, session: string) => Promise<void>,
  shown: (page: Page, text: string) => Promise<number>,
  watch: string,
): Promise<Record<string, number>> {
  const app = await serve({
    port: 0,
    app: 'dist/bench/host',
    bundles: {builtin: ['dist/bench/bundles/builtin'], hot: []},
    clock: startClock(TEST_START),
  });
  await fetch(`${app.url}/sandbox/home/trust`, {method: 'POST'});
  const page = await browser.newPage({viewport: {width: 390, height: 844}});
  await page.addInitScript(watch);
  await page.goto(app.url);
  await signIn(page, app.sandbox.openSession(1000011));
  const press = (label: string) =>
    page.getByRole('button', {name: label, exact: true}).filter({visible: true}).last().click();

  await page.getByRole('tab', {name: '我的'}).click();
  const first = shown(page, '晨光美妆人群策略');
  await page.getByText('案例大全', {exact: true}).last().click();
  const list = await first;
  await press('我知道了');
  // The tab beside it has cases that were shared as often.
  await page.getByRole('button', {name: '分享 3', exact: true}).first().click();
  await press('朕明白了');
  const preview = shown(page, '发微信');
  await press('生成海报');
  const poster = await preview;
  await page.close();
  app.close();
  return {'tap to first ad case, ms': list, 'its poster, ms': poster};
}
