import {
  LOCATION_EVENT,
  type LocationError,
  locationManager,
  type LocationOptions as PhoneLocationOptions,
  type LocationResult,
} from '@platform/geo/location';
import {GEOCODE_EVENT, type GeocodeEvent, geocodeManager, type Place} from '@platform/geo/places';
import {DeviceEventEmitter, Platform} from 'react-native';
import {Dialog} from 'vantel';
import {errorReport} from '../monitoring';
import {requestLocationPermission} from './permission';

export type LocationOptions = PhoneLocationOptions & {
  /** The reason that is shown while the system asks for the permission. */
  description?: string;
  requestByUser?: boolean;
  /** Shows a failure to the user. */
  showAlert?: boolean;
};
/** For a refused permission, `error` has the reason. */
export type LocationCallback = (result: LocationResult, error?: LocationError) => void;

const FAILURE = '定位异常';
const NO_PERMISSION_CODE = 12;

let openAlert: number | undefined;

function alertFailure(content: string) {
  if (openAlert !== undefined) Dialog.remove(openAlert);
  openAlert = Dialog.alert({title: FAILURE, content});
}

const describeFailure = ({code, message}: LocationError = {}) =>
  [
    '定位异常，无法获取当前位置，请确认定位授权且设备开启GPS\n',
    code && `错误码: ${code}\n`,
    message && `错误信息: ${message}`,
  ]
    .filter(Boolean)
    .join('');

async function getLocation(options: LocationOptions = {}, callback: LocationCallback) {
  const {description, requestByUser} = options;
  try {
    await requestLocationPermission(description, requestByUser);
  } catch (reason) {
    console.log('request permission error', reason);
    callback({}, reason as LocationError);
    if (options.showAlert) alertFailure('未授权定位权限，无法获取当前位置');
    return;
  }

  const answer = DeviceEventEmitter.addListener(LOCATION_EVENT, (event?: LocationResult) => {
    answer.remove();
    const {data, error} = event ?? {};
    const isAndroid = Platform.OS === 'android';
    const failure = error && {
      ...error,
      code: isAndroid && error.code === NO_PERMISSION_CODE ? 'authorized_deny' : error.code,
    };
    if (!data || failure) {
      if (options.showAlert) alertFailure(describeFailure(failure));
      errorReport(new Error(failure?.message || FAILURE), {position: 'AMap_fetch_location'});
    }
    // On iPhones web pages only hear that it has failed.
    callback({...event, ...(failure && {error: failure})}, isAndroid ? failure : undefined);
    locationManager.stopLocation();
  });
  void locationManager.location(options);
}

type Waiting = {resolve: (data: any) => void; reject: (error: unknown) => void};
const promiseQueue = new Map<string, Waiting>();

function requestIdGenerator(name = 'geocode'): string {
  const id = `${name}-${Date.now()}-${Math.ceil(Math.random() * 100_000)}`;
  return promiseQueue.has(id) ? requestIdGenerator(name) : id;
}

type Searches = Omit<typeof geocodeManager, 'distance'>;
type SearchArguments<Name extends keyof Searches> =
  Parameters<Searches[Name]> extends [string, ...infer Rest] ? Rest : never;

const POIFactory =
  <Found, Name extends keyof Searches>(name: Name) =>
  (...args: SearchArguments<Name>): Promise<Found> =>
    new Promise((resolve, reject) => {
      const requestId = requestIdGenerator(name);
      promiseQueue.set(requestId, {resolve, reject});
      (geocodeManager[name] as (id: string, ...rest: unknown[]) => void)(requestId, ...args);
    });

DeviceEventEmitter.addListener(GEOCODE_EVENT, ({requestId, data, error}: GeocodeEvent) => {
  const waiting = promiseQueue.get(requestId);
  promiseQueue.delete(requestId);
  if (error) waiting?.reject(error);
  else waiting?.resolve(data);
});

export type PlaceList = {total: number; data: Place[]};
export type PlacePage = {count: number; pois: Place[]};

/** The phone's position, places, and distances. Coordinates are passed as texts. */
export const GeoManager = {
  locationManager,
  geocodeManager,
  geocodeManagerEmitter: DeviceEventEmitter,
  promiseQueue,
  getLocation,
  fetchLocation: (callback: LocationCallback, options?: LocationOptions) => getLocation(options, callback),
  POISearch: POIFactory<PlaceList, 'poiSearch'>('poiSearch'),
  POISearchWithPage: POIFactory<PlacePage, 'poiSearchWithPage'>('poiSearchWithPage'),
  POIAroundSearch: POIFactory<PlaceList, 'poiAroundSearch'>('poiAroundSearch'),
  POIAroundSearchWithPage: POIFactory<PlacePage, 'poiAroundSearchWithPage'>('poiAroundSearchWithPage'),
  distance: geocodeManager.distance,
  requestIdGenerator,
  POIFactory,
};
