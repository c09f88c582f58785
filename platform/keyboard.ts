/** The bars of a browser take less than any keyboard. */
const LOWEST = 120;

/** Tells how much of the page the keyboard covers: nothing where the page makes room for it itself. */
export function watchKeyboard(tell: (height: number) => void): () => void {
  const view = globalThis.visualViewport;
  if (!view) return () => {};
  let last = 0;
  const measure = () => {
    // Zooming in shows less of the page, too.
    const covered = view.scale === 1 ? Math.round(innerHeight - view.height) : 0;
    const height = covered < LOWEST ? 0 : covered;
    if (height !== last) tell((last = height));
  };
  view.addEventListener('resize', measure);
  return () => view.removeEventListener('resize', measure);
}
