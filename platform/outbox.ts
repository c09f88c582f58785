import {whenIdle} from './idle';
import {NO_CONNECTION, plainFetch} from './plainFetch';

const BATCH_WAIT = 1000;
const BATCH_SIZE = 50;
/** A phone without a connection keeps the newest reports only. */
const MOST_KEPT = 500;

const writable = (_name: string, value: unknown) => (typeof value === 'bigint' ? String(value) : value);

/**
 * Collects reports and posts them in batches when the phone has nothing better to do. `toBody` makes the request's
 * body of them. Nobody waits for them or hears of a failure; what finds no connection goes with the next batch.
 */
export function createOutbox<Item>(url: string, toBody: (items: readonly Item[]) => unknown) {
  let items: Item[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function send(isLeaving = false) {
    clearTimeout(timer);
    timer = undefined;
    if (items.length === 0) return;
    const batch = items;
    items = [];
    try {
      const body = JSON.stringify(toBody(batch), writable);
      const headers = {'Content-Type': 'application/json'};
      await plainFetch(url, {method: 'POST', credentials: 'omit', keepalive: isLeaving, headers, body});
    } catch (error) {
      const isOffline = error instanceof TypeError && error.message === NO_CONNECTION;
      if (isOffline) items = [...batch, ...items].slice(-MOST_KEPT);
      else console.warn('Reports were lost', error);
    }
  }

  /** Doesn't wait for more. */
  const flush = () => whenIdle(() => void send());

  // A page that is hidden may never run again. On the window, so that those who report for the last time go first.
  addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') void send(true);
  });

  return {
    add(item: Item) {
      items.push(item);
      if (items.length === BATCH_SIZE) flush();
      else timer ??= setTimeout(flush, BATCH_WAIT);
    },
    flush,
  };
}
