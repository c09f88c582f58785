/** What the phone keeps free of apps at the edges of the screen, in points. */
function inset(side: 'top' | 'bottom'): number {
  return (
    Number.parseFloat(getComputedStyle(document.documentElement).getPropertyValue(`--safe-${side}`)) || 0
  );
}

export const safeArea = {top: inset('top'), bottom: inset('bottom')};
