import {type Backend, portalEnvelope} from '../backend';
import {searchPlaces} from '../world/places';

/** What the phone itself asks where things are. */
export const places: Backend = {
  name: 'places',
  roots: ['/geo'],
  settings: {placesHost: '/geo'},
  needs: 'nothing',
  ...portalEnvelope,
  routes: {'GET /places': ({query}) => searchPlaces(query)},
};
