import {DeviceUtils} from '@library/common/nativeServices';
import {userInstance} from '@library/common/session';
import {byItself} from '@library/core/byItself';
import {sharedWork} from '@library/core/sharedWork';
import {call} from '@library/shared/http';
import {currentPosition} from '@library/shared/location';
import {portalBackend} from '@library/shared/services/portal';
import {useSession} from '@library/shared/web';
import {useEffect} from 'react';
import {AppState} from 'react-native';
import {salesPost, showSession} from './client';

const BUSINESS_TYPE = 'SMB';

/** The app portal, which needs the `businessType` in each call. */
export const localPortal = portalBackend({
  title: '本地门户接口请求',
  lanes: {},
  noRightsCodes: [-101],
  prepare: fields => ({businessType: BUSINESS_TYPE, ...fields}),
});
const reportLocation = localPortal.operation<{
  longitude: number;
  latitude: number;
  address?: string;
  province?: string;
  city?: string;
  district?: string;
}>('/location/report');
const bindDevice = salesPost<{device_id: string}>('/sale_device/renew/');

const quiet = {quiet: true};

/** Failures are ignored: the next change of the app's state reports again. */
async function report() {
  if (!userInstance.isSignedIn()) return;
  try {
    const {longitude, latitude, address, province, city, district} = await currentPosition();
    if (!longitude || !latitude) return;
    const place = {longitude, latitude, address, province, city, district};
    await byItself(() => call(reportLocation, place, quiet));
  } catch {}
}
async function bind() {
  try {
    const device_id = String(await DeviceUtils.getDeviceId());
    await byItself(() => call(bindDevice, {device_id}, quiet));
  } catch {}
}

/** The home page's card stays below an opened app, and each change is reported once. */
const followChanges = sharedWork(() => {
  const subscription = AppState.addEventListener('change', () => void report());
  return () => subscription.remove();
});

/** Reports the salesperson's phone and position to his company while he works in local services. */
export function useLocalLifeStart() {
  const session = useSession();
  useEffect(() => {
    if (session) showSession().catch(() => {});
  }, [session]);
  useEffect(() => {
    void bind();
    void report();
    return followChanges();
  }, []);
}
