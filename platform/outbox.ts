import {whenIdle} from './idle';
import {NO_CONNECTION, plainFetch} from './plainFetch';

const BATCH_WAIT = 1000;
const BATCH_SIZE = 50;
/** The greatest number of reports that are kept without a connection. The newest stay. */
const MOST_KEPT = 500;

const writable = (_name: string, value: unknown) => (typeof value === 'bigint' ? String(value) : value);

/**
 * Collects reports and posts them in batches when the phone is idle. `toBody` makes the request's body. Failures aren't
 * reported; without a connection, the reports go with the next batch.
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

  /** Sends without waiting for further reports. */
  const flush = () => whenIdle(() => void send());

  // A hidden page may never run again, so the reports are sent at once. The listener is on the window, so that
  // listeners on the document can add their last reports before.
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
