import {usePageInFront} from '@library/core/navigation';
import {useCallback, useEffect, useLayoutEffect, useRef} from 'react';

/** In milliseconds, longer than a double tap: users who wait for the page tap again, on any row. */
const BURST = 2000;

/** Opens a page only at the first of several quick taps. */
export function useFirstTap<Args extends unknown[]>(open: ((...args: Args) => void) | undefined) {
  const newest = useRef(open);
  useLayoutEffect(() => {
    newest.current = open;
  });
  const began = useRef(-BURST);
  const {isInFront} = usePageInFront();
  useEffect(() => {
    // After the way back, the next tap opens a page at once.
    if (isInFront) began.current = -BURST;
  }, [isInFront]);
  return useCallback((...args: Args) => {
    const now = performance.now();
    if (now - began.current < BURST) return;
    began.current = now;
    newest.current?.(...args);
  }, []);
}
