import {
  GCJ02ToWGS84,
  GeoManager,
  type LocationData,
  type LocationOptions,
  WGS84ToGCJ02,
} from '@library/common/location';
import {ApiCode, ApiError} from '../codes';
import type {BridgeApiTable} from '../types';

type PointType = 'WGS84' | 'GCJ02';

const point = (type: PointType, longitude: number | string, latitude: number | string) => ({
  type,
  latitude,
  longitude,
});

/** The position in the coordinates of satellites and in those of Chinese maps. */
function bothPoints({coordType, longitude, latitude}: LocationData) {
  const pair: [number, number] = [Number(longitude), Number(latitude)];
  return coordType === 'WGS84'
    ? [point('WGS84', longitude, latitude), point('GCJ02', ...WGS84ToGCJ02(pair))]
    : [point('WGS84', ...GCJ02ToWGS84(pair)), point('GCJ02', longitude, latitude)];
}

export const locationApis: BridgeApiTable = {
  getLocation: (options: LocationOptions | undefined, document) =>
    new Promise((resolve, reject) => {
      const asked = {
        ...options,
        // Doesn't show a failure if the user has left the page.
        get showAlert() {
          return !!options?.showAlert && !document.aborted;
        },
      };
      void GeoManager.getLocation(asked, ({data}, error) => {
        if (data?.longitude !== undefined) return resolve(bothPoints(data));
        const {code = ApiCode.NO_PERMISSION, message} = error ?? {};
        const isRefused = code === 12;
        reject(
          new ApiError(
            // The code of the phone, which may be a text.
            isRefused ? ApiCode.NO_PERMISSION : (code as number),
            (!isRefused && message) || 'location failed',
          ),
        );
      });
    }),
};
