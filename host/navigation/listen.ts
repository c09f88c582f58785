import {appLogout, pageInstance} from '@library/common/session';
import appEventBus, {
  APP_NAVIGATE_BACK_EVENT,
  APP_NAVIGATE_EVENT,
  GOTO_WEBVIEW,
  LOGOUT_EVENT,
  NAVIGATE_BACK,
  NO_AUTH_EVENT,
  PRESS_BACK,
} from '@library/core/eventBus';
import {
  getCurrentApp,
  getCurrentRoute,
  type LooseBackRequest,
  type LoosePageBackRequest,
  navActions,
  type NavState,
} from '@library/core/navigation';
import {onUserReset} from '@library/core/userReset';
import {BackHandler} from 'react-native';
import {ActionSheet, Toast} from 'vantel';
import {store} from '../store';
import {pressBack} from './backKey';
import {dropLateOpening, handleRouteRequest} from './routeRequest';

const openHostPage = (routeName: string) => (params?: object) =>
  handleRouteRequest({appKey: 'ostrel_app', routeName, params});

/** The tabs that have led the user to the page for missing rights. */
const refusedTabs = new Set<string>();
onUserReset(() => refusedTabs.clear());

/** Milliseconds in which a tab loads by itself what it shows. What is refused later, the user has asked for. */
const ARRIVAL = 3000;
type Shown = {readonly id: string; readonly place: string; readonly since: number};
let shown: Shown = {id: '', place: '', since: 0};
/** The page that was in front before. */
let left = shown;

/** As tabs are named. */
const placeOf = (nav: NavState) => `${getCurrentApp(nav).routeName}&${nav.currentName}`;

/**
 * Opens the page for missing rights, from a tab only once: a tab loads anew each time that the user comes to it, and
 * one refused card would keep him from all others. Right above the sign-in page, pages between them go, because for
 * example a code can't be used twice. A refusal that isn't about the present page only shows a toast.
 */
function openForbidden(params?: object, askedAt = Date.now()) {
  const {nav} = store.getState() as {nav: NavState};
  if (askedAt < shown.since) {
    const isKnown = refusedTabs.has(left.place) && askedAt >= left.since && askedAt - left.since < ARRIVAL;
    // A page may have several requests refused.
    if (nav.currentName !== 'Forbidden' && !isKnown) Toast.info('无权限');
    return;
  }
  const app = getCurrentApp(nav);
  const place = placeOf(nav);
  if (pageInstance.getFooterNames().includes(place)) {
    if (refusedTabs.has(place)) {
      if (askedAt - shown.since > ARRIVAL) Toast.info('无权限');
      return;
    }
    refusedTabs.add(place);
  }
  if (app.routes.slice(0, -1).some(({routeName}) => routeName === 'LoginHome')) {
    store.dispatch(navActions.navigateBack({routeName: 'LoginHome'}));
  }
  openHostPage('Forbidden')(params);
}

/** Ends what would cover the next page: overlays that were opened by functions, and apps that are still loading. */
function leaveNothingBehind() {
  const look = (): Shown => {
    const {nav} = store.getState() as {nav: NavState};
    return {id: getCurrentRoute(nav).id, place: placeOf(nav), since: Date.now()};
  };
  shown = {...look(), since: 0};
  store.subscribe(() => {
    const now = look();
    if (now.id === shown.id) return;
    [left, shown] = [shown, now];
    ActionSheet.close();
    dropLateOpening();
  });
}

/** Called at the very start, so that no request is lost that comes before the first screen. */
export function listenForNavigation() {
  appEventBus.addEventListener(APP_NAVIGATE_EVENT, handleRouteRequest);
  appEventBus.addEventListener(APP_NAVIGATE_BACK_EVENT, (to?: LooseBackRequest) =>
    store.dispatch(navActions.appNavigateBack(to)),
  );
  appEventBus.addEventListener(NAVIGATE_BACK, (to?: LoosePageBackRequest) =>
    store.dispatch(navActions.navigateBack(to)),
  );
  appEventBus.addEventListener(PRESS_BACK, pressBack);
  appEventBus.addEventListener(NO_AUTH_EVENT, openForbidden);
  appEventBus.addEventListener(GOTO_WEBVIEW, openHostPage('OstrelWebViewPage'));
  appEventBus.addEventListener(LOGOUT_EVENT, appLogout);
  BackHandler.addEventListener('hardwareBackPress', pressBack);
  leaveNothingBehind();
}
