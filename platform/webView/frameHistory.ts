/**
 * The way that one frame has gone. The browser keeps one history for all frames together, but names each entry;
 * a reload or a replacement keeps the name.
 */
export function createFrameHistory() {
  let entries: readonly string[] = [];
  let at = -1;
  return {
    arrive(entry: string) {
      const known = entries.indexOf(entry);
      if (known < 0) entries = [...entries.slice(0, at + 1), entry];
      at = known < 0 ? entries.length - 1 : known;
    },
    back() {
      at = Math.max(at - 1, 0);
    },
    canGoBack: () => at > 0,
    canGoForward: () => at < entries.length - 1,
  };
}
