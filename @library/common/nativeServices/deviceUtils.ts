import {settings} from '@library/common/config/settings';
import {openLink} from '@library/common/links/openLink';
import appEventBus from '@library/core/eventBus';
import {DeviceUtils as device} from '@platform/device';
import {SCREENSHOT_EVENT, watchScreenshots} from '@platform/capture/screenshots';

export const ScreenOrientation = {LANDSCAPE: 0, PORTRAIT: 1} as const;

const storePage = () => `market://details?id=${settings.packageId}`;

async function openAppStorePage() {
  const url = storePage();
  if (!(await openLink(url))) throw new Error(`can not open url: ${url}`);
}

export const DeviceUtils = Object.assign(device, {
  getNetworkStatus: async () => (await device.getDeviceInfo()).ac,

  addScreenShotListener(fn: () => void) {
    watchScreenshots();
    appEventBus.addEventListener(SCREENSHOT_EVENT, fn);
  },
  removeScreenShotListener: (fn: () => void) => appEventBus.removeListener(SCREENSHOT_EVENT, fn),

  openAppStorePage,
  /** Does the same, without failing on a phone without an app market. */
  openIOSAppStoreReview: () => openAppStorePage().catch(() => {}),
});
