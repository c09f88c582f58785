import {useRef} from 'react';

/** In milliseconds, longer than a double tap: users who wait for the page tap again, on any row. */
const BURST = 2000;

/** Opens a page only at the first of several quick taps. */
export function useFirstTap<Args extends unknown[]>(open: ((...args: Args) => void) | undefined) {
  const began = useRef(-BURST);
  return (...args: Args) => {
    const now = performance.now();
    if (now - began.current < BURST) return;
    began.current = now;
    open?.(...args);
  };
}
