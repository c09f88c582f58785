import {readFileSync} from 'node:fs';
import type {
  Browser,
  BrowserContext,
  BrowserContextOptions,
  ConnectOverCDPTransport,
  Page,
} from 'playwright-core';
import {webkit} from 'playwright-core';
import {cameraFile} from '../camera';
import {becomeIPhone, type PhoneState} from './becomeIPhone';
import {type Driver, giveHands} from './hands';
import {keepToasts} from './keepToasts';
import {startMiniBrowser} from './miniBrowser';
import {becomeOld, NEWER_FEATURES} from './oldIPhone';

/** Plays the oldest iPhone that the app serves in place of a new one. */
const isOld = !!process.env['OLD_IPHONE'];

const versions = isOld ? ['17_4', '17.4'] : ['18_7', '26.2'];
const IPHONE = `Mozilla/5.0 (iPhone; CPU iPhone OS ${versions[0]} like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/${versions[1]} Mobile/15E148 Safari/604.1`;

type Inner = {
  _options: BrowserContextOptions;
  _attachTab(id: string, line: ConnectOverCDPTransport): Promise<void>;
  delegate: Driver;
  frameManager: {requestStarted(request: unknown, route?: Route): void};
};
type Route = {
  _requestId: string;
  _session: {sendMayFail(name: string, order: object): Promise<unknown>};
  continue(changes: object): Promise<unknown>;
};

/** Tells what Playwright can't hear of phones. */
const tell = (page: Page, name: string, event: object) =>
  (page as unknown as {emit(name: string, event: object): void}).emit(name, event);

/** The part of Playwright behind an object that tests hold. */
const inner = (outer: object) =>
  (outer as {_connection: {toImpl(one: object): Inner}})._connection.toImpl(outer);

/**
 * Playwright lets requests go on with changes, even if there are none. This browser would crash if the page gave up one of
 * them at that moment.
 */
function leaveUnchanged(requests: Inner['frameManager']) {
  const start = requests.requestStarted.bind(requests);
  requests.requestStarted = (request, route) => {
    if (route) {
      const order = {requestId: route._requestId, stage: 'request'};
      route.continue = () => route._session.sendMayFail('Network.interceptContinue', order);
    }
    start(request, route);
  };
}

type Press = (this: object, ...given: unknown[]) => Promise<unknown>;
let press: Press | undefined;

/**
 * Playwright waits for the element that it has found first, even if a closing sheet has taken that along and another one has
 * its text.
 */
function findAnew(elements: {_performPointerAction: Press}) {
  const original = (press ??= elements._performPointerAction);
  elements._performPointerAction = async function (...given) {
    const result = await original.apply(this, given);
    const isHidden = (result as {missingState?: string}).missingState === 'visible';
    return isHidden ? 'error:notconnected' : result;
  };
}

