/** Work for all who take part in it: done once, however many they are, and until the last has left. */
export function sharedWork(start: () => () => void) {
  let members = 0;
  let stop: (() => void) | undefined;
  return function join() {
    members += 1;
    stop ??= start();
    return () => {
      members -= 1;
      // One card may take another's place in the same moment.
      queueMicrotask(() => {
        if (members > 0) return;
        stop?.();
        stop = undefined;
      });
    };
  };
}
