import {watchRightEdge} from '@platform/rightEdge';
import {useCallback, useLayoutEffect, useRef, useState} from 'react';
import {columnWidth} from './grid';

type Scroller = {getScrollableNode: () => unknown};

const WIDEST = 24;
/** A table isn't drawn anew at every point that it scrolls. */
const STEP = 6;

/** The edge fades out the column that it cuts. The figures of the one before stay as they are. */
function fadeOver(widths: readonly number[], beyond: number): number {
  if (beyond <= 1) return 0;
  let rest = beyond;
  for (const width of widths.toReversed()) {
    if (width > rest) return Math.min(Math.floor((width - rest) / STEP) * STEP, WIDEST);
    rest -= width;
  }
  return WIDEST;
}

/** How a table stands sideways. */
export function useAside(columns: readonly {width?: number}[]) {
  const aside = useRef(0);
  const widths = useRef<readonly number[]>([]);
  useLayoutEffect(() => {
    widths.current = columns.map(column => columnWidth(column).width);
  }, [columns]);
  const [fade, setFade] = useState(0);
  const stopWatching = useRef<() => void>(undefined);
  /** Other rows, and the header while they are loading, stand as far aside as the user has scrolled. */
  const standAside = useCallback((scroller: Scroller | null) => {
    stopWatching.current?.();
    stopWatching.current = undefined;
    const node = scroller?.getScrollableNode() as HTMLElement | undefined;
    if (!node?.firstElementChild) return;
    node.scrollLeft = aside.current;
    stopWatching.current = watchRightEdge(node.firstElementChild, beyond =>
      setFade(fadeOver(widths.current, beyond)),
    );
  }, []);
  /** `fade`: how much of the right edge fades out, as columns lie beyond it. */
  return {aside, standAside, fade};
}
