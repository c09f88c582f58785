import {watchRightEdge} from '@platform/rightEdge';
import {useCallback, useRef, useState} from 'react';

type Scroller = {getScrollableNode: () => unknown};

/** How a table stands sideways. */
export function useAside() {
  const aside = useRef(0);
  const [goesOn, setGoesOn] = useState(false);
  const stopWatching = useRef<() => void>(undefined);
  /** Other rows, and the header while they are loading, stand as far aside as the user has scrolled. */
  const standAside = useCallback((scroller: Scroller | null) => {
    stopWatching.current?.();
    stopWatching.current = undefined;
    const node = scroller?.getScrollableNode() as HTMLElement | undefined;
    if (!node?.firstElementChild) return;
    node.scrollLeft = aside.current;
    stopWatching.current = watchRightEdge(node.firstElementChild, setGoesOn);
  }, []);
  /** `goesOn`: columns lie beyond the right edge. */
  return {aside, standAside, goesOn};
}
