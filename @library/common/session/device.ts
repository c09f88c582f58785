import {onUserReset} from '@library/core/userReset';
import {DeviceUtils} from '@platform/device';
import {fetchCaller} from '../http';
import {
  DEVICE_OFFLINE,
  DEVICE_ONLINE,
  RELEASE_DEVICE_ID,
  REPORT_DEVICE_ID,
  UPDATE_DEVICE_LOGIN_TIME,
} from '../http/paths';
import {RequestUtils} from './requestUtils';
import {userInstance} from './user';

/** The back end can do without these, and the client has reported a failure. */
const tell = (path: string, body?: object): Promise<unknown> => fetchCaller.post(path, body).catch(() => {});

/** All requests name the phone from then on. */
export async function nameDevice(): Promise<string> {
  const deviceId = await DeviceUtils.getDeviceId();
  RequestUtils.setDid(deviceId);
  return deviceId;
}

let report: Promise<unknown> | undefined;
onUserReset(() => {
  report = undefined;
});

/** Ends when the back end knows this phone as the user's. It is told once, by the first who wants to be sure. */
export function deviceReported(): Promise<unknown> {
  report ??= nameDevice().then(
    deviceId => Promise.all([tell(REPORT_DEVICE_ID, {deviceId}), tell(UPDATE_DEVICE_LOGIN_TIME)]),
    () => {},
  );
  return report;
}

export async function releaseDevice() {
  const deviceId = await nameDevice();
  report = undefined;
  void tell(RELEASE_DEVICE_ID, {deviceId});
  void tell(UPDATE_DEVICE_LOGIN_TIME);
}

export async function sendUserAppStatus(status = 'online') {
  const deviceId = await DeviceUtils.getDeviceId();
  if (!userInstance.getInfo().employeeId || !userInstance.getToken()) return;
  void tell(status === 'online' ? DEVICE_ONLINE : DEVICE_OFFLINE, {deviceId});
}
