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

/** The back end can do without these: nobody waits for them, and the client has reported a failure. */
const tell = (path: string, body?: object) => void fetchCaller.post(path, body).catch(() => {});

export async function reportDevice(mode: 'report' | 'release') {
  const deviceId = await DeviceUtils.getDeviceId();
  RequestUtils.setDid(deviceId);
  tell(mode === 'report' ? REPORT_DEVICE_ID : RELEASE_DEVICE_ID, {deviceId});
  tell(UPDATE_DEVICE_LOGIN_TIME);
}

export async function sendUserAppStatus(status = 'online') {
  const deviceId = await DeviceUtils.getDeviceId();
  if (!userInstance.getInfo().employeeId || !userInstance.getToken()) return;
  tell(status === 'online' ? DEVICE_ONLINE : DEVICE_OFFLINE, {deviceId});
}
