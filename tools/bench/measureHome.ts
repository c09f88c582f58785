import {readdirSync, readFileSync} from 'node:fs';
import {gzipSync} from 'node:zlib';
import type {Browser, Page} from 'playwright-core';
import {openSignedIn, shown} from './signedIn';

const bundles = 'dist/bench/bundles/builtin';

const sizeOf = (bundle: string) =>
  readdirSync(`${bundles}/${bundle}`, {recursive: true, encoding: 'utf8'})
    .filter(file => file.endsWith('.js'))
    .reduce((sum, file) => sum + gzipSync(readFileSync(`${bundles}/${bundle}/${file}`)).length / 1000, 0);

/** The times for opening a page above one other page, and above 49. */
async function measureStack(page: Page): Promise<readonly number[]> {
  return page.evaluate(async () => {
    const {default: appEventBus} = await (globalThis as any).hostModule('@library/core/eventBus');
    const frame = () => new Promise(requestAnimationFrame);
    const times: number[] = [];
    for (let at = 0; at < 50; at += 1) {
      const start = performance.now();
      appEventBus.appNavigate({appKey: 'ostrel_app', routeName: 'AllToolsPage', key: `page ${at}`});
      await frame();
      await frame();
      times.push(performance.now() - start);
      // Two openings shortly after each other count as a double tap and open one page.
      await new Promise(resolve => setTimeout(resolve, 600));
    }
    return [times[1] ?? 0, times[49] ?? 0];
  });
}

/**
 * The times from the start of a signed-in app to its home page, the first card and the figures; and from the choice of
 * another department to its figures.
 */
export async function measureHome(browser: Browser): Promise<Record<string, number>> {
  const {page, close} = await openSignedIn(browser, 1000001);

  await page.reload({waitUntil: 'commit'});
  const [home, card, figures] = await Promise.all(
    ['全部功能', '实时消耗', '212.35'].map(text => shown(page, text)),
  );
  await page.getByRole('button', {name: '部门选择'}).click();
  for (const name of ['行业一部', '美妆组']) await page.getByText(name, {exact: true}).last().click();
  const other = shown(page, '152.35');
  await page.getByText('确定').click();
  const department = await other;
  const [first, fiftieth] = await measureStack(page);
  await close();
  return {
    'home page, ms': home ?? 0,
    'first card, ms': card ?? 0,
    'its figures, ms': figures ?? 0,
    'figures of another department, ms': department,
    'a page above one other, ms': first ?? 0,
    'a page above fifty, ms': fiftieth ?? 0,
    'business app, kB gzip': sizeOf('ostrel_biz_app'),
  };
}
