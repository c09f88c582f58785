const scrollerOf = (element: Element): Element | null => {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(parent).overflowX)) return parent;
  }
  return null;
};

/** Tells whether the scroller around the content has been moved sideways, now and at each scrolling. */
export function watchScrolledAside(content: Element, tell: (isScrolled: boolean) => void): () => void {
  const scroller = scrollerOf(content);
  if (!scroller) return () => undefined;
  const look = () => tell(scroller.scrollLeft > 1);
  look();
  scroller.addEventListener('scroll', look, {passive: true});
  return () => scroller.removeEventListener('scroll', look);
}
