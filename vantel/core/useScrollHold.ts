import {useEffect, useEffectEvent, useRef} from 'react';

/**
 * Lets the page stop its scrolling while something on it is dragged. `setLocked(false)` is always called in the end,
 * even if the dragged element is removed.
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
