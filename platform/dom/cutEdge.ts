/**
 * Fades out what the right edge of a sideways scroller cuts, for browsers whose styles can't tell: Safari before 26 and
 * Chromium before 115. It hears only of the moments at which columns begin or end to reach beyond the edge.
 */
export function fadeCutEdge(scroller: HTMLElement): () => void {
  const content = scroller.firstElementChild;
  if (!content || CSS.supports('animation-timeline', 'scroll()')) return () => {};
  const observer = new IntersectionObserver(
    entries => {
      scroller.style.webkitMaskSize = entries.at(-1)?.isIntersecting ? '100% 100%' : '';
    },
    // All that lies to the right of the scroller, but for its first points.
    {root: scroller, rootMargin: '0px 100% 0px -101%'},
  );
  observer.observe(content);
  return () => observer.disconnect();
}
