/** What a path does instead of answering as it should. */
export type Fault = {
  /** Part of the path: "/user/info". */
  path: string;
  status?: number;
  /** The whole answer; a text that isn't JSON is nonsense to the app. */
  body?: unknown;
  /** Milliseconds to wait before the answer. */
  delay?: number;
  /** Closes the connection without an answer. */
  drop?: boolean;
  /** How often; without it until the next reset. */
  times?: number;
};

export function createFaults() {
  let faults: Fault[] = [];
  return {
    add: (fault: Fault) => void faults.push({...fault}),
    clear: () => void (faults = []),
    /** The newest fault for a call, which uses one of its times up. */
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
