/*
 * Keeps records of shown assets in storage, with one key for the splash and one per position for
 * dialogs. A dialog record is read, merged and written back as a whole.
 */
import type {ObrelAsset} from '@library/common/services/resourcePositions';
import {getObjectItem, setObjectItem} from '@library/common/session';

export const OBREL_SPLASH_SHOW_INFO_STORAGE_KEY = 'OSTREL_APP_OBREL_SPLASH_SHOW_INFO_STORAGE_KEY';
const dialogKey = (positionId: string) => `OSTREL_APP_OBREL_DIALOG_STORAGE_KEY_${positionId}`;
const MOST_DIALOGS = 10;

export type SplashShow = {id: ObrelAsset['id']; todayCount: number; showTime: number};
export type DialogShow = {id: ObrelAsset['id']; showTime: number};

export async function storedList<Item>(key: string): Promise<readonly Item[]> {
  // A stored value that isn't a list counts as empty, so callers can search the result directly.
  const list = await getObjectItem<Item[]>(key, []);
  return Array.isArray(list) ? list : [];
}

export const getPreObrelDialogShowInfo = (positionId: string) =>
  storedList<DialogShow>(dialogKey(positionId));

/** Stores the shown assets, the newest first and each once. */
export async function setObrelDialogShowInfo(positionId: string, shown: readonly DialogShow[]) {
  try {
    const before = await getPreObrelDialogShowInfo(positionId);
    const others = before.filter(({id}) => !shown.some(one => one.id === id));
    // Stored ids 1, 2, 3 and shown 3, 4 give 3, 4, 1, 2. Beyond ten entries the oldest drop out.
    await setObjectItem(dialogKey(positionId), [...shown, ...others].slice(0, MOST_DIALOGS));
  } catch {
    // If it can't be stored, the asset is shown once more than allowed.
  }
}
