export {type CoordinatePair, GCJ02ToWGS84, WGS84ToGCJ02} from '@platform/geo/coordinates';
export {type Coordinate, distanceBetween} from '@platform/geo/distance';
export {
  type LocationData,
  type LocationError,
  type LocationResult,
  ROUGH_POSITION,
} from '@platform/geo/location';
export {MapCircle, type MapCircleProps, MapMarker, type MapMarkerProps} from '@platform/geo/PhoneMap';
export type {Place} from '@platform/geo/places';
export {
  GeoManager,
  type LocationCallback,
  type LocationOptions,
  type PlaceList,
  type PlacePage,
} from './geoManager';
export {MapView} from './MapView';
export {requestLocationPermission} from './permission';
