import {CHECK_DEVICE_TIME_NAME_SPACE} from '@library/common/constants/homePage';
import {fetchCaller} from '@library/common/http';
import {GET_DEVICE_IS_TRUSTED, POST_UPSERT_DEVICE} from '@library/common/http/paths';
import {appStorage, userInstance} from '@library/common/session';
import {takeTurn} from '@library/core/turns';
import {rememberUser} from '@library/core/userReset';
import {DeviceUtils} from '@platform/device';
import {Platform} from 'react-native';
import {Dialog, Toast} from 'vantel';

const DAY = 24 * 3600_000;
const DAYS_OF_PEACE = 30;

type DeviceCheck = {
  onOk?: () => void;
  onCancel?: () => void;
  /** Whether the question may come now. Otherwise the next check asks it. */
  mayAsk?: () => boolean;
};

export async function handleUpsertDevice(isTrusted: boolean) {
  const {
    device_name: deviceName,
    device_type: deviceType = '',
    os_version,
  } = await DeviceUtils.getDeviceInfo();
  const devicePlatform = `${Platform.OS} ${os_version}`;
  fetchCaller.post(POST_UPSERT_DEVICE, {deviceName, deviceType, devicePlatform, isTrusted}).then(
    () => isTrusted && Toast.success(`已信任设备【${deviceName}】`),
    error => console.log('更新设备信息失败', error),
  );
  await appStorage.setItem(CHECK_DEVICE_TIME_NAME_SPACE, String(Date.now()));
}

async function hasAnswered(): Promise<boolean> {
  const answeredAt = await appStorage.getItem(CHECK_DEVICE_TIME_NAME_SPACE);
  return !!answeredAt && Date.now() - Number(answeredAt) < DAYS_OF_PEACE * DAY;
}

export type DeviceTrust = {isTrusted?: boolean};

async function isDeviceTrusted(): Promise<boolean> {
  try {
    return (await fetchCaller.get<DeviceTrust>(GET_DEVICE_IS_TRUSTED, {isUnasked: true}))?.isTrusted === true;
  } catch (error) {
    console.log('获取设备信息失败', error);
    return false;
  }
}

/** Asks the user whether this is his own phone, at most once in 30 days. */
export async function checkDevice({onOk, onCancel, mayAsk = () => true}: DeviceCheck = {}) {
  if (userInstance.isAuditorRole) return;
  const isSameUser = rememberUser();
  const {device_name: name} = await DeviceUtils.getDeviceInfo();
  if ((await hasAnswered()) || (await isDeviceTrusted())) return onOk?.();
  const endTurn = await takeTurn();
  // While the dialog waited for its turn, the question may have been answered by another call, or the user may have
  // signed out.
  if ((await hasAnswered()) || !isSameUser() || !mayAsk()) return endTurn();

  const answer = (isOwn: boolean, next?: () => void) => () => {
    void handleUpsertDevice(isOwn)
      .catch(() => {})
      .finally(endTurn)
      .then(next);
  };
  Dialog.confirm({
    title: '常用设备认证',
    content: `为了提升您的使用体验及安全性能，请您确认此设备【${name}】是否为您的常用设备？`,
    okText: '是',
    onOk: answer(true, onOk),
    cancelText: '否',
    onCancel: answer(false, onCancel),
  });
}
