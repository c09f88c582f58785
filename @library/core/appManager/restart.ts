import {AppManager} from '@platform/bundleLoader';
import {appStorage} from '@platform/storage';

/** Set while the app restarts for a newer bundle: the next sign-in reopens the tab that was open. */
export const OstrelAppHotUpdateTag = 'OSTREL_APP_HOT_UPDATE_TAG';

export async function restartForUpdate() {
  // On a full phone it restarts all the same, on the first tab.
  await appStorage.setItem(OstrelAppHotUpdateTag, '1').catch(() => {});
  AppManager.reload();
}
