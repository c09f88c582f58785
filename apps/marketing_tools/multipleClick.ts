/** Stands ready: a handler for taps that runs the action once the first was followed by so many others in time. */
export function multipleClick(action: () => void, interval = 1000, times = 1) {
  let start = -Infinity;
  let followed = 0;
  return () => {
    const now = Date.now();
    if (now - start > interval) {
      start = now;
      followed = 0;
      return;
    }
    followed += 1;
    if (followed < times) return;
    start = -Infinity;
    action();
  };
}
