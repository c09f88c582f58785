import {onNetworkBack} from '@platform/network';
import {AppState} from 'react-native';
import {byItself} from './byItself';
import {latest} from './latest';
import {isRefusal} from './refusal';

/**
 * How long to wait before the next try, in milliseconds; the last one holds for all that follow. A phone may have a
 * network long before anything can be reached through it.
 */
const PAUSES = [5000, 15_000, 30_000] as const;
const LONGEST_PAUSE = 60_000;

/**
 * Tries again what has failed until something is there: soon, then less often, and at once when the network or the user
 * is back. A try says whether it is there now, or rejects with what has failed: a refusal ends it. Gives what ends it, too.
 */
export function tryUntilThere(attempt: () => Promise<boolean>, {startsNow = false} = {}): () => void {
  const tries = latest();
  let waits = 0;
  let timer: ReturnType<typeof setTimeout>;

  async function tryNow(isAskedFor = false) {
    clearTimeout(timer);
    const isLatest = tries.start();
    if (await (isAskedFor ? attempt() : byItself(attempt)).catch(isRefusal)) end();
    // One that began without network may still hang when the next one has long ended.
    else if (isLatest()) wait();
  }
  function wait() {
    timer = setTimeout(tryNow, PAUSES[waits] ?? LONGEST_PAUSE);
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

  if (startsNow) void tryNow(true);
  else wait();
  return end;
}
