import {onNetworkBack} from '@platform/network';
import {AppState} from 'react-native';
import {byItself} from './byItself';
import {latest} from './latest';
import {isRefusal} from './refusal';

/** Milliseconds between the tries. A phone may have a network long before it reaches a server. */
const PAUSE = 15_000;

/**
 * Repeats `attempt` until it gives true or is refused, and at once when the network comes back or the user returns to
 * the app. The result ends the tries.
 */
export function tryUntilThere(attempt: () => Promise<boolean>, {startsNow = false} = {}): () => void {
  const tries = latest();
  let timer: ReturnType<typeof setTimeout>;

  async function tryNow(isAskedFor = false) {
    clearTimeout(timer);
    const isLatest = tries.start();
    if (await (isAskedFor ? attempt() : byItself(attempt)).catch(isRefusal)) end();
    // Only the latest try goes on: an older one may still be waiting for a network that was missing then.
    else if (isLatest()) wait();
  }
  function wait() {
    timer = setTimeout(tryNow, PAUSE);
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
