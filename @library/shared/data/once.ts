import {onUserReset} from '@library/core/userReset';

export type OnceOptions<Value> = {
  /**
   * Whether a loaded value is complete and can be kept. One that isn't goes only to the callers that were waiting for
   * it.
   */
  isKept?: (value: Value) => boolean;
};

/** Loads something once for all callers, and again after a failure or `forget()`. */
export function once<Value>(load: () => Promise<Value>, {isKept = () => true}: OnceOptions<Value> = {}) {
  let asked: Promise<Value> | undefined;
  const forget = () => {
    asked = undefined;
  };
  function ask(): Promise<Value> {
    if (asked) return asked;
    const mine = load();
    asked = mine;
    const end = () => {
      if (asked === mine) forget();
    };
    void mine.then(value => isKept(value) || end(), end);
    return mine;
  }
  /** The kept value or the running load, without starting one. */
  const known = async () => asked;
  return Object.assign(ask, {forget, known});
}

/** The same for data of the user, which are forgotten at sign-out. */
export function oncePerUser<Value>(load: () => Promise<Value>, options?: OnceOptions<Value>) {
  const ask = once(load, options);
  onUserReset(ask.forget);
  return ask;
}
