/** How long going back may take before it has led nowhere. */
const PATIENCE = 1000;
/** Who is at the next page so soon after going back didn't ask for it, unless he has touched the page. */
const SOON = 5000;

/** Who has made a step: of pages that tell nothing it may be unknown. */
export type StepBy = 'user' | 'page' | 'unknown';

/**
 * The way that one frame has gone. The browser keeps one history for all frames together, but names each entry;
 * a reload or a replacement keeps the name. Only the user's steps lead back: what a page adds by itself takes the
 * place of the entry that he was at.
 */
export function createFrameHistory() {
  let entries: readonly string[] = [];
  let at = -1;
  /** From there on pages don't let the user go back. */
  let deadEnd = Infinity;
  let waiting: ReturnType<typeof setTimeout> | undefined;
  let lastBack = {at: Infinity, time: 0};

  function moveBack(next: number) {
    if (next < at) {
      clearTimeout(waiting);
      waiting = undefined;
      deadEnd = Infinity;
    }
    at = next;
  }

  return {
    arrive(entry: string, askWho: () => StepBy) {
      const known = entries.indexOf(entry);
      if (known >= 0 && known <= at) return moveBack(known);
      const by = askWho();
      if (by === 'page' && at >= 0) {
        entries = [...entries.slice(0, at), entry];
        return;
      }
      if (known < 0) entries = [...entries.slice(0, at + 1), entry];
      at = known < 0 ? entries.length - 1 : known;
      if (by === 'unknown' && at >= lastBack.at && Date.now() - lastBack.time < SOON) deadEnd = at;
    },
    back: () => moveBack(Math.max(at - 1, 0)),
    /** Somebody has told the page to go back, which is for the page to do. */
    expectBack() {
      lastBack = {at, time: Date.now()};
      waiting ??= setTimeout(() => {
        deadEnd = at;
        waiting = undefined;
      }, PATIENCE);
    },
    /** Where back leads. */
    before: () => entries[at - 1],
    canGoBack: () => at > 0 && at < deadEnd,
    canGoForward: () => at < entries.length - 1,
  };
}
