/** Stands ready: a handler that runs the action once a tap was followed by a number of others in time. */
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
