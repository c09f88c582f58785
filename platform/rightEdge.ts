const scrollerOf = (element: Element): Element | null => {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(parent).overflowX)) return parent;
  }
  return null;
};

/** Reports how far the content reaches beyond the right edge of its scroller, now and after each change. */
export function watchRightEdge(content: Element, tell: (beyond: number) => void): () => void {
  const scroller = scrollerOf(content);
  if (!scroller) return () => undefined;
  const look = () =>
    tell(Math.max(content.getBoundingClientRect().right - scroller.getBoundingClientRect().right, 0));
  const sizes = new ResizeObserver(look);
  sizes.observe(content);
  sizes.observe(scroller);
  scroller.addEventListener('scroll', look, {passive: true});
  return () => {
    sizes.disconnect();
    scroller.removeEventListener('scroll', look);
  };
}
