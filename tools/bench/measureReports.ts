import type {Browser} from 'playwright-core';
import {openSignedIn} from './signedIn';

/** The time from the tap on "+" until a daily report with its figures can be written. */
export async function measureReports(browser: Browser): Promise<Record<string, number>> {
  const {page, close} = await openSignedIn(browser, 1000011);
  // The script is a text because Vite, which runs this tool, would rewrite an import in a function.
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

  await close();
  return {'tap to a daily report to write, ms': ready};
}
