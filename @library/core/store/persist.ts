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

export async function updateReducers(store: Store<StoreState>, {version, storeConfig}: StorePersist) {
  const {storage, whitelist, keyPrefix} = storeConfig;
  const versionKey = `${keyPrefix}VERSION`;
  const stored = await storage.getItem(versionKey).catch(() => null);
  if (stored !== null && stored !== version) {
    // Before anything is read back, or slices of the old version would enter the state.
    await Promise.all(whitelist.map(slice => storage.removeItem(keyPrefix + slice))).catch(() => {});
  }
  await readBack(store, storeConfig);
  keepWriting(store, storeConfig);
  if (stored !== version) await storage.setItem(versionKey, version).catch(() => {});
}

async function readBack(
  store: Store<StoreState>,
  {storage, whitelist, keyPrefix}: StorePersist['storeConfig'],
) {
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
  // What the user has changed (or signing out has emptied) in the meantime is newer than what was stored.
  const untouched = Object.entries(slices).filter(([slice]) => store.getState()[slice] === before[slice]);
  if (untouched.length > 0)
    store.dispatch({type: REHYDRATE, payload: Object.fromEntries(untouched)} as never);
}

function keepWriting(store: Store<StoreState>, {storage, whitelist, keyPrefix}: StorePersist['storeConfig']) {
  let written = store.getState();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const write = () => {
    timer = undefined;
    const state = store.getState();
    for (const slice of whitelist) {
      if (state[slice] === written[slice] || typeof state[slice] !== 'object') continue;
      storage.setItem(keyPrefix + slice, JSON.stringify(state[slice])).catch(() => {});
    }
    written = state;
  };
  store.subscribe(() => {
    if (whitelist.some(slice => store.getState()[slice] !== written[slice]))
      timer ??= setTimeout(write, WRITE_PAUSE);
  });
}
