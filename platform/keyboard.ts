import type {View} from 'react-native';
import {elementOf} from './webStyle';

/** The bars of a browser take less than any keyboard. */
const LOWEST = 120;

/** Tells how much of the page the keyboard covers: nothing where the page makes room for it itself. */
export function watchKeyboard(tell: (height: number) => void): () => void {
  const view = globalThis.visualViewport;
  if (!view) return () => {};
  let last = 0;
  const measure = () => {
    // Zooming in shows less of the page, too.
    const covered = view.scale === 1 ? Math.round(innerHeight - view.height) : 0;
    const height = covered < LOWEST ? 0 : covered;
    if (height !== last) tell((last = height));
  };
  view.addEventListener('resize', measure);
  return () => view.removeEventListener('resize', measure);
}

/** Browsers take the keyboard from a field that is no longer seen, but not from a web page in a frame. */
export function leaveKeyboard(view: View | null) {
  const {activeElement} = document;
  const isInside = elementOf<Element | null>(view)?.contains(activeElement);
  if (isInside && activeElement instanceof HTMLIFrameElement) activeElement.blur();
}
