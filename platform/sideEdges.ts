const scrollerOf = (element: Element): Element | null => {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(parent).overflowX)) return parent;
  }
  return null;
};

/** The distance between the left edges of the element and of its scroller's content. */
function placeIn(scroller: Element, element: Element): number {
  let place = 0;
  for (
    let own: Element | null = element;
    own instanceof HTMLElement && own !== scroller;
    own = own.offsetParent
  ) {
    place += own.offsetLeft;
  }
  return place;
}

export type Beyond = {left: number; right: number};

/** Reports how far the content reaches beyond the sides of its scroller, now and after each change. */
export function watchSideEdges(content: HTMLElement, tell: (beyond: Beyond) => void): () => void {
  const scroller = scrollerOf(content);
  if (!scroller) return () => undefined;
  const look = () => {
    // Not by their places on the screen, where the table may be turned.
    const left = scroller.scrollLeft - placeIn(scroller, content);
    const right = content.offsetWidth - left - scroller.clientWidth;
    tell({left: Math.max(left, 0), right: Math.max(right, 0)});
  };
  const sizes = new ResizeObserver(look);
  sizes.observe(content);
  sizes.observe(scroller);
  scroller.addEventListener('scroll', look, {passive: true});
  return () => {
    sizes.disconnect();
    scroller.removeEventListener('scroll', look);
  };
}
