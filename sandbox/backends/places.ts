import {type Backend, type Kind, portalEnvelope, strict} from '../backend';
import {count, latitude, longitude, page} from '../kinds/values';
import {searchPlaces} from '../world/places';

const metres: Kind = value => Number(value) > 0;

/** The map service that the phone itself uses. */
export const places: Backend = {
  name: 'places',
  roots: ['/geo'],
  settings: {placesHost: '/geo'},
  needs: 'nothing',
  ...portalEnvelope,
  routes: {
    'GET /places': strict(
      // The first page is also asked for as 0.
      {keyword: 'any', city: 'any', latitude, longitude, radius: metres, page: count, size: page},
      ({query}) => searchPlaces(query),
    ),
  },
};
