import {setTimeout as wait} from 'node:timers/promises';
import type {MiniBrowser} from './miniBrowser';

type Spot = {x: number; y: number};
type Frame = {
  parentFrame(): Frame | null;
  mainContext(): Promise<{evaluate(work: (value: string) => unknown, value: string): Promise<void>}>;
};
type Part = {
  _frame: Frame;
  evaluateInUtility<Answer>(
    work: (given: [unknown, Element, any]) => Answer,
    value: unknown,
  ): Promise<Answer>;
};
type Act = (progress: unknown, ...given: any[]) => Promise<unknown>;

/** What Playwright asks its driver to do. */
export type Driver = {
  rawMouse: Record<'move' | 'click' | 'wheel', Act>;
  rawTouchscreen: {tap: Act};
  rawKeyboard: Record<'keydown' | 'keyup' | 'sendText', Act>;
  updateFileChooserInterception(): Promise<void>;
  scrollRectIntoViewIfNeeded(part: Part, area?: object): Promise<string>;
  getContentQuads(part: Part): Promise<Spot[][] | null>;
  getFrameElement(frame: Frame): Promise<Part>;
  deepestFocusedFrame(progress: unknown): Promise<Frame>;
};

const KEYS: Record<string, string> = {
  Enter: 'Return',
  ArrowDown: 'DownArrow',
  ArrowLeft: 'LeftArrow',
  ArrowRight: 'RightArrow',
  ArrowUp: 'UpArrow',
};

/** Runs in a page. */
function boxOf([, element]: [unknown, Element, unknown]) {
  const {x, y, width, height} = element.getBoundingClientRect();
  return {x, y, width, height};
}

/** Runs in a page: where a frame is once the page of the app around it has come in. */
async function boxAtRest([, frame]: [unknown, Element, unknown]) {
  for (let around: Element | null = frame; around; around = around.parentElement)
    await Promise.allSettled(around.getAnimations().map(({finished}) => finished));
  const {x, y} = frame.getBoundingClientRect();
  return {x, y};
}

/** Runs in a page: scrolls what is around a frame so far that a height of the screen can be seen there. */
function scrollAround([, frame, height]: [unknown, Element, number]) {
  const isArea = (one: Element) =>
    /auto|scroll/.test(getComputedStyle(one).overflowY) && one.scrollHeight > one.clientHeight;
  let area = frame.parentElement;
  while (area && !isArea(area)) area = area.parentElement;
  const {top = 0, bottom = innerHeight} = area?.getBoundingClientRect() ?? {};
  const isSeen = top < height && height < bottom;
  if (!isSeen) area?.scrollBy({top: height - (top + bottom) / 2, behavior: 'instant'});
}

/** Runs in a page: waits until a scrolled element rests, as people do. What is above a list may slide away with it. */
async function rest([, element, before]: [unknown, Element, Spot]) {
  let last = before.y;
  for (let still = 0; still < 10; still += 1) {
    const {y} = element.getBoundingClientRect();
    if (y === before.y) return;
    if (y !== last) still = 0;
    last = y;
    await new Promise(requestAnimationFrame);
  }
}

/** Lets tests press and type in a window as its user does. Playwright's driver for phones only makes events up. */
export function giveHands(driver: Driver, browser: MiniBrowser, window: Promise<string>) {
  const mouse = async (interaction: string, x: number, y: number) => {
    const position = {x: Math.round(x), y: Math.round(y)};
    const button = interaction === 'Move' ? 'None' : 'Left';
    const handle = await window;
    await browser.order('performMouseInteraction', {handle, position, button, interaction, modifiers: []});
  };
  const type = async (...interactions: object[]) =>
    browser.order('performKeyboardInteractions', {handle: await window, interactions});
  const turned = {width: 0, height: 0};
  const press =
    (kind: 'KeyPress' | 'KeyRelease'): Act =>
    async (_, __, ___, {key}: {key: string}) => {
      if (key.length > 1) await type({type: kind, key: KEYS[key] ?? key});
      else if (kind === 'KeyPress') await type({type: 'InsertByKey', text: key});
    };
  /** Where it was before anything scrolled to it. */
  const places = new WeakMap<Part, Spot>();
  // Its own way gives up within frames that a transformation has moved, as it has all pages of the app.
  const quadsOf = driver.getContentQuads.bind(driver);
  driver.getContentQuads = async part => {
    const before = places.get(part);
    if (before) await part.evaluateInUtility(rest, before);
    if (!part._frame.parentFrame()) return quadsOf(part);
    const {width, height, ...corner} = await part.evaluateInUtility(boxOf, {});
    let {x, y} = corner;
    for (let frame = part._frame; frame.parentFrame();) {
      const owner = await driver.getFrameElement(frame);
      const box = await owner.evaluateInUtility(boxAtRest, {});
      [x, y, frame] = [x + box.x, y + box.y, owner._frame];
    }
    const upper = [x, x + width].map(at => ({x: at, y}));
    const lower = [x + width, x].map(at => ({x: at, y: y + height}));
    return width && height ? [[...upper, ...lower]] : null;
  };
  const scroll = driver.scrollRectIntoViewIfNeeded.bind(driver);
  driver.scrollRectIntoViewIfNeeded = async (part, area) => {
    places.set(part, await part.evaluateInUtility(boxOf, {}));
    const result = await scroll(part, area);
    const [corners] = (part._frame.parentFrame() && (await driver.getContentQuads(part))) || [];
    const owner = corners && (await driver.getFrameElement(part._frame));
    await owner?.evaluateInUtility(scrollAround, corners?.[0]?.y);
    return result;
  };
  driver.updateFileChooserInterception = async () => {};
  driver.rawTouchscreen.tap = (_, x, y) => mouse('SingleClick', x, y);
  driver.rawMouse.move = (_, x, y) => mouse('Move', x, y);
  driver.rawMouse.click = async (_, x, y, {clickCount, delay}: {clickCount: number; delay: number}) => {
    if (delay) {
      await mouse('Down', x, y);
      await wait(delay);
      await mouse('Up', x, y);
    } else await mouse(clickCount > 1 ? 'DoubleClick' : 'SingleClick', x, y);
  };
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
