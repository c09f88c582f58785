import {VeskCollector} from './hostCollector';
import {VeskToastHelper} from './pageTracking';
import {unifiedVeskCollectEventListener, watchAppUse} from './unifiedCollector';

/** What follows from the host's events: the shared application's, and the testers' toast. */
export function startAnalytics() {
  VeskCollector.addCollectListener(unifiedVeskCollectEventListener);
  VeskCollector.addCollectListener((...event) => {
    if (VeskToastHelper.shouldShowToast(event)) VeskToastHelper.toast(event);
  });
  watchAppUse();
}
