import type {Place} from '@library/common/location';
import {lazyPage, type RouteTable} from '@library/core/navigation';
import type {VisitObject} from './api';

declare global {
  interface SigninRoutes {
    SigninDetail: {activityId: number | string};
    SigninSearch: {confirm?: (object: VisitObject) => void} | void;
    MapPage: {radius?: number; confirm?: (place: Place) => void} | void;
  }
}

export const routes: RouteTable<'signin'> = {
  SignIn: lazyPage(async () => (await import('./pages/SignPage/SignPage')).SignIn),
  SignOut: lazyPage(async () => (await import('./pages/SignPage/SignPage')).SignOut),
  SigninBoard: lazyPage(async () => (await import('./pages/SigninBoard/SigninBoard')).SigninBoard),
  SigninDetail: lazyPage(async () => (await import('./pages/SigninDetail/SigninDetail')).SigninDetail),
  SigninSearch: lazyPage(async () => (await import('./pages/SigninSearch/SigninSearch')).SigninSearch),
  MapPage: lazyPage(async () => (await import('./pages/MapPage/MapPage')).MapPage),
};
