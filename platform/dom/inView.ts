import type {View} from 'react-native';
import {elementOf} from './webStyle';

/** How much of a view's height is in its page's scroll area, in points. */
export type Visibility = {shown: number; height: number; area: number};

const scrollerOf = (element: Element): Element | null => {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent;
  }
  return null;
};

// Reports each hundredth of the view: that is exact enough for all rules.
const STEPS = Array.from({length: 101}, (_, step) => step / 100);

/** Reports the visibility now and after each change. A view on a covered page still counts as visible. */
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
