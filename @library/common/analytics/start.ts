import {watchHotUpgrades} from './appEvents';
import {VeskCollector} from './hostCollector';
import {VeskToastHelper} from './pageTracking';
import {unifiedVeskCollectEventListener, watchAppUse} from './unifiedCollector';
import {keepUsageTime} from './usageRecord';

/** Begins to count and to listen. The shared application and the testers' toast follow the host's own events. */
export function startAnalytics() {
  VeskCollector.addCollectListener(unifiedVeskCollectEventListener);
  VeskCollector.addCollectListener((...event) => {
    if (VeskToastHelper.shouldShowToast(event)) VeskToastHelper.toast(event);
  });
  watchAppUse();
  watchHotUpgrades();
  keepUsageTime();
}
