import type {RouteTable} from '@library/core/navigation';
import {type MaterialPages, materialPages, type PlaceParams} from '@library/shared/materialCheckIn';

declare global {
  interface MaterialRoutes extends MaterialPages {
    MapPOI: PlaceParams | void;
  }
}

const {PlacesPage, ...pages} = materialPages;

export const routes: RouteTable<'material_app'> = {...pages, MapPOI: PlacesPage};
