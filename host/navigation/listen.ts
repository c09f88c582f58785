import {appLogout} from '@library/common/session';
import appEventBus, {
  APP_NAVIGATE_BACK_EVENT,
  APP_NAVIGATE_EVENT,
  GOTO_WEBVIEW,
  LOGOUT_EVENT,
  NAVIGATE_BACK,
  NO_AUTH_EVENT,
} from '@library/core/eventBus';
import {type LooseBackRequest, navActions, type LoosePageBackRequest} from '@library/core/navigation';
import {BackHandler} from 'react-native';
import {store} from '../store';
import {pressBack} from './backKey';
import {handleRouteRequest} from './routeRequest';

const openHostPage = (routeName: string) => (params?: object) =>
  handleRouteRequest({appKey: 'ostrel_app', routeName, params});

/** From start-up on, so that a navigation that is asked for before the first screen isn't lost. */
export function listenForNavigation() {
  appEventBus.addEventListener(APP_NAVIGATE_EVENT, handleRouteRequest);
  appEventBus.addEventListener(APP_NAVIGATE_BACK_EVENT, (to?: LooseBackRequest) =>
    store.dispatch(navActions.appNavigateBack(to)),
  );
  appEventBus.addEventListener(NAVIGATE_BACK, (to?: LoosePageBackRequest) =>
    store.dispatch(navActions.navigateBack(to)),
  );
  appEventBus.addEventListener(NO_AUTH_EVENT, openHostPage('Forbidden'));
  appEventBus.addEventListener(GOTO_WEBVIEW, openHostPage('OstrelWebViewPage'));
  appEventBus.addEventListener(LOGOUT_EVENT, appLogout);
  BackHandler.addEventListener('hardwareBackPress', pressBack);
}
