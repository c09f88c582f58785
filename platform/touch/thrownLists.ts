import {isSafari} from '../device/isSafari';
import {press} from '.';

/** Milliseconds between two moves of a list that is still in motion, on a slow phone. */
const NEXT_MOVE = 100;

/** Whether an element has come to the top or foot of a list, and stays there. Where a table moves aside, it goes with it. */
function isStuck(element: Element, list: Element) {
  const {position, top, bottom} = getComputedStyle(element);
  if (position !== 'sticky' || list.scrollLeft > 0) return false;
  const [own, frame] = [element.getBoundingClientRect(), list.getBoundingClientRect()];
  const ways = [own.top - frame.top - parseFloat(top), frame.bottom - own.bottom - parseFloat(bottom)];
  return ways.some(way => Math.abs(way) < 1);
}

/**
 * Presses what is tapped while a thrown list still rolls, unless the list carries it: Chrome takes any tap only for the
 * end of the list's motion.
 */
export function pressBesideThrownLists() {
  // It presses what is tapped by itself.
  if (isSafari) return;
  const movedAt = new WeakMap<EventTarget, number>();
  let lastMove = -NEXT_MOVE;
  let isBeside = false;
  const quietly = {capture: true, passive: true};
  const watch = ({target, timeStamp}: Event) => void movedAt.set(target as Node, (lastMove = timeStamp));
  window.addEventListener('scroll', watch, quietly);
  const start = ({target, timeStamp}: Event) => {
    const isMoving = (at = -NEXT_MOVE) => timeStamp - at < NEXT_MOVE;
    isBeside = isMoving(lastMove);
    const within: Element[] = [];
    for (let part = target as Element | null; part && isBeside; part = part.parentElement) {
      const list = part;
      isBeside = !isMoving(movedAt.get(list)) || within.some(one => isStuck(one, list));
      within.push(part);
    }
  };
  window.addEventListener('touchstart', start, quietly);
  window.addEventListener('touchmove', () => void (isBeside = false), quietly);
  window.addEventListener(
    'touchend',
    event => isBeside && event.cancelable && !event.defaultPrevented && press(event),
  );
}
