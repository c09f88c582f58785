import type {AppEntry, NavState, PageEntry, RouteParams, RunOptions} from './types';

let made = 0;
const freshId = () => `${(made += 1)}`;

const NO_PARAMS: RouteParams = Object.freeze({});

export const createPage = (routeName: string, params: object = NO_PARAMS, key = routeName): PageEntry => ({
  id: freshId(),
  routeName,
  key,
  params: params as RouteParams,
});

export function createRouteState(
  appKey: string,
  routeName: string,
  params?: object,
  key = appKey,
  opened: RunOptions = {},
): [AppEntry] {
  return [{id: freshId(), routeName: appKey, key, index: 0, routes: [createPage(routeName, params)], opened}];
}

export const createInitialRouteState = (appKey: string, routeName: string): NavState => ({
  index: 0,
  routes: createRouteState(appKey, routeName),
  currentName: routeName,
  from: '',
  params: NO_PARAMS,
});

type Stacks = Pick<NavState, 'index' | 'routes'>;

export function getCurrentApp({index, routes}: Stacks): AppEntry {
  const app = routes[index];
  if (!app) throw new Error('No app is open');
  return app;
}

export function getCurrentRoute(nav: Stacks): PageEntry {
  const {index, routes} = getCurrentApp(nav);
  const page = routes[index];
  if (!page) throw new Error('The app in front has no page');
  return page;
}

export const getCurrentRouteName = (nav: Stacks) => getCurrentRoute(nav).routeName;
