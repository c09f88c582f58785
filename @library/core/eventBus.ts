import {DeviceEventEmitter} from 'react-native';
import type {BackRequest, LooseRouteRequest, RouteRequest} from './navigation/types';

// The events by which host pages and micro-apps ask the host for work across apps. Their names are fixed:
// bundles use them on the phone's emitter directly, too.
export const LOGOUT_EVENT = 'APP_LOGOUT_EVENT';
export const LOGIN_END_EVENT = 'APP_LOGIN_END_EVENT';
export const NO_AUTH_EVENT = 'APP_AUTH_EVENT';
export const APP_NAVIGATE_EVENT = 'APP_NAVIGATE_EVENT';
export const APP_NAVIGATE_BACK_EVENT = 'APP_NAVIGATE_BACK_EVENT';
export const NAVIGATE_BACK = 'NAVIGATE_BACK';
/** Does what the phone's back key does on a page that doesn't handle it. */
export const PRESS_BACK = 'PRESS_BACK';
export const GOTO_WEBVIEW = 'GOTO_WEBVIEW';
export const GOTO_SCHEMA = 'GOTO_SCHEMA';
export const RESET_STORE_EVENT = 'RESET_STORE_EVENT';
export const APP_ROUTE_CHANGE = 'APP_ROUTE_CHANGE';
export const UPDATE_HOME_PAGE_LAYOUT = 'update_home_page_layout';
export const DEBUG_TOOL_FINISH_BTN_KEY = 'APP_DEBUG_TOOL_ON_FINISHED';
export const DEBUG_TOOL_RESET_BTN_KEY = 'APP_DEBUG_TOOL_ON_RESET';

// Only the sender and the listeners know the arguments of an event.
type Handler = (...args: any[]) => void;
type Subscription = {remove(): void};

export type WebViewRequest = {url: string; title?: string; fullscreen?: unknown};

// The phone's emitter removes a listener only by its subscription; `removeListener` also does so by name and handler.
type Listening = Subscription & {name: string; handler: Handler};
const listening: Listening[] = [];

const emit = (name: string, ...args: unknown[]) => DeviceEventEmitter.emit(name, ...args);

function addEventListener(name: string, handler: Handler, context?: unknown): Subscription {
  const subscription = DeviceEventEmitter.addListener(name, handler, context);
  const one: Listening = {
    name,
    handler,
    remove() {
      subscription.remove();
      const at = listening.indexOf(one);
      if (at >= 0) listening.splice(at, 1);
    },
  };
  listening.push(one);
  return one;
}

/** Ends one subscription of the handler: another page may have added the same function. */
const removeListener = (name: string, handler: Handler) =>
  listening.findLast(one => one.name === name && one.handler === handler)?.remove();

/**
 * For tests, which share their modules: gives a function that removes all listeners that were added since. Those that
 * forget the user's data at sign-out stay, because their modules aren't loaded again.
 */
export function markListeners() {
  const before = new Set(listening);
  return () =>
    listening.filter(one => !before.has(one) && one.name !== RESET_STORE_EVENT).forEach(one => one.remove());
}

const appEventBus = {
  addEventListener,
  emit,
  removeListener,

  appNavigate: (request: RouteRequest, opened?: () => void) => emit(APP_NAVIGATE_EVENT, request, opened),
  appNavigateBack: (to?: BackRequest) => emit(APP_NAVIGATE_BACK_EVENT, to),
  /** `askedOn` is the id of the page on which the refused request was sent: the user may have gone on since. */
  appNoAuth: (params?: object, askedOn?: string) => emit(NO_AUTH_EVENT, params, askedOn),
  appLogInEnd: () => emit(LOGIN_END_EVENT),
  appLogout: () => emit(LOGOUT_EVENT),
  navigateBack: () => emit(NAVIGATE_BACK),
  pressBack: () => emit(PRESS_BACK),
  gotoWebView(request: WebViewRequest) {
    request.title ||= '';
    if (!('fullscreen' in request)) request.fullscreen = false;
    emit(GOTO_WEBVIEW, request);
  },
  resetStore: () => emit(RESET_STORE_EVENT),
  appRouteChange: (payload: unknown) => emit(APP_ROUTE_CHANGE, payload),
  updateHomePageLayout: (scope: unknown) => emit(UPDATE_HOME_PAGE_LAYOUT, scope),
};

/** For requests from outside (a menu, a link, the storage), whose names are checked when the page is opened. */
export const routeFromOutside = (request: LooseRouteRequest) => request as RouteRequest;

export default appEventBus;
