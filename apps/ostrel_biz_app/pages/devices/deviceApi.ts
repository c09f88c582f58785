import {fetchCaller, isCancelled, listOf} from '@library/common/http';
import {GET_DEVICE_LIST, POST_UPSERT_DEVICE} from '@library/common/http/paths';
import {DeviceUtils} from '@library/common/nativeServices';
import appEventBus from '@library/core/eventBus';
import {Platform} from 'react-native';
import {Toast} from 'vantel';

/** A phone on which the user has signed in. */
export type DeviceRecord = {
  deviceId?: string | number;
  deviceName?: string;
  deviceType?: string;
  devicePlatform?: string;
  /** Whether the user can sign in there without a further check. */
  isTrusted?: boolean;
  /** The user's last sign-in there, as a text. */
  formatLoginTime?: string;
};

/** Sent on the event bus when the user has trusted a device, or no longer trusts it. */
export const REFRESH_DEVICE_LIST = 'REFRESH_DEVICE_LIST';

export const isSameDevice = (one: unknown, other: unknown) => String(one ?? '') === String(other ?? '');

export const fetchDevices = async (): Promise<readonly DeviceRecord[]> =>
  listOf(await fetchCaller.get(GET_DEVICE_LIST));

/** The data of a device to save: current ones for this phone, recorded ones for others. */
async function describe({
  deviceId = '',
  deviceName = '',
  deviceType = '',
  devicePlatform = '',
}: DeviceRecord) {
  const phone = await DeviceUtils.getDeviceInfo();
  if (!isSameDevice(phone.device_id, deviceId)) return {deviceId, deviceName, deviceType, devicePlatform};
  return {
    deviceId,
    deviceName: phone.device_name || deviceName,
    deviceType: phone.device_type || deviceType,
    devicePlatform: `${Platform.OS} ${phone.os_version}`,
  };
}

/** Resolves once the back end has answered, even if it has refused; a toast tells the result. */
export async function updateDeviceTrustedStatus(device: DeviceRecord, isTrusted: boolean) {
  const description = await describe(device);
  try {
    await fetchCaller.post(POST_UPSERT_DEVICE, {...description, isTrusted});
  } catch (error) {
    if (!isCancelled(error)) Toast.error('网络异常');
    return;
  }
  appEventBus.emit(REFRESH_DEVICE_LIST);
  Toast.success(`${isTrusted ? '已信任设备' : '已取消信任设备'}【${device.deviceName ?? ''}】`);
}
