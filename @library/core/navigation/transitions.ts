import type {FirstPage, PageMove} from '../hostServices';
import {createPage, createRouteState, getCurrentApp, getCurrentRouteName} from './routeState';
import type {AppEntry, LooseBackRequest, LooseRouteRequest, NavState, LoosePageBackRequest} from './types';

// Which pages are open after the user has gone on or back. `StackView` slides them.

/** What the moves need to know about the registered apps. */
export type RegisteredApps = {
  has(appKey: string): boolean;
  defaultRouteName(appKey: string): string;
  routeNames(appKey: string): readonly string[];
};

export type Refusal = {
  /** The text for the user. Moves inside an app have none. */
  toast?: string;
  error: string;
  navigateType: string;
  nextAppName?: string;
  nextRouteName?: string;
  additionalInfo: string;
};

/**
 * The new navigation state. Without `move` there is nothing to report: the state is the old one, or the home page after
 * a failure.
 */
export type Outcome = {nav: NavState; move?: EnterType; refusal?: Refusal};

type EnterType = PageMove['enter_type'];

export type NextPage = {routeName: string; key?: string; params?: object};

const SCAN_PAGE = 'OstrelScan';
const HOME: FirstPage = {appKey: 'ostrel_app', routeName: 'HomePage'};

/** Whether the scan page closes when it opens a page. Links bring `keepOstrelScan` as a text. */
function leavesScanPage(nav: NavState, params: object = {}) {
  const keep = (params as {keepOstrelScan?: unknown}).keepOstrelScan;
  return nav.currentName === SCAN_PAGE && (!keep || keep === 'false');
}

const withPages = (app: AppEntry, routes: AppEntry['routes']): AppEntry => ({
  ...app,
  routes,
  index: routes.length - 1,
});

function moved(move: EnterType, old: NavState, routes: readonly AppEntry[], params: object = {}): Outcome {
  const stacks = {routes, index: routes.length - 1};
  const nav = {...stacks, from: old.currentName, currentName: getCurrentRouteName(stacks), params};
  return {nav: nav as NavState, move};
}

/** The same apps, with other pages in the one in front. */
const inFront = (nav: NavState, pages: AppEntry['routes']) => [
  ...nav.routes.slice(0, -1),
  withPages(getCurrentApp(nav), pages),
];

/**
 * Goes to the user's first page. If that is the lowest page, it keeps its state. Without a first page, as before the
 * sign-in, all pages above the lowest one are closed.
 */
function home(nav: NavState, first: FirstPage | null): NavState {
  const ground = nav.routes.slice(0, 1).map(app => withPages(app, app.routes.slice(0, 1)));
  const isThere =
    ground[0]?.routeName === first?.appKey && ground[0]?.routes[0]?.routeName === first?.routeName;
  return moved('reset', nav, first && !isThere ? createRouteState(first.appKey, first.routeName) : ground)
    .nav;
}

/** Closes the scan page, and the host's entry with it if that has no other page. */
function withoutScanPage(nav: NavState): readonly AppEntry[] {
  const {routes: pages} = getCurrentApp(nav);
  if (pages.length > 1) return inFront(nav, pages.slice(0, -1));
  return nav.routes.length > 1 ? nav.routes.slice(0, -1) : nav.routes;
}

export function appNavigate(nav: NavState, request: LooseRouteRequest, apps: RegisteredApps): Outcome {
  const {appKey, params, isReset = false, animationed = true} = request;
  const page = request.routeName || apps.defaultRouteName(appKey);
  const refuse = (toast: string, error: string): Outcome => ({
    nav,
    refusal: {
      toast,
      error,
      navigateType: 'appNavigate',
      nextAppName: appKey,
      nextRouteName: page,
      additionalInfo: error,
    },
  });
  if (!apps.has(appKey)) {
    return refuse(`应用 ${appKey} 不存在, 请联系Pellumo值班号~`, `应用 ${appKey} 还没有被注册~`);
  }
  if (!apps.routeNames(appKey).includes(page)) {
    return refuse(`页面 ${page} 不存在, 请联系Pellumo值班号~`, `应用 ${appKey}的页面${page} 不存在~`);
  }

  const source = getCurrentApp(nav);
  const below = isReset
    ? []
    : source.routeName === 'ostrel_app' && leavesScanPage(nav, params)
      ? withoutScanPage(nav)
      : nav.routes;
  // Two quick taps may open the same app twice, with the same key.
  const asked = request.key ?? appKey;
  const key = below.some(app => app.key === asked) ? `${asked}_${below.length}` : asked;
  const opened = {from: source.routeName, params: params as AppEntry['opened']['params'], animationed};
  return moved(
    'appNavigate',
    nav,
    [...below, ...createRouteState(appKey, page, params, key, opened)],
    params,
  );
}

