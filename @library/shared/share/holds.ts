/** Something that a capture waits for. */
export type Hold = {done: () => void; fail: (error: Error) => void};

/** Everything that one capture waits for. More may be added while it waits. */
export type Holds = {
  hold: () => Hold;
  ended: () => Promise<void>;
  /** Rejects with the first failure. */
  failure: Promise<never>;
  fail: (error: Error) => void;
};

export function createHolds(): Holds {
  const open = new Set<Promise<void>>();
  let fail: Hold['fail'] = () => {};
  const failure = new Promise<never>((_, reject) => (fail = reject));
  // Without this a failure before the capture would be reported as unhandled.
  failure.catch(() => {});
  return {
    hold() {
      let resolve = () => {};
      const promise = new Promise<void>(end => (resolve = end));
      open.add(promise);
      const done = () => {
        open.delete(promise);
        resolve();
      };
      return {done, fail};
    },
    async ended() {
      while (open.size > 0) await Promise.all(open);
    },
    failure,
    fail,
  };
}
