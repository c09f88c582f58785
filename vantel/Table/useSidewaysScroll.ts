import {fadeCutEdge} from '@platform/dom/cutEdge';
import {watchScrolledAside} from '@platform/dom/scrolledAside';
import {useCallback, useRef, useState} from 'react';

type Scroller = {getScrollableNode: () => unknown};

/** How far a table is scrolled sideways. */
export function useSidewaysScroll() {
  const scrollLeft = useRef(0);
  /** Columns have gone below the fixed ones. */
  const [isScrolled, setScrolled] = useState(false);
  const stopWatching = useRef<() => void>(undefined);
  /** Scrolls new rows, and the header above a loading state, as far sideways as the user has scrolled before. */
  const restoreScroll = useCallback((scroller: Scroller | null) => {
    stopWatching.current?.();
    stopWatching.current = undefined;
    const node = scroller?.getScrollableNode() as HTMLElement | undefined;
    if (!node?.firstElementChild) return;
    node.scrollLeft = scrollLeft.current;
    const stops = [watchScrolledAside(node.firstElementChild, setScrolled), fadeCutEdge(node)];
    stopWatching.current = () => stops.forEach(stop => stop());
  }, []);
  return {scrollLeft, restoreScroll, isScrolled};
}
