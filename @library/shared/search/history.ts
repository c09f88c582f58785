import {appStorage} from '@library/common/session';
import {onUserReset, rememberUser} from '@library/core/userReset';
import {sameContent} from 'vantel/inner';

export type HistoryStore = Pick<typeof appStorage, 'getItem' | 'setItem' | 'removeItem'>;

/** How the searches are written as a text. */
export type HistoryCodec<Item> = {
  write: (items: readonly Item[]) => string;
  /** May throw an error if it can't read the text. */
  read: (text: string) => unknown;
};

export type History<Item> = {
  read(): Promise<readonly Item[]>;
  /** Puts a search first, and gives the new list. */
  add(item: Item): Promise<readonly Item[]>;
  remove(item: Item): Promise<readonly Item[]>;
  clear(): Promise<void>;
  /** The listener gets the new list after each change, also after one on another page. */
  subscribe(listener: (items: readonly Item[]) => void): () => void;
};

export type HistoryOptions<Item> = {
  /** The key in `store`. For a history of one user it contains his id. */
  key: string;
  limit?: number;
  /** By default the phone's storage, which is emptied at sign-out. */
  store?: HistoryStore;
  isSame?: (one: Item, other: Item) => boolean;
  /** By default JSON. */
  codec?: HistoryCodec<Item>;
  /** Called when the stored text can't be read. The text is then removed, so that this happens once. */
  onUnreadable?: (error: unknown) => void;
};

type Subscription = {store: HistoryStore; key: string; listen: (items: readonly any[]) => void};

const subscriptions = new Set<Subscription>();
onUserReset(() => subscriptions.forEach(({listen}) => listen([])));

let lastChange: Promise<unknown> = Promise.resolve();
/** Each change waits for the one before it: two at once would keep only one search, or bring back a cleared one. */
function inTurn<Result>(change: () => Promise<Result>): Promise<Result> {
  const changed = lastChange.then(change);
  lastChange = changed.catch(() => {});
  return changed;
}

/** A store that lasts until the app closes or the user signs out. */
export function memoryStore(): HistoryStore {
  const kept = new Map<string, string>();
  onUserReset(() => kept.clear());
  return {
    getItem: async key => kept.get(key) ?? null,
    setItem: async (key, text) => void kept.set(key, text),
    removeItem: async key => void kept.delete(key),
  };
}

/** Puts the newest search first and removes its repetition, for apps that keep the searches in a slice. */
export const withNewest = <Item>(
  items: readonly Item[],
  item: Item,
  limit = 10,
  isSame: (one: Item, other: Item) => boolean = sameContent,
): readonly Item[] => [item, ...items.filter(other => !isSame(item, other))].slice(0, limit);

/** The user's last searches, the newest first, without repetitions. */
export function createHistory<Item>({
  key,
  limit = 10,
  store = appStorage,
  isSame = sameContent,
  codec = {write: JSON.stringify, read: JSON.parse},
  onUnreadable,
}: HistoryOptions<Item>): History<Item> {
  const read = async (): Promise<readonly Item[]> => {
    const text = await store.getItem(key).catch(() => null);
    if (!text) return [];
    try {
      const items = codec.read(text);
      return Array.isArray(items) ? items : [];
    } catch (error) {
      if (!onUnreadable) return [];
      await store.removeItem(key).catch(() => {});
      onUnreadable(error);
      return [];
    }
  };
  const tell = (items: readonly Item[]) =>
    subscriptions.forEach(one => one.store === store && one.key === key && one.listen(items));
  const change = (next: (items: readonly Item[]) => readonly Item[]): Promise<readonly Item[]> => {
    const isSameUser = rememberUser();
    return inTurn(async () => {
      const items = next(await read());
      // A search from before the sign-out must not be stored after it.
      if (!isSameUser()) return [];
      // If storing fails, the search still goes on.
      await store.setItem(key, codec.write(items)).catch(() => {});
      tell(items);
      return items;
    });
  };
  return {
    read,
    add: item => change(items => withNewest(items, item, limit, isSame)),
    remove: item => change(items => items.filter(other => !isSame(item, other))),
    clear: () =>
      inTurn(async () => {
        await store.removeItem(key);
        tell([]);
      }),
    subscribe(listen) {
      const subscription = {store, key, listen};
      subscriptions.add(subscription);
      return () => void subscriptions.delete(subscription);
    },
  };
}
