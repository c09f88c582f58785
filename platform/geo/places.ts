import {DeviceEventEmitter} from 'react-native';
import {plainFetch} from '../network/plainFetch';
import {phoneSettings} from '../settings';
import {type Coordinate, distanceBetween} from './distance';

export type Place = Coordinate & {
  /** The id of the place in the map service. */
  locationId?: string;
  name: string;
  address: string;
  province?: string;
  city?: string;
  district?: string;
  street?: string;
};

type Query = {
  keyword?: string;
  city?: string;
  latitude?: string | number;
  longitude?: string | number;
  radius?: string | number;
  page?: number;
  size?: number;
};

type Found = {total: number; places: Place[]};

export const GEOCODE_EVENT = 'geocode';
export type GeocodeEvent = {requestId: string; data?: unknown; error?: {code: number; message: string}};

/** Leaves out unknown fields, which the map service sends as null. */
const known = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== null)) as Fields;

/** The number of results for a search without pages. */
const BEST = 20;

export async function findPlaces(query: Query): Promise<Found> {
  const {placesHost: address} = phoneSettings;
  if (!address) return {total: 0, places: []};
  const given = Object.entries(query).filter(([, value]) => value !== undefined && value !== '');
  const search = new URLSearchParams(given.map(([name, value]) => [name, String(value)]));
  const answer = await plainFetch(`${address}/places?${search}`, {credentials: 'omit'});
  if (!answer.ok) throw new Error(`The search for places failed (${answer.status})`);
  const {total = 0, places = []} = known<Partial<Found>>((await answer.json()).data ?? {});
  return {total, places: places.filter(place => !!place).map(known)};
}

/** Sends the result of a search as an event with the same request id. */
async function answerSearch(requestId: string, query: Query, shape: (found: Found) => unknown) {
  const event: GeocodeEvent = await findPlaces(query).then(
    found => ({requestId, data: shape(found)}),
    // Lists show the message to the user, and the error's own text is for developers.
    () => ({requestId, error: {code: -1, message: ''}}),
  );
  DeviceEventEmitter.emit(GEOCODE_EVENT, event);
}

const asPage = ({total, places}: Found) => ({count: total, pois: places});
const asList = ({places}: Found) => ({total: places.length, data: places});

type Id = string;
type Text = string;

/** The phone's search for places, which gets coordinates as texts. */
export const geocodeManager = {
  poiSearch: (id: Id, keyword: string, city: string) =>
    void answerSearch(id, {keyword, city, size: BEST}, asList),
  poiSearchWithPage: (id: Id, keyword: string, city: string, page: number, size: number) =>
    void answerSearch(id, {keyword, city, page, size}, asPage),
  poiAroundSearch: (
    id: Id,
    keyword: string,
    latitude: Text,
    longitude: Text,
    radius: Text | number,
    _type?: string,
  ) => void answerSearch(id, {keyword, latitude, longitude, radius, size: BEST}, asList),
  poiAroundSearchWithPage: (
    id: Id,
    keyword: string,
    latitude: Text,
    longitude: Text,
    radius: Text | number,
    _type: string,
    page: number,
    size: number,
  ) => void answerSearch(id, {keyword, latitude, longitude, radius, page, size}, asPage),
  distance: async (latitude: Text, longitude: Text, otherLatitude: Text, otherLongitude: Text) =>
    distanceBetween(
      {latitude: Number(latitude), longitude: Number(longitude)},
      {latitude: Number(otherLatitude), longitude: Number(otherLongitude)},
    ),
};
