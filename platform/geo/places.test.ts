import {DeviceEventEmitter} from 'react-native';
import {expect, it, vi} from 'vitest';
import {phoneSettings} from '../settings';
import {findPlaces, GEOCODE_EVENT, geocodeManager} from './places';

it.each([
  [null, {total: 0, places: []}],
  [
    {total: null, places: null},
    {total: 0, places: []},
  ],
  [
    {total: 2, places: [null, {name: '晨光面馆', province: null, latitude: 39.9, longitude: 116.4}]},
    {total: 2, places: [{name: '晨光面馆', latitude: 39.9, longitude: 116.4}]},
  ],
])('takes %j as what the map knows', async (data, found) => {
  Object.assign(phoneSettings, {placesHost: '/geo'});
  vi.stubGlobal('fetch', async () => Response.json({data}));
  expect(await findPlaces({keyword: '晨光'})).toEqual(found);
});

it('gives no text for developers to the lists that show why a search has failed', async () => {
  Object.assign(phoneSettings, {placesHost: '/geo'});
  vi.stubGlobal('fetch', async () => Response.json({}, {status: 500}));
  const answer = new Promise(resolve => DeviceEventEmitter.addListener(GEOCODE_EVENT, resolve));
  geocodeManager.poiSearch('a', '超市', '北京');
  expect(await answer).toEqual({requestId: 'a', error: {code: -1, message: ''}});
});
