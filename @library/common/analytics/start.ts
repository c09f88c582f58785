import {watchHotUpgrades} from './appEvents';
import {VeskCollector} from './hostCollector';
import {showToTesters} from './pageTracking';
import {unifiedVeskCollectEventListener, watchAppUse} from './unifiedCollector';
import {keepUsageTime} from './usageRecord';

/** Starts analytics. The shared application and the toasts for testers listen to the host's own events. */
export function startAnalytics() {
  VeskCollector.addCollectListener(unifiedVeskCollectEventListener);
  VeskCollector.addCollectListener(showToTesters);
  watchAppUse();
  watchHotUpgrades();
  keepUsageTime();
}
