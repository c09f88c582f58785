import {errorReport} from '@library/common/monitoring';
import {DeviceUtils} from '@library/common/nativeServices';
import {versionChecker} from '@library/common/services/versionChecker';
import {BackgroundUpdateModule} from '@platform/updates/installer';
import {Platform} from 'react-native';
import {Toast} from 'vantel';

/** Brands whose phones install apps from the brand's own market. */
const MARKET_BRANDS = new Set(['huawei', 'honor', 'xiaomi', 'vivo', 'oppo', 'meizu']);

export async function installUpdate(installer = '') {
  if (Platform.OS === 'ios') {
    return versionChecker.loadNewerVersion().catch(() => Toast.error('下载失败，请重试'));
  }
  const {brand} = await DeviceUtils.getDeviceInfo();
  // On a phone without a market nothing happens.
  if (MARKET_BRANDS.has(brand)) return DeviceUtils.openAppStorePage().catch(() => {});
  if (!installer.endsWith('.apk')) return Toast.error('下载链接错误');
  Toast.info('开始下载');
  try {
    await BackgroundUpdateModule.versionUpdate(installer, DeviceUtils.getAppVersion());
  } catch (error) {
    Toast.error('下载失败，请重试');
    errorReport(error, {position: 'Setting.installUpdate'});
  }
}
