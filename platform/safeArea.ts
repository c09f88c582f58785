/** The points at the edges of the screen that belong to the phone. */
function inset(side: 'top' | 'bottom'): number {
  return (
    Number.parseFloat(getComputedStyle(document.documentElement).getPropertyValue(`--safe-${side}`)) || 0
  );
}

export const safeArea = {top: inset('top'), bottom: inset('bottom')};
