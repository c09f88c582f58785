import type {RouteTable} from '@library/core/navigation';
import {type MaterialPages, materialPages, type PlaceParams} from '@library/shared/materialCheckIn';

declare global {
  interface LocalLifeInnovationRoutes extends MaterialPages {
    MapPage: PlaceParams | void;
    /** What the app opens with when nobody names a page. Callers know it by this spelling. */
    AssitGroupPurchase: void;
  }
}

const {PlacesPage, ...pages} = materialPages;

export const routes: Partial<RouteTable<'local_life_innovation'>> = {...pages, MapPage: PlacesPage};
