import type {Place} from '@library/common/location';
import type {Id} from '@library/core/id';
import {lazyPage, screenWithoutGesture} from '@library/core/navigation';
import type {SearchedParams, SearchingParams} from '@library/shared/search/TwoStep';
import type {MaterialQrContent, MaterialSignRecord} from './api';
import type {EnterShopMode} from './checks';

/** The pages that all apps for material have, with their parameters. */
export type MaterialPages = {
  MaterialEnterShop: void;
  MaterialDetail: {id: Id};
  MaterialSigninDetail: {data?: MaterialSignRecord};
  MaterialSignIn: {mode: EnterShopMode; scanContent: MaterialQrContent};
  ScanPage: {
    mode?: EnterShopMode;
    /** Gets the material, where a form has opened the page. Otherwise a new form opens. */
    callback?: (material: MaterialQrContent) => void;
    /** The shop and the materials that the form already has. */
    poiId?: Id | undefined;
    materialIdList?: readonly Id[];
    /** A code that the host's scanner has read already. */
    scanResult?: string;
  } | void;
  Searching: SearchingParams;
  Searched: SearchedParams & {onRefill: (keyword: string) => void};
};

export type PlaceParams = {
  destination?: {autoLatitude: number; autoLongitude: number};
  radius?: number;
  confirm?: (place: Place) => void;
};

export const materialPages = {
  Searching: lazyPage(async () => (await import('./pages/Searching/Searching')).SearchingPage),
  Searched: lazyPage(async () => (await import('./pages/Searched/Searched')).SearchedPage),
  MaterialEnterShop: lazyPage(
    async () => (await import('./pages/MaterialEnterShop/MaterialEnterShop')).MaterialEnterShop,
  ),
  MaterialDetail: lazyPage(
    async () => (await import('./pages/MaterialDetail/MaterialDetail')).MaterialDetail,
  ),
  MaterialSigninDetail: lazyPage(
    async () => (await import('./pages/MaterialSigninDetail/MaterialSigninDetail')).MaterialSigninDetail,
  ),
  // Without the gesture, because a swipe would leave the filled form without a question.
  MaterialSignIn: screenWithoutGesture(
    lazyPage(async () => (await import('./pages/MaterialSignIn/MaterialSignIn')).MaterialSignIn),
  ),
  ScanPage: lazyPage(async () => (await import('./pages/ScanPage/ScanPage')).ScanPage),
  /** Each app registers this page under a name of its own. */
  PlacesPage: lazyPage(async () => (await import('./pages/PlacesPage/PlacesPage')).PlacesPage),
};
