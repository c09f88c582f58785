import type {DimensionValue} from 'react-native';
import {isInstalled} from './whichPhone';

/**
 * On the home screen only iPhones turn the app. Then their edges are at its sides, where no page leaves room, so the
 * browser keeps the whole app clear of them.
 */
export function watchTurning() {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name=viewport]');
  if (!isInstalled || !viewport) return;
  const fit = () => {
    const isUpright = screen.orientation.type.startsWith('portrait');
    viewport.content = viewport.content.replace(/(?<=viewport-fit=)\w+/, isUpright ? 'cover' : 'contain');
  };
  fit();
  screen.orientation.addEventListener('change', fit);
}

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
