import {pageInstance} from '@library/common/session';
import {getCurrentApp, navActions, type NavState} from '@library/core/navigation';
import {BackHandler, ToastAndroid} from 'react-native';
import {store} from '../store';
import {cancelOpening, handleRouteRequest} from './routeRequest';

const SIGN_IN_PAGES = ['LoginHome', 'PassportHome'];
const TIME_TO_LEAVE = 1500;

let leavesUntil = 0;

/** A second press in time leaves the app. */
function pressToLeave() {
  if (Date.now() < leavesUntil) return BackHandler.exitApp();
  leavesUntil = Date.now() + TIME_TO_LEAVE;
  ToastAndroid.show('再按一次返回桌面', TIME_TO_LEAVE);
}

/**
 * From a tab to the first tab, from there out of the app; from any other page one back, also from a tab's page that lies
 * over another one. Tells if that was ours.
 */
export function pressBack() {
  cancelOpening();
  const {nav} = store.getState() as {nav: NavState};
  const app = getCurrentApp(nav);
  const tabs = pageInstance.getFooterNames();
  // Nobody is signed in, and there is nothing below: the phone leaves as it leaves any app.
  if (tabs.length === 0 && nav.index === 0 && app.index === 0) return false;

  const liesOverAnother = nav.index > 0 || app.index > 0;
  const place = liesOverAnother ? -1 : tabs.indexOf(`${app.routeName}&${nav.currentName}`);
  if (place > 0) {
    const [appKey = '', routeName] = tabs[0]?.split('&') ?? [];
    handleRouteRequest({appKey, routeName, isReset: true});
  } else if (place === 0 || (tabs.length > 0 && SIGN_IN_PAGES.includes(nav.currentName))) {
    pressToLeave();
  } else {
    store.dispatch(navActions.navigateBack(-1));
  }
  return true;
}
