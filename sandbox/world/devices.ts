import type {DeviceRecord} from '../../apps/ostrel_biz_app/pages/devices/deviceApi';
import type {Call} from '../backend';

type Device = Required<DeviceRecord> & {deviceId: string};

const HOUR = 3600_000;
/** The name of a phone's system: phones send "android 12" and "ios 15.4". */
const systemName = (text: string) => text.replace(/^android/, 'Android').replace(/^ios/, 'iOS');
const timeOf = (now: number) => new Date(now + 8 * HOUR).toISOString().slice(0, 16).replace('T', ' ');

/** Phones that every person has used before. */
const former = (now: number): Device[] => [
  {
    deviceId: '7000000000000000002',
    deviceName: '旧手机',
    deviceType: 'Phone 8',
    devicePlatform: 'iOS 15.4',
    isTrusted: false,
    formatLoginTime: timeOf(now - 900 * HOUR),
  },
  {
    deviceId: '7000000000000000001',
    deviceName: '办公室的平板',
    deviceType: 'Tab 11',
    devicePlatform: 'Android 12',
    isTrusted: true,
    formatLoginTime: timeOf(now - 50 * HOUR),
  },
];

const trust = ({world}: Pick<Call, 'world'>) => world.keep('trust', () => ({isForAll: false}));

/** Makes every phone a trusted one, so that the app doesn't ask the user about it. */
export const trustAllPhones = (order: Pick<Call, 'world'>) => void (trust(order).isForAll = true);

/** The person's phones. The calling phone is added at its first call. */
export function devicesOf(call: Call): Map<string, Device> {
  const {world, person, headers} = call;
  const all = world.keep('devices', () => new Map<number, Map<string, Device>>());
  const own = all.get(person.id) ?? new Map(former(world.now()).map(device => [device.deviceId, device]));
  all.set(person.id, own);
  const deviceId = headers['ostrel-app-did'] ?? '';
  if (deviceId && !own.has(deviceId)) {
    own.set(deviceId, {
      deviceId,
      deviceName: '新设备',
      deviceType: '',
      devicePlatform: systemName(headers['x-platform'] ?? ''),
      isTrusted: trust(call).isForAll,
      formatLoginTime: timeOf(world.now()),
    });
  }
  return own;
}

export const isPhoneTrusted = (call: Call) =>
  trust(call).isForAll || devicesOf(call).get(call.headers['ostrel-app-did'] ?? '')?.isTrusted === true;

/** Changes a device; without an id the calling phone. */
export function saveDevice(call: Call) {
  const {deviceId = call.headers['ostrel-app-did'], ...fields}: DeviceRecord = call.body ?? {};
  const devices = devicesOf(call);
  const old = devices.get(String(deviceId));
  if (!old) return;
  const devicePlatform = systemName(String(fields.devicePlatform ?? old.devicePlatform));
  devices.set(old.deviceId, {...old, ...fields, devicePlatform});
}
