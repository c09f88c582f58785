import {LOCATION_EVENT, type LocationData} from '@platform/geo/location';
import {render, screen} from '@testing-library/react';
import {DeviceEventEmitter} from 'react-native';
import {beforeEach, expect, it, vi} from 'vitest';
import {Provider} from 'vantel';
import * as monitoring from '../monitoring';
import * as permissions from '../permissions';
import {GeoManager} from '.';

const data = {latitude: 39.9, longitude: 116.4, coordType: 'GCJ02'} as LocationData;
const refuse = (reason?: string) =>
  vi
    .spyOn(permissions, 'requestPermission')
    .mockResolvedValue([{permission: permissions.PERMISSIONS.fineLocation, result: !reason, reason}]);

beforeEach(() => {
  refuse();
  vi.spyOn(GeoManager.locationManager, 'location').mockResolvedValue(undefined);
  vi.spyOn(monitoring, 'errorReport').mockReturnValue();
  vi.spyOn(console, 'log').mockReturnValue();
});

async function locate(event: unknown, options = {}) {
  const callback = vi.fn();
  const calls = vi.mocked(GeoManager.locationManager.location).mock.calls.length;
  GeoManager.fetchLocation(callback, options);
  await vi.waitFor(() => expect(GeoManager.locationManager.location).toHaveBeenCalledTimes(calls + 1));
  DeviceEventEmitter.emit(LOCATION_EVENT, event);
  expect(callback).toHaveBeenCalledOnce();
  return callback.mock.calls[0];
}

it('gives the position, and no failure with it', async () => {
  expect(await locate({data})).toEqual([{data}, undefined]);
  expect(monitoring.errorReport).not.toHaveBeenCalled();
});

it('takes a position that comes with an error for a failure, and leaves one notice on the screen', async () => {
  render(<Provider />);
  await locate({data, error: {code: 4, message: '网络异常'}}, {showAlert: true});
  const denied = {code: 'authorized_deny', message: '缺少权限'};
  const answer = await locate({error: {code: 12, message: '缺少权限'}}, {showAlert: true});
  expect(answer).toEqual([{error: denied}, denied]);
  expect(monitoring.errorReport).toHaveBeenCalledTimes(2);
  const notices = await screen.findAllByText(/^定位异常，/);
  expect(notices.map(notice => notice.textContent)).toEqual([
    '定位异常，无法获取当前位置，请确认定位授权且设备开启GPS\n错误码: authorized_deny\n错误信息: 缺少权限',
  ]);
});

it('says why when it may not ask for the position', async () => {
  refuse('用户拒绝授权');
  render(<Provider />);
  const callback = vi.fn();
  GeoManager.getLocation({showAlert: true}, callback);
  await screen.findByText('未授权定位权限，无法获取当前位置');
  expect(callback).toHaveBeenCalledExactlyOnceWith({}, '用户拒绝授权');
  expect(GeoManager.locationManager.location).not.toHaveBeenCalled();
});

it('gives each of several searches its own answer', async () => {
  const search = vi.spyOn(GeoManager.geocodeManager, 'poiSearch').mockReturnValue(undefined);
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.5).mockReturnValueOnce(0.5).mockReturnValue(0.25);
  const searches = [GeoManager.POISearch('面馆', ''), GeoManager.POISearch('书店', '')];
  const [one, other] = search.mock.calls.map(([id]) => id);
  expect(one).toMatch(/^poiSearch-\d+-50000$/);
  const emitter = GeoManager.geocodeManagerEmitter;
  emitter.emit('geocode', {requestId: 'unknown', data: 0});
  emitter.emit('geocode', {requestId: other, error: {code: 1, message: '失败'}});
  emitter.emit('geocode', {requestId: one, data: {total: 0, data: []}});
  expect(await Promise.allSettled(searches)).toEqual([
    {status: 'fulfilled', value: {total: 0, data: []}},
    {status: 'rejected', reason: {code: 1, message: '失败'}},
  ]);
});
