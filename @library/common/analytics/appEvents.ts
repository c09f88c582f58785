/*
 * Turns what happens to the app itself into events of the host's collector: an opening of the app,
 * the end of a hot update and the run of a bundle. The two bundle events share pickVeskData, so
 * their bundle_ fields have the same names and fallbacks. watchHotUpgrades returns its
 * subscription, which the caller has to remove when it no longer wants the events.
 */
import type {BundleInfo} from '@platform/bundleLoader';
import {DeviceEventEmitter} from 'react-native';
import {checkNotificationPermission} from '../push';
import {VeskCollector} from './hostCollector';

/** How the phone names the end of a hot update, by name and by code. */
export const HotUpgradeCode = withNames({
  UNKNOWN: -1,
  SUCCESS: 0,
  WYSTAN_RES_NOT_EXIST: 1,
  BUNDLE_SAME_VERSION: 2,
  HASH_NOT_MATCH: 3,
  VERSION_NOT_MATCH_APP: 4,
  WYSTAN_CHECK_VERSION_FAILED: 301,
  BUNDLE_FILE_MISSING: 302,
  BUNDLE_FILE_COPY_FAILED: 303,
  JS_BUNDLE_INJECT_CODE_FAILED: 304,
  WYSTAN_UPDATE_FAILED: 305,
} as const);

/**
 * Adds the way back from code to name, so that HotUpgradeCode.SUCCESS is 0 and HotUpgradeCode[0]
 * is 'SUCCESS'. Codes must differ, or the later name replaces the earlier one. The constant above
 * calls this before its line is reached, which works for a function declaration but not for a
 * const.
 */
function withNames<Codes extends Readonly<Record<string, number>>>(codes: Codes) {
  const names = Object.fromEntries(Object.entries(codes).map(([name, code]) => [code, name]));
  return {...names, ...codes} as Codes & Readonly<Record<number, string>>;
}

/** "wystan" for a hot update, "app_build" for the copy that came with the app. */
type BundleSource = 'wystan' | 'app_build';

export function pickVeskData(info: Partial<BundleInfo> | null | undefined, source: BundleSource) {
  const bundle = info ?? {};
  return {
    bundle_name: bundle.name,
    bundle_base_version: bundle.base_version ?? bundle.version ?? '',
    bundle_version: bundle.bundle_version,
    bundle_hash: bundle.hash,
    bundle_apply_hash: bundle.apply_common_hash,
    bundle_platform: String(bundle.platform ?? '').toLowerCase(),
    bundle_download_time: '',
    bundle_id: bundle.id ?? -1,
    bundle_update_begin_time: '',
    bundle_update_finish_time: '',
    bundle_apply_time: '',
    bundle_source_from: source,
  };
}

export const collectHotUpgradeDownload = (code: number, message: string, bundle?: BundleInfo | null) =>
  VeskCollector.collectEvent('hot_upgrade_download', {
    params: {...pickVeskData(bundle, 'wystan'), code, message},
  });

export const collectHotUpgradeApply = (bundle: BundleInfo, source: BundleSource) =>
  VeskCollector.collectEvent('hot_upgrade_apply', {params: pickVeskData(bundle, source)});

/** Reports each bundle that was run. */
export function reportBundleRun(bundle: BundleInfo) {
  // A source_from that is missing or has another value counts as the copy from the app.
  const isHotUpdate = bundle.source_from === 'wystan';
  console.info(isHotUpdate ? '上报热更新使用埋点' : '上报子应用运行埋点');
  collectHotUpgradeApply(bundle, isHotUpdate ? 'wystan' : 'app_build');
}

type HotUpgrade = {code: number; message: string; data?: BundleInfo | null};

/** Reports each hot update that the phone has fetched or tried to fetch. */
export const watchHotUpgrades = () =>
  DeviceEventEmitter.addListener('ON_NATIVE_HOT_UPGRADE_FINISHED', (upgrade?: HotUpgrade) => {
    console.log('热更新完成！', upgrade);
    // A signal that brings no upgrade is logged but not reported.
    if (upgrade) collectHotUpgradeDownload(upgrade.code, upgrade.message, upgrade.data);
  });

export async function collectAppOpen(openType: string) {
  // A check that fails counts as switched on.
  const isOpen = await checkNotificationPermission().catch(() => true);
  const params = {open_type: openType, ext_info: {push_switch: isOpen ? 'open' : 'closed'}};
  VeskCollector.collectEvent('app_open', {params});
}
