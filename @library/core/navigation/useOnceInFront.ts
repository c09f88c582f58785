import {useCallback, useEffect, useRef, useState} from 'react';
import {usePageInFront} from './pageContext';

/**
 * For a page that closes or opens another one when its work is done: runs that move as soon as no other page lies over
 * this one.
 */
export function useOnceInFront() {
  const {isInFront} = usePageInFront();
  const [move, setMove] = useState<{run: () => void}>();
  const done = useRef<typeof move>(undefined);
  useEffect(() => {
    if (!move || !isInFront || done.current === move) return;
    done.current = move;
    move.run();
  }, [move, isInFront]);
  return useCallback((run: () => void) => setMove({run}), []);
}
