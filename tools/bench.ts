import {gzipSync} from 'node:zlib';
import react from '@vitejs/plugin-react';
import {type Browser, chromium, type Page} from 'playwright-core';
import {build} from 'vite';
import {browserOptions} from '../e2e/browser';
import {samples} from '../e2e/samples/list';
import {serve, type Served} from '../sandbox/serve';
import {define} from '../vite.config';
import {measureBridge} from './bench/bridge';
import {measureCases} from './bench/measureCases';
import {measureHome} from './bench/measureHome';
import {medians} from './bench/median';
import {buildLists, measureLists} from './bench/measureLists';
import {measureMerchants} from './bench/measureMerchants';
import {measureNetwork} from './bench/measureNetwork';
import {measureReports} from './bench/measureReports';
import {shown, signIn, WATCH} from './bench/signedIn';
import {buildAll} from './build';
import {buildMicroApps} from './release/build';

const RUNS = 7;

const buildBareRuntime = () =>
  build({
    configFile: false,
    root: 'tools/bench',
    define,
    logLevel: 'warn',
    plugins: [react()],
    build: {outDir: '../../dist/bench/bare', emptyOutDir: true, target: 'es2022'},
  });

/** The figures that the app is compared by with the bare runtime. */
type Figures = {
  'script, kB gzip': number;
  'first screen, ms': number;
  'tap to first page of an app, ms': number;
};

type Subject = {
  served: Served;
  firstText: string;
  /** Opens the page with the button. Its time isn't measured. */
  prepare?: (page: Page) => Promise<void>;
  button: string;
  nextText: string;
};

async function measure(
  browser: Browser,
  {served, firstText, prepare, button, nextText}: Subject,
): Promise<Figures> {
  const context = await browser.newContext({
    viewport: {width: 390, height: 844},
    hasTouch: true,
    isMobile: true,
  });
  const page = await context.newPage();
  await page.addInitScript(WATCH);
  // A script that is fetched ahead and imported later is counted once.
  const scripts = new Set<string>();
  page.on('response', response => response.url().endsWith('.js') && scripts.add(response.url()));
  await page.goto(served.url, {waitUntil: 'commit'});
  const firstScreen = await shown(page, firstText);
  await page.waitForLoadState('networkidle');
  const texts = await Promise.all([...scripts].map(async url => (await fetch(url)).text()));
  const sizes = texts.map(text => gzipSync(text).length / 1000);

  await prepare?.(page);
  const next = shown(page, nextText);
  await page.getByText(button, {exact: true}).click();
  const tap = await next;
  await context.close();
  return {
    'script, kB gzip': sizes.reduce((sum, size) => sum + size),
    'first screen, ms': firstScreen,
    'tap to first page of an app, ms': tap,
  };
}

/** Compares the app's speed with that of the bare runtime, in one run on one machine. No test depends on it. */
export default async function bench() {
  await buildAll('dist/bench');
  await Promise.all([buildMicroApps(samples), buildBareRuntime(), buildLists()]);
  const bundles = {builtin: ['dist/samples/builtin'], hot: []};
  const app = await serve({port: 0, app: 'dist/bench/host', bundles});
  const bare = await serve({port: 0, app: 'dist/bench/bare', bundles});
  const browser = await chromium.launch(browserOptions());
  // Makes the new phone a trusted one: the question about it would cover the first page.
  await fetch(`${app.url}/sandbox/home/trust`, {method: 'POST'});

  const figures = {
    app: await medians(RUNS, () =>
      measure(browser, {
        served: app,
        firstText: '个人信息保护指引',
        prepare: page => signIn(page, app.sandbox.openSession(1000001)),
        button: '分析',
        nextText: '日常分析',
      }),
    ),
    bare: await medians(RUNS, () =>
      measure(browser, {
        served: bare,
        firstText: '第一页',
        button: '打开',
        nextText: '第二页',
      }),
    ),
  };
  const names = Object.keys(figures.app) as (keyof Figures)[];
  console.table(
    Object.fromEntries(
      names.map(name => [
        name,
        {Pellumo: Math.round(figures.app[name]), 'bare runtime': Math.round(figures.bare[name])},
      ]),
    ),
  );
  console.log('The pages of somebody who is signed in:');
  const home = await medians(3, async () => ({
    ...(await measureHome(browser)),
    ...(await measureCases(browser)),
    ...(await measureMerchants(browser)),
    ...(await measureReports(browser)),
  }));
  console.table(Object.fromEntries(Object.entries(home).map(([name, value]) => [name, Math.round(value)])));
  console.log('What users wait for on a slow network, until the content is there:');
  console.table(await measureNetwork(browser));
  const page = await browser.newPage();
  await page.goto(app.url);
  await signIn(page, app.sandbox.openSession(1000001));
  const {call} = await medians(3, async () => ({call: await measureBridge(page, app.pagesUrl)}));
  console.log(`A web page's call to the app: ${call.toFixed(1)} ms`);
  const lists = await serve({port: 0, app: 'dist/bench/lists', bundles});
  console.log(
    "Scrolling 10,000 rows, 200 visits and 1,000 records of 20 figures, in the runtime's own list and in the kit's:",
  );
  console.table(await measureLists(browser, lists.url));
  await browser.close();
  app.close();
  bare.close();
  lists.close();
}
