import {type Coordinate, distanceBetween} from '../../platform/geo/distance';
import type {Place} from '../../platform/geo/places';

/** The middle of all places, in the map's coordinates. */
export const office: Coordinate = {latitude: 39.9179307, longitude: 116.4033725};

/** The same place as phones tell it. */
export const officePosition: Coordinate = {latitude: 39.916527, longitude: 116.397128};

const METRES_A_DEGREE = 111_319.49;
const names = ['晨光', '长青', '瑞丰', '华庭', '金桥', '海棠', '悦来', '同心', '东篱', '明德'];
const kinds = ['面馆', '超市', '书店', '茶馆', '健身房', '大厦'];
const streets = ['文华街', '长青路', '东篱胡同', '金桥大街'];

/** The distance to the office in metres: 21 places are within 500 m, one just outside, the others all over the town. */
const distanceOf = (at: number) => (at < 21 ? 20 + at * 22 : at === 21 ? 620 : 700 + (at - 22) * 110);

const WITHOUT_ADDRESS = 4;

export const places: readonly Place[] = Array.from({length: 60}, (_, at): Place => {
  // Steps of the golden angle spread the places over all directions.
  const angle = at * 2.39996;
  const distance = distanceOf(at) / METRES_A_DEGREE;
  const street = streets[at % streets.length] as string;
  return {
    locationId: String(9001 + at),
    name: `${names[at % names.length]}${kinds[Math.floor(at / names.length)]}`,
    address: at === WITHOUT_ADDRESS ? '' : `${street}${at + 1}号`,
    latitude: office.latitude + distance * Math.cos(angle),
    longitude: office.longitude + (distance * Math.sin(angle)) / Math.cos((office.latitude * Math.PI) / 180),
    province: '北京市',
    city: '北京市',
    district: '东城区',
    street,
  };
});

type PlaceQuery = Partial<
  Record<'keyword' | 'city' | 'latitude' | 'longitude' | 'radius' | 'page' | 'size', string | number>
>;

/** The nearest places come first, if there is a point to measure from. Pages count from 1; 0 is the first one, too. */
export function searchPlaces(query: PlaceQuery) {
  const {keyword = '', city = '', latitude, longitude, radius, page = 1, size = 20} = query;
  const center = latitude ? {latitude: Number(latitude), longitude: Number(longitude)} : undefined;
  const farthest = Number(radius) || Infinity;
  const found = places
    .map(place => ({place, distance: center ? distanceBetween(center, place) : 0}))
    .filter(({place, distance}) => {
      const text = `${place.name}${place.address}${place.district}${place.city}`;
      return distance <= farthest && text.includes(String(keyword)) && place.city?.includes(String(city));
    })
    .toSorted((one, other) => one.distance - other.distance)
    .map(({place}) => place);
  const start = (Math.max(Number(page), 1) - 1) * Number(size);
  return {total: found.length, places: found.slice(start, start + Number(size))};
}
