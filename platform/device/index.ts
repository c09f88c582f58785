import {networkAccess} from '../network';
import {deviceStorage} from '../storage';
import {isIPhone} from './whichPhone';

export type DeviceInfo = {
  aid: string;
  iid: string;
  device_id: string;
  device_type: string;
  device_name: string;
  brand: string;
  os_version: string;
  app_name: string;
  ac: string;
  package_channel: string;
};

const APP_ID = '3711';

const ids = new Map<string, Promise<string>>();

/** A random number that the phone keeps. */
function lastingId(name: string): Promise<string> {
  let id = ids.get(name);
  if (!id) {
    id = deviceStorage
      .getItem(name)
      .catch(() => null)
      .then(async stored => {
        if (stored) return stored;
        const digits = crypto
          .getRandomValues(new Uint8Array(18))
          .reduce((text, byte) => text + (byte % 10), '7');
        // If it can't be stored, the phone gets another number at the next start.
        await deviceStorage.setItem(name, digits).catch(() => {});
        return digits;
      });
    ids.set(name, id);
  }
  return id;
}

type PhoneHints = {
  getHighEntropyValues(names: string[]): Promise<{model?: string; platformVersion?: string}>;
};

/** The phone's model and the version of its system. iPhones tell no model. */
async function describePhone(): Promise<{model: string; version: string}> {
  const {userAgent, userAgentData} = navigator as Navigator & {userAgentData?: PhoneHints};
  if (isIPhone) {
    // The system's own number stands still since version 18.6, but the browser's is the same one.
    const [, version = ''] = /Version\/([\d.]+)/.exec(userAgent) ?? / OS ([\d_]+) like/.exec(userAgent) ?? [];
    return {model: userAgent.includes('iPhone') ? 'iPhone' : 'iPad', version: version.replaceAll('_', '.')};
  }
  // In its user agent Chrome calls all phones "K" with Android 10.
  const asked = userAgentData?.getHighEntropyValues(['model', 'platformVersion']);
  const {model, platformVersion = ''} = (await asked?.catch(() => undefined)) ?? {};
  if (model) return {model, version: platformVersion.replace(/(\.0)+$/, '')};
  const about = /\(([^)]*)\)/.exec(userAgent)?.[1]?.split(';') ?? [];
  const [, version = '13'] = /Android ([\d.]+)/.exec(userAgent) ?? [];
  return {
    model:
      about
        // Behind it Huawei's browser names its services, and those of vivo and Honor may add "wv".
        .findLast(part => !/MSCore | wv$/.test(part))
        ?.replace(/ Build\/.*/, '')
        .trim() || 'browser',
    version,
  };
}

export const DeviceUtils = {
  getDeviceId: () => lastingId('device-id'),
  getInstallId: () => lastingId('install-id'),
  getAppVersion: () => __APP_VERSION__,
  getStorage: (key: string) => deviceStorage.getItem(key),
  setStorage: (key: string, value: string) => deviceStorage.setItem(key, value),
  isHarmony: () => false,
  /** A page has no system bars to lie under. */
  setFitsSystemWindowsForAndroid: (_flag: boolean) => {},
  getUserAgent: () => navigator.userAgent,
  /** In bytes; 0 if the browser doesn't tell it. */
  async getFreeDiskStorage(): Promise<number> {
    const {quota = 0, usage = 0} = (await navigator.storage?.estimate?.().catch(() => undefined)) ?? {};
    return quota - usage;
  },
  async getDeviceInfo(): Promise<DeviceInfo> {
    const {model, version} = await describePhone();
    return {
      aid: APP_ID,
      iid: await lastingId('install-id'),
      device_id: await lastingId('device-id'),
      device_type: model,
      device_name: model,
      brand: 'web',
      os_version: version,
      app_name: 'Pellumo',
      ac: networkAccess(),
      package_channel: 'web',
    };
  },
};
