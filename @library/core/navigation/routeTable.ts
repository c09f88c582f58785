import type {ComponentType} from 'react';
import type {LazyPage} from './lazyPage';
import type {AppKey, PageName} from './types';

type Page = ComponentType<any>;

/** A page with how its card behaves. */
export type RouteEntry = {
  screen: Page;
  navigationOptions: {animationEnabled?: boolean; gestureEnabled?: boolean};
};

/** Every page of an app; a missing one doesn't compile. */
export type RouteTable<App extends AppKey> = Readonly<Record<PageName<App>, Page | RouteEntry>>;
export type LooseRouteTable = Readonly<Record<string, Page | RouteEntry>>;

export const toRouteEntry = (route: Page | RouteEntry): RouteEntry =>
  'screen' in route ? route : {screen: route, navigationOptions: {}};

/** Loads a page's code before it is drawn. One that fails is loaded when its turn comes. */
export async function preloadPage(route: Page | RouteEntry | undefined) {
  if (!route) return;
  const {preload} = toRouteEntry(route).screen as Partial<LazyPage>;
  await preload?.().catch(() => {});
}

const withOptions =
  (options: RouteEntry['navigationOptions']) =>
  (route: Page | RouteEntry): RouteEntry => {
    const {screen, navigationOptions} = toRouteEntry(route);
    return {screen, navigationOptions: {...navigationOptions, ...options}};
  };

export const animationDisabledScreen = withOptions({animationEnabled: false});
export const screenWithoutGesture = withOptions({gestureEnabled: false});
