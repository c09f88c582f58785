import {watchHotUpgrades} from './appEvents';
import {VeskCollector} from './hostCollector';
import {showToTesters} from './pageTracking';
import {unifiedVeskCollectEventListener, watchAppUse} from './unifiedCollector';
import {keepUsageTime} from './usageRecord';

/** Begins to count and to listen. The shared application and the testers' toast follow the host's own events. */
export function startAnalytics() {
  VeskCollector.addCollectListener(unifiedVeskCollectEventListener);
  VeskCollector.addCollectListener(showToTesters);
  watchAppUse();
  watchHotUpgrades();
  keepUsageTime();
}