/** An iPhone of its own for each context: what Playwright can't do with phones is done here. */
async function newContext(options: BrowserContextOptions = {}): Promise<BrowserContext> {
  const {viewport, timezoneId, isMobile} = options;
  const lines: ConnectOverCDPTransport[] = [];
  let meetPage = (line: ConnectOverCDPTransport) => void lines.push(line);
  const browser = await startMiniBrowser(
    [
      ...(isMobile ? [`--user-agent=${IPHONE}`] : []),
      `--features=${isOld ? NEWER_FEATURES.map(name => `-${name}`).join() : '+NavigationAPI'}`,
      '--default-charset=utf-8',
      '--ignore-tls-errors',
      // To this browser all hosts below "localhost" are strangers to each other.
      '--cookies-policy=always',
      '--javascript-can-access-clipboard=true',
      '--enable-media-stream=true',
      // Playwright hears nothing of a page that comes back as it was left.
      '--enable-page-cache=false',
      '--sans-serif-font-family=Liberation Sans',
    ],
    {...(timezoneId && {TZ: timezoneId})},
    line => meetPage(line),
  );
  // Only now the browser opens its first page.
  await browser.order('createBrowsingContext');
  // Its user takes half a second from one action to the next.
  const playwright = await webkit.connectOverCDP(lines[0] as ConnectOverCDPTransport, {slowMo: 500});
  meetPage = line => void inner(playwright)._attachTab(String(Math.random()), line);
  const [context] = playwright.contexts() as [BrowserContext];
  Object.assign(inner(context)._options, options);

  const windows = new Set<string>();
  async function findWindow() {
    for (;;) {
      const {contexts} = await browser.order<{contexts: {handle: string}[]}>('getBrowsingContexts');
      const found = contexts.find(({handle}) => !windows.has(handle));
      if (!found) continue;
      windows.add(found.handle);
      return found.handle;
    }
  }
  async function equip(page: Page) {
    const window = findWindow();
    giveHands(inner(page).delegate, browser, window);
    leaveUnchanged(inner(page).frameManager);
    const resize = async ({width, height}: {width: number; height: number}) => {
      const order = async (more = 0) =>
        browser.order('setWindowFrameOfBrowsingContext', {
          handle: await window,
          origin: {x: 0, y: 0},
          size: {width, height: height + more},
        });
      // The browser's bar takes a part of the window.
      for (let bar = 0, seen = 0; seen !== height; bar += height - seen) {
        await order(bar);
        seen = await page.evaluate(
          () => new Promise<number>(end => requestAnimationFrame(() => end(innerHeight))),
        );
      }
    };
    page.setViewportSize = resize;
    if (viewport) await resize(viewport);
  }

  const state: PhoneState = {allowed: []};
  await context.exposeBinding('askPhone', () => state);
  await context.exposeBinding(
    'film',
    () => state.allowed.includes('camera') && readFileSync(cameraFile, 'base64'),
  );
  await context.exposeBinding('chooseFiles', async ({page, frame}) => {
    const field = (
      await frame.evaluateHandle(() => (window as unknown as {fileField: Element}).fileField)
    ).asElement();
    const chooser = {setFiles: (files: never) => field?.setInputFiles(files)};
    tell(page, 'filechooser', chooser);
  });
  await context.addInitScript(becomeIPhone);
  await context.addInitScript(keepToasts);
  if (isOld) await context.addInitScript(becomeOld);

  const [first] = context.pages() as [Page];
  findAnew(Object.getPrototypeOf(inner(await first.evaluateHandle(() => document.documentElement))));
  await equip(first);
  let isEquipped: Promise<void>;
  context.on('page', page => {
    // It may be closed before that.
    isEquipped = equip(page).catch(() => {});
    tell(first, 'popup', page);
  });
  let isUsed = false;
  return Object.assign(context, {
    async newPage() {
      if (isUsed) {
        const [page] = await Promise.all([
          context.waitForEvent('page'),
          browser.order('createBrowsingContext'),
        ]);
        await isEquipped;
        return page;
      }
      isUsed = true;
      return first;
    },
    async grantPermissions(names: readonly string[]) {
      state.allowed.push(...names);
    },
    async clearPermissions() {
      state.allowed.length = 0;
    },
    async setGeolocation(place: PhoneState['place']) {
      state.place = place;
    },
    async setOffline(isOffline: boolean) {
      if (isOffline) await context.route('**', route => route.abort('internetdisconnected'));
      else await context.unroute('**');
      const change = (isOn: boolean) => {
        Object.defineProperty(navigator, 'onLine', {value: isOn, configurable: true});
        dispatchEvent(new Event(isOn ? 'online' : 'offline'));
      };
      for (const page of context.pages()) await page.evaluate(change, !isOffline);
    },
    async close() {
      await browser.close();
      await playwright.close().catch(() => {});
    },
  }) as BrowserContext;
}

/** Stands in for Playwright's browser. */
export const safari: Browser = {
  newContext,
  newPage: async (options?: BrowserContextOptions) => (await newContext(options)).newPage(),
  close: async () => {},
} as Partial<Browser> as Browser;
