import type {Browser} from 'playwright-core';
import {openSignedIn, shown} from './signedIn';

/** The times from a tap to the first ad case of the library, and from another tap to the poster of that case. */
export async function measureCases(browser: Browser): Promise<Record<string, number>> {
  const {page, close} = await openSignedIn(browser, 1000011);
  const press = (label: string) =>
    page.getByRole('button', {name: label, exact: true}).filter({visible: true}).last().click();

  await page.getByRole('tab', {name: '我的'}).click();
  const first = shown(page, '晨光美妆人群策略');
  await page.getByText('案例大全', {exact: true}).last().click();
  const list = await first;
  await press('我知道了');
  // While the dialog is closing, a press would scroll the list behind it to the other tab.
  await page.getByText('安全提醒').waitFor({state: 'hidden'});
  // The button must have "分享 3" on this tab: the cases of the next tab are shared as often.
  await page.getByRole('button', {name: '分享 3', exact: true}).first().click();
  await press('朕明白了');
  const preview = shown(page, '发微信');
  await press('生成海报');
  const poster = await preview;
  await close();
  return {'tap to first ad case, ms': list, 'its poster, ms': poster};
}
