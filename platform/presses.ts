import {DeviceEventEmitter} from 'react-native';
import {isSecondTap} from './touch';

/** A piece of what is on the screen: a text, an icon, a picture, or something that holds others. */
export type ScreenNode = {
  text?: string | undefined;
  icon?: string | undefined;
  image?: string | undefined;
  firstChild(): ScreenNode | undefined;
  nextSibling(): ScreenNode | undefined;
};

const PRESSABLE = 'a, button, [role=button], [role=tab], [tabindex]';

const isText = (element: Element) =>
  element.childNodes.length > 0 && [...element.childNodes].every(node => node.nodeType === Node.TEXT_NODE);

const describe = (element: Element | null): ScreenNode | undefined =>
  element
    ? {
        text: isText(element) ? (element.textContent ?? '') : undefined,
        icon: element.querySelector(':scope > svg')?.getAttribute('data-icon') ?? undefined,
        image: element.querySelector<HTMLImageElement>(':scope > img')?.src,
        firstChild: () => describe(element.firstElementChild),
        nextSibling: () => describe(element.nextElementSibling),
      }
    : undefined;

/** Tells the app of every press, as "PRESS_EVENT" with what was pressed. */
export function watchPresses() {
  const tell = ({target}: Event) => {
    if (!(target instanceof Element)) return;
    DeviceEventEmitter.emit('PRESS_EVENT', describe(target.closest(PRESSABLE) ?? target));
  };
  // Before the app changes what was pressed.
  document.addEventListener('click', tell, {capture: true});
}

/** Both taps of a double tap come within so many pixels. */
const DISTANCE = 24;

type Tap = {at: number; x: number; y: number; pressed: Element; parent: Element | null; text: string | null};

/** The same thing may have been drawn anew. */
const isSame = (one: Tap, other: Tap) =>
  one.pressed === other.pressed || (one.parent === other.parent && one.text === other.text);

/** How long a finger must stay for a long press, at least. */
const LONG_PRESS = 400;

function tapOf({target, timeStamp, clientX, clientY, pointerType}: PointerEvent): Tap | undefined {
  if (pointerType !== 'touch' || !(target instanceof Element)) return undefined;
  const pressed = target.closest(PRESSABLE) ?? target;
  return {
    at: timeStamp,
    x: clientX,
    y: clientY,
    pressed,
    parent: pressed.parentElement,
    text: pressed.textContent,
  };
}

/**
 * The second tap of a double tap is meant for what the first one has pressed, and a finger that is lifted after a long
 * press for what it had touched. Where either has opened or closed something, it would press what the user hasn't even
 * seen under his finger.
 */
export function ignoreMisledTaps() {
  let touched: Tap | undefined;
  let last: Tap | undefined;
  const check = (event: MouseEvent) => {
    const tap = tapOf(event as PointerEvent);
    if (!tap) return;
    const isSecond =
      last &&
      isSecondTap(last.at, tap.at) &&
      Math.hypot(tap.x - last.x, tap.y - last.y) < DISTANCE &&
      !isSame(tap, last);
    const isLifted = touched && tap.at - touched.at >= LONG_PRESS && !isSame(tap, touched);
    if (isSecond || isLifted) {
      event.stopImmediatePropagation();
      event.preventDefault();
    } else last = tap;
  };
  window.addEventListener('pointerdown', event => void (touched = tapOf(event)), {capture: true});
  window.addEventListener('click', check, {capture: true});
}
