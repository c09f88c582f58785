import {DeviceEventEmitter} from 'react-native';
import {expect, it, vi} from 'vitest';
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
