import {operation} from '@library/common/analytics';
import type {UpgradeInfo} from '@library/common/services/versionChecker';
import {DeviceUtils} from '@platform/device';

const modes = new Map([
  ['necessary', '强制更新'],
  ['optional', '非强制化更新'],
]);

/** The fields about the newer version for its events. */
export const getUpgradeVeskExtInfo = ({id, update_mode = '', platform_uniq_version}: UpgradeInfo) => ({
  type: modes.get(update_mode) ?? '非强制更新，弹窗',
  id,
  currentVersion: DeviceUtils.getAppVersion(),
  targetVersion: platform_uniq_version,
});

/** Reports what the user has chosen when a newer version was offered. */
export const collectUpgrade = (choice: string, upgrade: UpgradeInfo) =>
  operation('版本更新', choice, undefined, getUpgradeVeskExtInfo)(upgrade);
