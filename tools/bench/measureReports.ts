import type {Browser, Page} from 'playwright-core';
import {TEST_START} from '../../e2e/testStart';
import {startClock} from '../../sandbox/clock';
import {serve} from '../../sandbox/serve';

/** From the tap on "+" until a daily report can be written, with its figures. */
export async function measureReports(
  browser: Browser,
  signIn: (page: Page, session: string) => Promise<void>,
): Promise<Record<string, number>> {
  const app = await serve({
    port: 0,
    app: 'dist/bench/host',
    bundles: {builtin: ['dist/bench/bundles/builtin'], hot: []},
    clock: startClock(TEST_START),
  });
  await fetch(`${app.url}/sandbox/home/trust`, {method: 'POST'});
  const page = await browser.newPage({viewport: {width: 390, height: 844}});
  await page.goto(app.url);
  await signIn(page, app.sandbox.openSession(1000011));
  // As text: what runs this tool would rewrite the import.
  await page.evaluate(`import('@library/core/eventBus').then(({default: appEventBus}) =>
    appEventBus.appNavigate({appKey: 'ka', routeName: 'DailyReportList'}))`);

  const add = page.getByRole('button', {name: '新建日报'});
  await add.waitFor();
  const start = performance.now();
  await add.click();
  const editor = (at: number) => page.frameLocator('iframe >> visible=true').nth(at);
  await editor(0).getByText('消耗统计').waitFor();
  await editor(1).locator('.section').waitFor();
  const ready = performance.now() - start;

  await page.close();
  app.close();
  return {'tap to a daily report to write, ms': ready};
}
