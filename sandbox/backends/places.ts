import {type Backend, portalEnvelope} from '../backend';
import {searchPlaces} from '../world/places';

/** The map service that the phone itself uses. */
export const places: Backend = {
  name: 'places',
  roots: ['/geo'],
  settings: {placesHost: '/geo'},
  needs: 'nothing',
  ...portalEnvelope,
  routes: {'GET /places': ({query}) => searchPlaces(query)},
};
