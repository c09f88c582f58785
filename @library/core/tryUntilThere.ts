import {onNetworkBack} from '@platform/network';
import {AppState} from 'react-native';
import {latest} from './latest';

/**
 * How long to wait before the next try, in milliseconds; the last one holds for all that follow. A phone may have a
 * network long before anything can be reached through it.
 */
const PAUSES = [5000, 15_000] as const;

/**
 * Tries again what has failed until something is there: soon, then less often, and at once when the network or the user
 * is back. A try says whether it is there now. Gives what ends it.
 */
export function tryUntilThere(attempt: () => Promise<boolean>, {startsNow = false} = {}): () => void {
  const tries = latest();
  let waits = 0;
  let timer: ReturnType<typeof setTimeout>;

  async function tryNow() {
    clearTimeout(timer);
    const isLatest = tries.start();
    if (await attempt().catch(() => false)) end();
    // One that began without network may still hang when the next one has long ended.
    else if (isLatest()) wait();
  }
  function wait() {
    timer = setTimeout(tryNow, PAUSES[waits] ?? PAUSES[1]);
    waits += 1;
  }
  const stopListening = onNetworkBack(() => void tryNow());
  const states = AppState.addEventListener('change', state => void (state === 'active' && tryNow()));
  function end() {
    tries.cancel();
    clearTimeout(timer);
    stopListening();
    states.remove();
  }

  if (startsNow) void tryNow();
  else wait();
  return end;
}
