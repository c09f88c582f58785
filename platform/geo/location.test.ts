import {DeviceEventEmitter} from 'react-native';
import {expect, it, vi} from 'vitest';
import {installedSettings} from '../settings';
import {LOCATION_EVENT, locationManager} from './location';

it('answers with the newest search, not with the failure of one before it', async () => {
  const answers: PositionErrorCallback[] = [];
  const getCurrentPosition = (_ready: unknown, failed: PositionErrorCallback) => void answers.push(failed);
  vi.stubGlobal('navigator', {geolocation: {getCurrentPosition}});
  const told = vi.fn();
  const listener = DeviceEventEmitter.addListener(LOCATION_EVENT, told);
  const searches = [locationManager.location(), locationManager.location()];
  answers.forEach((fail, at) => fail({code: at + 2, message: ''} as GeolocationPositionError));
  await Promise.all(searches);
  expect(told.mock.calls).toEqual([[{error: {code: 3, message: ''}}]]);
  listener.remove();
});

it('takes the address of the nearest place, not of the first one that the map service names', async () => {
  Object.assign(installedSettings, {placesHost: '/geo'});
  const places = [
    {name: '国贸', latitude: 39.93, longitude: 116.42},
    {name: '晨光面馆', latitude: 39.918, longitude: 116.404},
    {name: '长青超市', latitude: 39.91, longitude: 116.41},
  ];
  vi.stubGlobal('fetch', async () => Response.json({data: {places}}));
  const coords = {latitude: 39.916527, longitude: 116.397128};
  const getCurrentPosition = (found: PositionCallback) => found({coords} as GeolocationPosition);
  vi.stubGlobal('navigator', {geolocation: {getCurrentPosition}});
  const answer = new Promise(resolve => DeviceEventEmitter.addListener(LOCATION_EVENT, resolve));
  await locationManager.location();
  expect(await answer).toMatchObject({data: {POIName: '晨光面馆'}});
});
