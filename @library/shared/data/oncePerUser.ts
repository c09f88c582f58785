import {onUserReset} from '@library/core/userReset';

/**
 * Loads what an app needs of its user: once, whoever asks, and again after a failure or `forget()`. What isn't kept is
 * shared only by those who ask while it is on its way.
 */
export function oncePerUser<Data>(load: () => Promise<Data>, {isKept = true} = {}) {
  let asked: Promise<Data> | undefined;
  const forget = () => {
    asked = undefined;
  };
  onUserReset(forget);

  function ask(): Promise<Data> {
    if (asked) return asked;
    const mine = load();
    asked = mine;
    const end = () => {
      if (asked === mine) forget();
    };
    void mine.then(isKept ? undefined : end, end);
    return mine;
  }
  return Object.assign(ask, {forget});
}
