/** How long going back may take before it has led nowhere. */
const PATIENCE = 1000;

/**
 * The way that one frame has gone. The browser keeps one history for all frames together, but names each entry;
 * a reload or a replacement keeps the name.
 */
export function createFrameHistory() {
  let entries: readonly string[] = [];
  let at = -1;
  /** From there on pages don't let the user go back. */
  let deadEnd = Infinity;
  let waiting: ReturnType<typeof setTimeout> | undefined;

  function moveTo(next: number) {
    if (next < at) {
      clearTimeout(waiting);
      deadEnd = Infinity;
    }
    at = next;
  }

  return {
    arrive(entry: string) {
      const known = entries.indexOf(entry);
      if (known < 0) entries = [...entries.slice(0, at + 1), entry];
      moveTo(known < 0 ? entries.length - 1 : known);
    },
    back: () => moveTo(Math.max(at - 1, 0)),
    /** Somebody has told the page to go back, which is for the page to do. */
    expectBack() {
      clearTimeout(waiting);
      waiting = setTimeout(() => (deadEnd = at), PATIENCE);
    },
    canGoBack: () => at > 0 && at < deadEnd,
    canGoForward: () => at < entries.length - 1,
  };
}
