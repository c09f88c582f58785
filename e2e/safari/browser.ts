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
import {type MiniBrowser, startMiniBrowser} from './miniBrowser';
import {becomeOld, NEWER_FEATURES} from './oldIPhone';

/** Plays the oldest iPhone that the app serves in place of a new one. */
const isOld = !!process.env['OLD_IPHONE'];

const versions = isOld ? ['17_4', '17.4'] : ['18_7', '26.2'];
const IPHONE = `Mozilla/5.0 (iPhone; CPU iPhone OS ${versions[0]} like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/${versions[1]} Mobile/15E148 Safari/604.1`;

type Progress = unknown;
type Modifiers = unknown;

type Spot = {x: number; y: number};
type Quad = Spot[];
type InnerFrame = {
  parentFrame(): InnerFrame | null;
  mainContext(): Promise<{evaluate(work: (value: string) => unknown, value: string): Promise<void>}>;
};
type Handle = {
  _frame: InnerFrame;
  evaluateInUtility<Answer>(work: (given: [unknown, Element]) => Answer, value: object): Promise<Answer>;
  dispose(): void;
};

/** What Playwright asks its driver to do. For phones it has one that can't press, type or turn the phone. */
type Driver = {
  getContentQuads(element: Handle): Promise<Quad[] | null>;
  getFrameElement(frame: InnerFrame): Promise<Handle>;
  deepestFocusedFrame(progress: Progress): Promise<InnerFrame>;
  updateFileChooserInterception(): Promise<void>;
  updateEmulatedViewportSize(): Promise<void>;
  rawTouchscreen: {tap(progress: Progress, x: number, y: number): Promise<void>};
  rawMouse: {
    move(progress: Progress, x: number, y: number): Promise<void>;
    down(progress: Progress, x: number, y: number): Promise<void>;
    up(progress: Progress, x: number, y: number): Promise<void>;
    wheel(
      progress: Progress,
      x: number,
      y: number,
      buttons: unknown,
      modifiers: Modifiers,
      right: number,
      down: number,
    ): Promise<void>;
  };
  rawKeyboard: {
    keydown(progress: Progress, modifiers: Modifiers, name: string, key: {key: string}): Promise<void>;
    keyup(progress: Progress, modifiers: Modifiers, name: string, key: {key: string}): Promise<void>;
    sendText(progress: Progress, text: string): Promise<void>;
  };
};
type Inner = {
  _options: BrowserContextOptions;
  _attachTab(id: string, line: ConnectOverCDPTransport): Promise<void>;
  delegate: Driver;
};

/** The part of Playwright behind an object that tests hold. */
const inner = (outer: object) =>
  (outer as {_connection: {toImpl(one: object): Inner}})._connection.toImpl(outer);

const KEYS: Record<string, string> = {
  Enter: 'Return',
  ArrowDown: 'DownArrow',
  ArrowLeft: 'LeftArrow',
  ArrowRight: 'RightArrow',
  ArrowUp: 'UpArrow',
};

/** Runs in a page. */
function boxOf([, element]: [unknown, Element]) {
  const {x, y, width, height} = element.getBoundingClientRect();
  return {x, y, width, height};
}

