/** A fault that a path plays in place of its answer. */
export type Fault = {
  /** Part of the path: "/user/info". */
  path: string;
  status?: number;
  /** The whole answer. A text that isn't JSON stands for nonsense. */
  body?: unknown;
  /** The back end refuses the call with this text, in its own envelope, and stores nothing. */
  refusal?: string;
  /** Milliseconds to wait before the answer. */
  delay?: number;
  /** Closes the connection without an answer. */
  drop?: boolean;
  /** The number of calls that fail. Without it all do, until the next reset. */
  times?: number;
};

export function createFaults() {
  let faults: Fault[] = [];
  return {
    add: (fault: Fault) => void faults.push({...fault}),
    clear: () => void (faults = []),
    /** The newest fault for a path. Each call uses up one of its times. */
    take(path: string): Fault | undefined {
      const fault = faults.findLast(one => path.includes(one.path));
      if (fault?.times !== undefined) {
        fault.times -= 1;
        if (fault.times <= 0) faults = faults.filter(one => one !== fault);
      }
      return fault;
    },
  };
}
