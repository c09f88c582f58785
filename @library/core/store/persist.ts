import {appStorage, type KeyValueStorage} from '@platform/storage';
import type {Store} from 'redux';
import type {StoreState} from './connect';

export const REHYDRATE = '@@STORE/REHYDRATE';

/** Which slices of a store outlive the run. A new version drops what the older one kept. */
export type PersistConfig = {version?: string; whitelist?: readonly string[]; appKey?: string};

export const createStorePersist = ({version = '0.1', whitelist = [], appKey = ''}: PersistConfig = {}) => ({
  active: true,
  version,
  storeConfig: {
    storage: appStorage as KeyValueStorage,
    whitelist,
    keyPrefix: appKey ? `${appKey}_REDUCER_PERSIST_` : 'REDUCER_PERSIST_',
  },
});

export type StorePersist = ReturnType<typeof createStorePersist>;

const WRITE_PAUSE = 200;

const versionKeyOf = ({storeConfig}: StorePersist) => `${storeConfig.keyPrefix}VERSION`;

export async function updateReducers(store: Store<StoreState>, settings: StorePersist) {
  const {storage, whitelist, keyPrefix} = settings.storeConfig;
  const stored = await storage.getItem(versionKeyOf(settings)).catch(() => null);
  if (stored === settings.version) {
    await readBack(store, settings);
  } else {
    await Promise.all(whitelist.map(slice => storage.removeItem(keyPrefix + slice))).catch(() => {});
    await storage.setItem(versionKeyOf(settings), settings.version).catch(() => {});
  }
  keepWriting(store, settings);
}

async function readBack(store: Store<StoreState>, {storeConfig}: StorePersist) {
  const {storage, whitelist, keyPrefix} = storeConfig;
  const before = store.getState();
  const slices: Record<string, unknown> = {};
  for (const slice of whitelist) {
    try {
      const value: unknown = JSON.parse((await storage.getItem(keyPrefix + slice)) ?? 'null');
      if (typeof value === 'object' && value !== null) slices[slice] = value;
    } catch {
      // Unreadable: the slice starts as it is.
    }
  }
  // What has changed in the meantime is newer than what was stored.
  const untouched = Object.entries(slices).filter(([slice]) => store.getState()[slice] === before[slice]);
  if (untouched.length > 0)
    store.dispatch({type: REHYDRATE, payload: Object.fromEntries(untouched)} as never);
}

function keepWriting(store: Store<StoreState>, settings: StorePersist) {
  const {storage, whitelist, keyPrefix} = settings.storeConfig;
  let written = store.getState();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const write = () => {
    timer = undefined;
    const state = store.getState();
    const changed = whitelist.filter(
      slice => state[slice] !== written[slice] && typeof state[slice] === 'object',
    );
    written = state;
    const texts = changed.map(slice => [keyPrefix + slice, JSON.stringify(state[slice])] as const);
    // With their version, which a sign-out has taken away.
    for (const [key, text] of [[versionKeyOf(settings), settings.version] as const, ...texts]) {
      storage.setItem(key, text).catch(() => {});
    }
  };
  store.subscribe(() => {
    if (whitelist.some(slice => store.getState()[slice] !== written[slice]))
      timer ??= setTimeout(write, WRITE_PAUSE);
  });
}