/** Lets the tests press and type as the browser itself does for a user. */
function giveHands(driver: Driver, browser: MiniBrowser, window: Promise<string>) {
  const mouse = async (interaction: string, x: number, y: number) =>
    browser.order('performMouseInteraction', {
      handle: await window,
      position: {x: Math.round(x), y: Math.round(y)},
      button: interaction === 'Move' ? 'None' : 'Left',
      interaction,
      modifiers: [],
    });
  const type = async (...interactions: object[]) =>
    browser.order('performKeyboardInteractions', {handle: await window, interactions});
  const turned = {width: 0, height: 0};
  const press =
    (kind: string) =>
    (_: Progress, __: Modifiers, ___: string, {key}: {key: string}) => {
      if (key.length > 1) return type({type: kind, key: KEYS[key] ?? key});
      return kind === 'KeyPress' ? type({type: 'InsertByKey', text: key}) : Promise.resolve();
    };
  // Its own way gives up within frames that a transformation has moved, as it has all pages of the app.
  const quadsOf = driver.getContentQuads.bind(driver);
  driver.getContentQuads = async element => {
    if (!element._frame.parentFrame()) return quadsOf(element);
    const {width, height, ...corner} = await element.evaluateInUtility(boxOf, {});
    let {x, y} = corner;
    for (let frame = element._frame; frame.parentFrame();) {
      const owner = await driver.getFrameElement(frame);
      const box = await owner.evaluateInUtility(boxOf, {});
      [x, y, frame] = [x + box.x, y + box.y, owner._frame];
    }
    const upper = [x, x + width].map(at => ({x: at, y}));
    const lower = [x + width, x].map(at => ({x: at, y: y + height}));
    return width && height ? [[...upper, ...lower]] : null;
  };
  driver.updateFileChooserInterception = async () => {};
  driver.rawTouchscreen.tap = (_, x, y) => mouse('SingleClick', x, y);
  driver.rawMouse.move = (_, x, y) => mouse('Move', x, y);
  driver.rawMouse.down = (_, x, y) => mouse('Down', x, y);
  driver.rawMouse.up = (_, x, y) => mouse('Up', x, y);
  driver.rawMouse.wheel = async (_, x, y, __, ___, right, down) => {
    // The browser takes the difference to the wheel's position before.
    turned.width += right;
    turned.height += down;
    const state = {sourceId: 'wheel', origin: 'Viewport', location: {x, y}, delta: turned};
    await browser.order('performInteractionSequence', {
      handle: await window,
      inputSources: [{sourceId: 'wheel', sourceType: 'Wheel'}],
      steps: [{states: [state]}],
    });
  };
  driver.rawKeyboard.keydown = press('KeyPress');
  driver.rawKeyboard.keyup = press('KeyRelease');
  // A word comes as a whole, as from a phone's keyboard.
  driver.rawKeyboard.sendText = async (progress, text) => {
    const frame = await driver.deepestFocusedFrame(progress);
    const context = await frame.mainContext();
    await context.evaluate((word: string) => document.execCommand('insertText', false, word), text);
  };
}

/** An iPhone of its own for each context: what Playwright can't do with phones is done here. */
async function newContext(options: BrowserContextOptions = {}): Promise<BrowserContext> {
  const {viewport, reducedMotion, timezoneId, isMobile} = options;
  const lines: ConnectOverCDPTransport[] = [];
  let meetPage = (line: ConnectOverCDPTransport) => void lines.push(line);
  const browser = await startMiniBrowser(
    [
      ...(isMobile ? [`--user-agent=${IPHONE}`] : []),
      `--features=${isOld ? NEWER_FEATURES.map(name => `-${name}`).join() : '+NavigationAPI'}`,
      '--default-charset=utf-8',
      '--enable-fullscreen=false',
      '--javascript-can-access-clipboard=true',
      '--enable-media-stream=true',
      '--sans-serif-font-family=Liberation Sans',
    ],
    {...(timezoneId && {TZ: timezoneId})},
    line => meetPage(line),
  );
  // Only now the browser opens its first page.
  await browser.order('createBrowsingContext');
  const playwright = await webkit.connectOverCDP(lines[0] as ConnectOverCDPTransport);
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
    if (reducedMotion) await page.emulateMedia({reducedMotion});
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
    (page as unknown as {emit(name: string, event: object): void}).emit('filechooser', chooser);
  });
  await context.addInitScript(becomeIPhone);
  if (isOld) await context.addInitScript(becomeOld);

  const [first] = context.pages() as [Page];
  await equip(first);
  context.on('page', page => {
    void equip(page);
    (first as unknown as {emit(name: string, event: object): void}).emit('popup', page);
  });
  let isUsed = false;
  return Object.assign(context, {
    async newPage() {
      if (isUsed) {
        const [page] = await Promise.all([
          context.waitForEvent('page'),
          browser.order('createBrowsingContext'),
        ]);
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
      const tell = (isOn: boolean) => {
        Object.defineProperty(navigator, 'onLine', {value: isOn, configurable: true});
        dispatchEvent(new Event(isOn ? 'online' : 'offline'));
      };
      for (const page of context.pages()) await page.evaluate(tell, !isOffline);
    },
    async close() {
      browser.close();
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
