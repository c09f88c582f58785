import {isSameValue} from '@library/shared/pickers';
import type {Store} from './api';

/** Stands among the stores for all of them. */
export const ALL_SELECTED: Store = {poiId: 'all', poiName: '全部'};

const isAll = ({poiId}: Store) => poiId === ALL_SELECTED.poiId;
const holds = (stores: readonly Store[], {poiId}: Store) =>
  stores.some(store => isSameValue(store.poiId, poiId));

export const hasAll = (stores: readonly Store[]) => stores.some(isAll);
export const realStores = (stores: readonly Store[]) => stores.filter(store => !isAll(store));

export const joined = (stores: readonly Store[], more: readonly Store[]): readonly Store[] => [
  ...stores,
  ...more.filter(store => !holds(stores, store)),
];

export const isChosen = (store: Store, chosen: readonly Store[]) => hasAll(chosen) || holds(chosen, store);

/** Whoever chose all of them means those, too, that a later search has found. */
export const completed = (chosen: readonly Store[], known: readonly Store[]) =>
  hasAll(chosen) ? joined(chosen, known) : chosen;

/**
 * "全部" brings and takes all; it comes with the last store, and goes with the first that is taken out. It stands among
 * the known stores once all have been listed: before that nobody knows which is the last.
 */
export function press(store: Store, before: readonly Store[], known: readonly Store[]): readonly Store[] {
  const chosen = completed(before, known);
  if (isAll(store)) return hasAll(chosen) ? [] : known;
  if (holds(chosen, store)) return realStores(chosen).filter(one => !isSameValue(one.poiId, store.poiId));
  const next = [...chosen, store];
  const isLast = hasAll(known) && realStores(known).every(one => holds(next, one));
  return isLast ? joined(next, known) : next;
}
