import {appStorage} from '@library/common/session';
import {sameContent} from 'vantel/inner';

export type History<Item> = {
  read(): Promise<readonly Item[]>;
  /** Puts it first, and answers with what there is then. */
  add(item: Item): Promise<readonly Item[]>;
  clear(): Promise<void>;
};

export type HistoryOptions<Item> = {
  /** Where it lies. A user's own history has him in its key. */
  key: string;
  limit?: number;
  /** Where it is kept: the phone, emptied at sign-out, unless another store is given. */
  store?: Pick<typeof appStorage, 'getItem' | 'setItem' | 'removeItem'>;
  isSame?: (one: Item, other: Item) => boolean;
};

/** What the user has searched for last, newest first, each once. */
export function createHistory<Item>({
  key,
  limit = 10,
  store = appStorage,
  isSame = sameContent,
}: HistoryOptions<Item>): History<Item> {
  const read = async (): Promise<readonly Item[]> => {
    try {
      const items: unknown = JSON.parse((await store.getItem(key)) ?? '[]');
      return Array.isArray(items) ? items : [];
    } catch {
      return [];
    }
  };
  return {
    read,
    async add(item) {
      const others = (await read()).filter(other => !isSame(item, other));
      const items = [item, ...others].slice(0, limit);
      // What can't be kept is forgotten: nobody's search fails for it.
      await store.setItem(key, JSON.stringify(items)).catch(() => {});
      return items;
    },
    clear: () => store.removeItem(key),
  };
}
