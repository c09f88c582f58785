import {appStorage} from '@library/common/session';
import {onUserReset, rememberUser} from '@library/core/userReset';
import {sameContent} from 'vantel/inner';

export type HistoryStore = Pick<typeof appStorage, 'getItem' | 'setItem' | 'removeItem'>;

/** How the searches are written into the store. */
export type HistoryCodec<Item> = {
  write: (items: readonly Item[]) => string;
  /** May throw at what it can't read. */
  read: (text: string) => unknown;
};

export type History<Item> = {
  read(): Promise<readonly Item[]>;
  /** Puts it first, and answers with what there is then. */
  add(item: Item): Promise<readonly Item[]>;
  remove(item: Item): Promise<readonly Item[]>;
  clear(): Promise<void>;
  /** Hears of every change, also of those made on another page. */
  subscribe(listener: (items: readonly Item[]) => void): () => void;
};

export type HistoryOptions<Item> = {
  /** Where it lies. A user's own history has him in its key. */
  key: string;
  limit?: number;
  /** Where it is kept: the phone, emptied at sign-out, unless another store is given. */
  store?: HistoryStore;
  isSame?: (one: Item, other: Item) => boolean;
  /** JSON, unless stored searches are written in another way. */
  codec?: HistoryCodec<Item>;
  /** Told of what is stored and can't be read; it is dropped, so that this happens once. */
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

/** For a history that ends with the run, or with the user. */
export function memoryStore(): HistoryStore {
  const kept = new Map<string, string>();
  onUserReset(() => kept.clear());
  return {
    getItem: async key => kept.get(key) ?? null,
    setItem: async (key, text) => void kept.set(key, text),
    removeItem: async key => void kept.delete(key),
  };
}

/** The newest search first, each once: for those who keep their searches in a slice. */
export const withNewest = <Item>(
  items: readonly Item[],
  item: Item,
  limit = 10,
  isSame: (one: Item, other: Item) => boolean = sameContent,
): readonly Item[] => [item, ...items.filter(other => !isSame(item, other))].slice(0, limit);

/** What the user has searched for last, newest first, each once. */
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
      // A search that was made before the sign-out isn't written after it.
      if (!isSameUser()) return [];
      // What can't be kept is forgotten: nobody's search fails for it.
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
