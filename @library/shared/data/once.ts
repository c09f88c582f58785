import {onUserReset} from '@library/core/userReset';

export type OnceOptions<Value> = {
  /** Whether it is whole. What isn't kept is shared only by those who ask while it is on its way. */
  isKept?: (value: Value) => boolean;
};

/** Loads something once, whoever asks, and again after a failure or `forget()`. */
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
  /** Whatever there is by now, without asking for it. */
  const known = async () => asked;
  return Object.assign(ask, {forget, known});
}

/** What an app needs of its user: the next one gets his own. */
export function oncePerUser<Value>(load: () => Promise<Value>, options?: OnceOptions<Value>) {
  const ask = once(load, options);
  onUserReset(ask.forget);
  return ask;
}
