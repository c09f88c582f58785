import {appStorage, type KeyValueStorage} from '@platform/storage';
import type {Store} from 'redux';
import type {StoreState} from './connect';

export const REHYDRATE = '@@STORE/REHYDRATE';

/** Which slices of a store outlive the run. When `version` changes, the stored ones are dropped. */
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

/** Reads the chosen slices back, and from then on writes those that change. */
export async function updateReducers(store: Store<StoreState>, settings: StorePersist) {
  const {storage, whitelist, keyPrefix} = settings.storeConfig;
  const first = store.getState();
  const version = await storage.getItem(versionKeyOf(settings)).catch(() => null);
  if (version === settings.version)
    return keepWriting(store, settings, await readBack(store, settings, first));

  await Promise.all(whitelist.map(slice => storage.removeItem(keyPrefix + slice))).catch(() => {});
  await storage.setItem(versionKeyOf(settings), settings.version).catch(() => {});
  keepWriting(store, settings, first);
}

/** Gives the state as it is stored. Slices that differ from it have still to be written. */
async function readBack(store: Store<StoreState>, {storeConfig}: StorePersist, first: StoreState) {
  const {storage, whitelist, keyPrefix} = storeConfig;
  const stored: Record<string, unknown> = {};
  for (const slice of whitelist) {
    try {
      const value: unknown = JSON.parse((await storage.getItem(keyPrefix + slice)) ?? 'null');
      if (typeof value === 'object' && value !== null) stored[slice] = value;
    } catch {
      // An unreadable slice keeps its first state.
    }
  }
  // A slice that has changed since the start is newer than the stored one.
  const untouched = Object.keys(stored).filter(slice => store.getState()[slice] === first[slice]);
  const payload = Object.fromEntries(untouched.map(slice => [slice, stored[slice]]));
  if (untouched.length > 0) store.dispatch({type: REHYDRATE, payload} as never);
  return {...first, ...Object.fromEntries(untouched.map(slice => [slice, store.getState()[slice]]))};
}

function keepWriting(store: Store<StoreState>, settings: StorePersist, stored: StoreState) {
  const {storage, whitelist, keyPrefix} = settings.storeConfig;
  let written = stored;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const changedSlices = () => whitelist.filter(slice => store.getState()[slice] !== written[slice]);
  const write = () => {
    timer = undefined;
    const state = store.getState();
    const texts = changedSlices()
      .filter(slice => typeof state[slice] === 'object')
      .map(slice => [keyPrefix + slice, JSON.stringify(state[slice])] as const);
    written = state;
    // The version is written each time, because a sign-out removes it.
    for (const [key, text] of [[versionKeyOf(settings), settings.version] as const, ...texts]) {
      storage.setItem(key, text).catch(() => {});
    }
  };
  const look = () => {
    if (changedSlices().length > 0) timer ??= setTimeout(write, WRITE_PAUSE);
  };
  store.subscribe(look);
  look();
}
