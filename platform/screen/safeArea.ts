import type {DimensionValue} from 'react-native';

/** The points at the edges of the screen that belong to the phone. */
function inset(side: 'top' | 'bottom'): number {
  return (
    Number.parseFloat(getComputedStyle(document.documentElement).getPropertyValue(`--safe-${side}`)) || 0
  );
}

/** As they are now: phones may tell them only after the start, and change them when they are turned. */
export const safeArea = {
  get top() {
    return inset('top');
  },
  get bottom() {
    return inset('bottom');
  },
};

/** A length for styles, which the browser itself keeps right: that of the phone's edge, and so many points. */
const beyond = (side: 'top' | 'bottom', points: number) =>
  `calc(var(--safe-${side}) + ${points}px)` as DimensionValue;

export const safeTop = (points = 0) => beyond('top', points);
export const safeBottom = (points = 0) => beyond('bottom', points);
