export {nativeMonitor} from '../monitoring';
export {
  collectAppOpen,
  collectHotUpgradeApply,
  collectHotUpgradeDownload,
  HotUpgradeCode,
  pickVeskData,
  reportBundleRun,
} from './appEvents';
export {AnalyticsCollector, type CollectListener, describeDevice, type TrackingEvent} from './collector';
export {VeskCollector} from './hostCollector';
export * from './hostEvents';
export {collectPageFlow, collectUseAppPageDuration, reportPageMove} from './pageFlow';
export {describePages, getPageId, type PageLabels} from './pageLabels';
export {getCurrentPageId, showToTesters, VeskToastHelper} from './pageTracking';
export {describeRoles, followUser, reportAs} from './signedIn';
export {startAnalytics} from './start';
export {unifiedVeskCollectEventListener, UnifiedVeskCollector} from './unifiedCollector';
export * from './usageRecord';
export {UsageReporter} from './usageReporter';
