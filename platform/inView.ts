import type {View} from 'react-native';
import {elementOf} from './webStyle';

/** How much of a view its page's scroll area shows, in points of height. */
export type Visibility = {shown: number; height: number; area: number};

const scrollerOf = (element: Element): Element | null => {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent;
  }
  return null;
};

// Every hundredth of the view: often enough for any rule, and no work while it stays as it is.
const STEPS = Array.from({length: 101}, (_, step) => step / 100);

/** Tells it now and whenever it changes. What another page covers still counts as shown. */
export function watchInView(view: View, tell: (visibility: Visibility) => void): () => void {
  const element = elementOf<Element>(view);
  const observer = new IntersectionObserver(
    entries => {
      const last = entries.at(-1);
      if (!last) return;
      const {intersectionRect, boundingClientRect, rootBounds} = last;
      tell({
        shown: intersectionRect.height,
        height: boundingClientRect.height,
        area: rootBounds?.height ?? innerHeight,
      });
    },
    {root: scrollerOf(element), threshold: STEPS},
  );
  observer.observe(element);
  return () => observer.disconnect();
}
