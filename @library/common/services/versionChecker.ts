import {restartForUpdate} from '@library/core/appManager';
import {isRecord} from '@library/core/isRecord';
import {DeviceUtils} from '@platform/device';
import {isReplaced} from '@platform/updates/release';
import {compareVersions} from '@platform/versions';
import {Platform} from 'react-native';
import {makeFullPath} from '../config/companyPaths';
import hosts from '../config/hosts';
import fetchCaller from '../http/clients';

/** The back end's data about the newest version. */
export type UpgradeInfo = {
  id?: number | string;
  platform_uniq_version?: string;
  download_url?: string;
  /** The release notes, a list of texts in JSON. */
  desc_info?: string;
  /** With "necessary", the app can't be used without the update. */
  update_mode?: string;
  /** The size of the installer in bytes. */
  size?: number;
};

export type LatestPackage = {
  canUpdate: boolean;
  newVersion: string;
  data?: {android?: {address?: string}};
  upgradeInfo?: UpgradeInfo;
};

const LATEST = makeFullPath('/bff/version/latest', hosts.bffHost);

const noUpdate: LatestPackage = {canUpdate: false, newVersion: ''};

async function getLastestPkg(): Promise<LatestPackage> {
  const answer: unknown = await fetchCaller.get(LATEST, {
    params: {version: DeviceUtils.getAppVersion(), platform: Platform.OS},
    isUnasked: true,
  });
  const info = isRecord(answer) ? (answer as UpgradeInfo) : {};
  const {platform_uniq_version: newVersion, download_url: address} = info;
  if (!newVersion || compareVersions(newVersion, DeviceUtils.getAppVersion()) <= 0) return noUpdate;
  // iPhones run no installer: there the newer version comes from the server, once it has it.
  if (Platform.OS === 'ios' && !(await isReplaced())) return noUpdate;
  return {canUpdate: true, newVersion, data: {android: {address}}, upgradeInfo: info};
}

/** Starts the newer version that the server has. */
async function loadNewerVersion() {
  // Without the server the browser's error page would take the app's place.
  if (!(await isReplaced())) throw new Error('The server has no newer version now');
  await restartForUpdate();
}

export const versionChecker = {
  CHECK_NET_TEXT: '正在检查网络...',
  checkVersion: async () => ({canUpdate: (await getLastestPkg()).canUpdate}),
  getLastestPkg,
  loadNewerVersion,
};
