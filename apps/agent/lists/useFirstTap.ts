import {usePageInFront} from '@library/core/navigation';
import {useCallback, useEffect, useLayoutEffect, useRef} from 'react';

/** Longer than a double tap: whoever waits for the page taps again, on any row. In milliseconds. */
const BURST = 2000;

/** Of a burst of taps only the first one opens a page. */
export function useFirstTap<Args extends unknown[]>(open: ((...args: Args) => void) | undefined) {
  const newest = useRef(open);
  useLayoutEffect(() => {
    newest.current = open;
  });
  const began = useRef(-BURST);
  const {isInFront} = usePageInFront();
  useEffect(() => {
    // Whoever comes back from a page means the next one.
    if (isInFront) began.current = -BURST;
  }, [isInFront]);
  return useCallback((...args: Args) => {
    const now = performance.now();
    if (now - began.current < BURST) return;
    began.current = now;
    newest.current?.(...args);
  }, []);
}