export function appNavigateBack(
  nav: NavState,
  to: LooseBackRequest | undefined,
  first: FirstPage | null = HOME,
): Outcome {
  if (nav.routes.length <= 1) return {nav: home(nav, first)};

  const target = typeof to === 'object' ? to : undefined;
  const fail = (error: string, additionalInfo: string): Outcome => ({
    nav: home(nav, first),
    refusal: {
      error,
      navigateType: 'AppNavigateBack',
      nextAppName: target?.appKey ?? '',
      nextRouteName: target?.routeName ?? '',
      additionalInfo,
    },
  });

  let count = 1;
  if (typeof to === 'number') {
    if (to >= 0)
      return fail('The parameter of "AppNavigateBack" must be negative if it\'s a number.', 'global');
    count = -to;
  } else if (target) {
    const at = nav.routes.findLastIndex(app => app.routeName === target.appKey);
    if (at < 0) return fail(`App '${target.appKey} does not exist.'`, '返回到指定app');
    count = nav.routes.length - 1 - at;
  }

  const left = nav.routes.slice(0, Math.max(0, nav.routes.length - count));
  const front = left.at(-1);
  if (!front) return fail('No app is left', '需要回到app的指定页面');
  if (!target?.routeName) return moved('appNavigateBack', nav, left, target?.params);

  const pageAt = front.routes.findLastIndex(page => page.routeName === target.routeName);
  if (pageAt < 0) {
    return fail(
      `page '${target.routeName}' does not exist in App '${target.appKey}'`,
      '需要回到app的指定页面',
    );
  }
  return moved(
    'appNavigateBack',
    nav,
    [...left.slice(0, -1), withPages(front, front.routes.slice(0, pageAt + 1))],
    target.params,
  );
}

export function navigate(nav: NavState, {routeName, key, params}: NextPage, apps: RegisteredApps): Outcome {
  const {routeName: appKey, routes: pages} = getCurrentApp(nav);
  if (!apps.routeNames(appKey).includes(routeName)) {
    const error = 'app内路由跳转,路由不存在';
    return {nav, refusal: {error, navigateType: 'Navigate', nextRouteName: routeName, additionalInfo: error}};
  }
  const below = leavesScanPage(nav, params) ? pages.slice(0, -1) : pages;
  return moved('next', nav, inFront(nav, [...below, createPage(routeName, params, key)]), params);
}

export function navigateBack(
  nav: NavState,
  to: LoosePageBackRequest | undefined,
  first: FirstPage | null = HOME,
): Outcome {
  const {routeName: appKey, routes: pages} = getCurrentApp(nav);
  if (pages.length <= 1) return appNavigateBack(nav, -1, first);

  const fail = (error: string): Outcome => ({
    nav: home(nav, first),
    refusal: {error, navigateType: 'NavigateBack', nextRouteName: '', additionalInfo: 'app内路由回退'},
  });

  let count = 1;
  const target = typeof to === 'object' ? to : undefined;
  if (typeof to === 'number') {
    if (to >= 0) return fail('The parameter of "NavigateBack" must be negative if it\'s a number.');
    count = -to;
  } else if (target) {
    const at = pages.findLastIndex(page => page.routeName === target.routeName);
    if (at < 0) {
      return fail(`page '${target.routeName}' does not exist in the current routeStack of App '${appKey}'.`);
    }
    count = pages.length - 1 - at;
  }
  if (count >= pages.length) return fail('No page is left');
  return moved('prev', nav, inFront(nav, pages.slice(0, pages.length - count)), target?.params);
}

export const navigateReset = (nav: NavState, {routeName, key, params}: NextPage): Outcome =>
  moved('reset', nav, inFront(nav, [createPage(routeName, params, key)]), params);

export const navigateReplace = (nav: NavState, {routeName, key, params}: NextPage): Outcome =>
  moved(
    'replace',
    nav,
    inFront(nav, [...getCurrentApp(nav).routes.slice(0, -1), createPage(routeName, params, key)]),
    params,
  );
