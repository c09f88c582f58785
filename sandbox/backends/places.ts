import {type Backend, type Kind, portalEnvelope, strict} from '../backend';
import {count, latitude, longitude, page} from '../kinds/values';
import {mapTile} from '../mapTile';
import {searchPlaces} from '../world/places';

const metres: Kind = value => Number(value) > 0;

/** The map service that the phone itself uses. */
export const places: Backend = {
  name: 'places',
  roots: ['/geo'],
  settings: {placesHost: '/geo', mapTiles: '/geo/tile?z={z}&x={x}&y={y}', mapNotice: '示例地图'},
  needs: 'nothing',
  ...portalEnvelope,
  routes: {
    'GET /tile': ({query: {z, x, y}}) =>
      new Response(mapTile(Number(z), Number(x), Number(y)), {
        headers: {'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=86400'},
      }),
    'GET /places': strict(
      // The first page is also asked for as 0.
      {keyword: 'any', city: 'any', latitude, longitude, radius: metres, page: count, size: page},
      ({query}) => searchPlaces(query),
    ),
  },
};
