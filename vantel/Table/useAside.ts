import {useCallback, useRef} from 'react';

type Scroller = {getScrollableNode: () => unknown};

/** Other rows, and the header while they are loading, stand as far aside as the user has scrolled. */
export function useAside() {
  const aside = useRef(0);
  const standAside = useCallback((scroller: Scroller | null) => {
    const node = scroller?.getScrollableNode() as HTMLElement | undefined;
    if (node) node.scrollLeft = aside.current;
  }, []);
  return {aside, standAside};
}
