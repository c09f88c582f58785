import {watchSideEdges} from '@platform/sideEdges';
import {useCallback, useLayoutEffect, useRef, useState} from 'react';
import {columnWidth} from './grid';

type Scroller = {getScrollableNode: () => unknown};

/** Wider than a short figure: if only its unit lay beyond the edge, it would read like a whole one. */
const WIDEST = 48;
/** Points between two updates: the table isn't drawn anew for each point that it scrolls. */
const STEP = 6;

/**
 * How much of the right edge to fade: the part of the column that the edge cuts, but no figure of the column before it.
 * Nothing where no column lies beyond the edge.
 */
function fadeOver(widths: readonly number[], beyond: number): number | undefined {
  if (beyond <= 1) return undefined;
  let rest = beyond;
  for (const width of widths.toReversed()) {
    if (width > rest) return Math.min(Math.floor((width - rest) / STEP) * STEP, WIDEST);
    rest -= width;
  }
  return WIDEST;
}

/** How far a table is scrolled sideways. */
export function useSidewaysScroll(columns: readonly {width?: number}[]) {
  const scrollLeft = useRef(0);
  const widths = useRef<readonly number[]>([]);
  useLayoutEffect(() => {
    widths.current = columns.map(column => columnWidth(column).width);
  }, [columns]);
  const [isScrolled, setScrolled] = useState(false);
  const [fade, setFade] = useState<number>();
  const stopWatching = useRef<() => void>(undefined);
  /** Scrolls new rows, and the header above a loading state, as far sideways as the user has scrolled before. */
  const restoreScroll = useCallback((scroller: Scroller | null) => {
    stopWatching.current?.();
    stopWatching.current = undefined;
    const node = scroller?.getScrollableNode() as HTMLElement | undefined;
    const content = node?.firstElementChild as HTMLElement | null | undefined;
    if (!node || !content) return;
    node.scrollLeft = scrollLeft.current;
    stopWatching.current = watchSideEdges(content, ({left, right}) => {
      setScrolled(left > 1);
      setFade(fadeOver(widths.current, right));
    });
  }, []);
  /**
   * `isScrolled`: columns have gone below the fixed ones. `fade`: the width at the right edge that is faded out, if any
   * column lies beyond the edge.
   */
  return {scrollLeft, restoreScroll, isScrolled, fade};
}
