import {isSameValue} from '@library/shared/pickers';
import type {Store} from './api';

/** The entry for all stores, which stands in the list like a store. */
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

/** The chosen stores. "全部" includes those that were found after it was chosen. */
export const completed = (chosen: readonly Store[], known: readonly Store[]) =>
  hasAll(chosen) ? joined(chosen, known) : chosen;

/**
 * The choice after a press on a store. "全部" selects and clears all; it is selected with the last store and cleared with
 * any. `known` contains it once all stores have been listed: before that the last one can't be recognised.
 */
export function press(store: Store, before: readonly Store[], known: readonly Store[]): readonly Store[] {
  const chosen = completed(before, known);
  if (isAll(store)) return hasAll(chosen) ? [] : known;
  if (holds(chosen, store)) return realStores(chosen).filter(one => !isSameValue(one.poiId, store.poiId));
  const next = [...chosen, store];
  const isLast = hasAll(known) && realStores(known).every(one => holds(next, one));
  return isLast ? joined(next, known) : next;
}
