const scrollerOf = (element: Element): Element | null => {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(parent).overflowX)) return parent;
  }
  return null;
};

export type Beyond = {left: number; right: number};

/** Reports how far the content reaches beyond the sides of its scroller, now and after each change. */
export function watchSideEdges(content: Element, tell: (beyond: Beyond) => void): () => void {
  const scroller = scrollerOf(content);
  if (!scroller) return () => undefined;
  const look = () => {
    const [inner, outer] = [content.getBoundingClientRect(), scroller.getBoundingClientRect()];
    tell({left: Math.max(outer.left - inner.left, 0), right: Math.max(inner.right - outer.right, 0)});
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
