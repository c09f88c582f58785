import type {ComponentType} from 'react';
import type {LazyPage} from './lazyPage';
import type {AppKey, PageName} from './types';

type Page = ComponentType<any>;

/** A page, with options for its card. */
export type RouteEntry = {
  screen: Page;
  navigationOptions: {animationEnabled?: boolean; gestureEnabled?: boolean};
};

/** The table of an app's pages. The compiler reports missing ones. */
export type RouteTable<App extends AppKey> = Readonly<Record<PageName<App>, Page | RouteEntry>>;
export type LooseRouteTable = Readonly<Record<string, Page | RouteEntry>>;

export const toRouteEntry = (route: Page | RouteEntry): RouteEntry =>
  'screen' in route ? route : {screen: route, navigationOptions: {}};

/** Loads a page's code in advance. If that fails, it is loaded when the page is opened. */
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
