import {useEffect, useEffectEvent, useRef} from 'react';

/**
 * Asks the page to hold its scrolling while a finger drags something else on it. A page that was asked to hold is
 * always told when that ends, even if the thing under the finger is taken away.
 */
export function useScrollHold(setLocked?: (locked: boolean) => void): (locked: boolean) => void {
  const isLocked = useRef(false);
  const hold = (locked: boolean) => {
    if (isLocked.current === locked) return;
    isLocked.current = locked;
    setLocked?.(locked);
  };
  const release = useEffectEvent(() => hold(false));
  useEffect(() => () => release(), []);
  return hold;
}
