import {fetchCaller} from '@library/common/http';
import {DeviceUtils} from '@library/common/nativeServices';
import appEventBus from '@library/core/eventBus';
import {expect, it, vi} from 'vitest';
import {REFRESH_DEVICE_LIST, updateDeviceTrustedStatus} from './deviceApi';

const recorded = {deviceName: '旧名', deviceType: 'Phone 8', devicePlatform: 'ios 15.4'};
const phone = {device_id: '71', device_name: '新名', device_type: '', os_version: '13'};

it.each([
  [
    'the phone in hand as it is now',
    71,
    {deviceName: '新名', deviceType: 'Phone 8', devicePlatform: 'android 13'},
  ],
  ['another one as it was recorded', '72', recorded],
])('describes %s', async (_which, deviceId, described) => {
  vi.spyOn(DeviceUtils, 'getDeviceInfo').mockResolvedValue(phone as never);
  const post = vi.spyOn(fetchCaller, 'post').mockResolvedValue(null);
  await updateDeviceTrustedStatus({...recorded, deviceId}, true);
  expect(post.mock.lastCall?.[1]).toEqual({deviceId, ...described, isTrusted: true});
});

it('sends nothing when the phone does not say what it is, and ends quietly when it is refused', async () => {
  const refreshed = vi.fn();
  appEventBus.addEventListener(REFRESH_DEVICE_LIST, refreshed);
  const post = vi.spyOn(fetchCaller, 'post').mockRejectedValue(new Error('offline'));
  const info = vi.spyOn(DeviceUtils, 'getDeviceInfo').mockRejectedValueOnce(new Error('no info'));
  await expect(updateDeviceTrustedStatus({}, false)).rejects.toThrow('no info');
  expect(post).not.toHaveBeenCalled();

  info.mockResolvedValue(phone as never);
  await updateDeviceTrustedStatus({}, false);
  expect(post).toHaveBeenCalledOnce();
  expect(refreshed).not.toHaveBeenCalled();
});
