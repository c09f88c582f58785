import {DeviceEventEmitter} from 'react-native';
import {WGS84ToGCJ02} from './coordinates';
import {type Coordinate, distanceBetween} from './distance';
import {findPlaces} from './places';

/** A position, and the address of the place nearest to it. */
export type LocationData = Coordinate & {
  /** "WGS84"; any other value stands for GCJ-02. */
  coordType: string;
  address: string;
  formattedAddress: string;
  POIName: string;
  AOIName: string;
  province: string;
  city: string;
  district: string;
  street: string;
};
export type LocationError = {code?: number | string; message?: string};
export type LocationResult = {data?: LocationData; error?: LocationError};

export type LocationOptions = {
  /** Milliseconds until the search for a position is given up. */
  timeout?: number;
};

export const LOCATION_EVENT = 'AMapLocationResultEvent';
const NO_PERMISSION = 12;
const LONGEST_WAIT = 15_000;
/** Metres beyond which a place's address isn't taken for the phone's. */
const NEAR = 5000;

/** The phone's position in GCJ-02 coordinates. */
export function findPosition({timeout = LONGEST_WAIT}: LocationOptions = {}): Promise<Coordinate> {
  return new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({coords}) => {
        const [longitude, latitude] = WGS84ToGCJ02([coords.longitude, coords.latitude]);
        resolve({latitude, longitude});
      },
      reject,
      {timeout, enableHighAccuracy: true},
    ),
  );
}

async function describe(position: Coordinate): Promise<LocationData> {
  // If the address can't be found, the position is given without one.
  const near = await findPlaces({...position, radius: NEAR, size: 20}).catch(() => undefined);
  // Map services put first what is best known.
  const [nearest] = (near?.places ?? []).toSorted(
    (one, other) => distanceBetween(position, one) - distanceBetween(position, other),
  );
  const {name = '', address = '', province = '', city = '', district = '', street = ''} = nearest ?? {};
  const formattedAddress = `${province}${city === province ? '' : city}${district}${address}`;
  const area = {province, city, district, street};
  return {
    ...position,
    ...area,
    coordType: 'GCJ02',
    address: formattedAddress,
    formattedAddress,
    POIName: name,
    AOIName: name,
  };
}

const readFailure = ({code, message}: GeolocationPositionError): LocationError => ({
  code: code === 1 ? NO_PERMISSION : code,
  message,
});

let running = 0;

/** The phone's search for its position. The answer comes as an event. */
export const locationManager = {
  async location(options: LocationOptions = {}) {
    // A new search replaces the older ones, whose callers get its answer.
    running += 1;
    const own = running;
    const result: LocationResult = await findPosition(options)
      .then(describe)
      .then(
        data => ({data}),
        error => ({error: readFailure(error)}),
      );
    if (own === running) DeviceEventEmitter.emit(LOCATION_EVENT, result);
  },
  stopLocation() {
    running += 1;
  },
};
