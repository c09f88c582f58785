/**
 * Work that several components need once, such as a listener. It starts with the first that joins, and stops when the
 * last has left.
 */
export function sharedWork(start: () => () => void) {
  let members = 0;
  let stop: (() => void) | undefined;
  return function join() {
    members += 1;
    stop ??= start();
    return () => {
      members -= 1;
      // Waits a moment, because one component may just be replacing another.
      queueMicrotask(() => {
        if (members > 0) return;
        stop?.();
        stop = undefined;
      });
    };
  };
}
