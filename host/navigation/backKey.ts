import {pageInstance} from '@library/common/session';
import {getCurrentApp, navActions} from '@library/core/navigation';
import {BackHandler, ToastAndroid} from 'react-native';
import {currentNav, store} from '../store';
import {cancelOpening, handleRouteRequest} from './routeRequest';

const SIGN_IN_PAGES = ['LoginHome', 'PassportHome'];
const TIME_TO_LEAVE = 1500;

let leavesUntil = 0;

/** Leaves the app at the second press within a short time. */
function pressToLeave() {
  if (Date.now() < leavesUntil) return BackHandler.exitApp();
  leavesUntil = Date.now() + TIME_TO_LEAVE;
  ToastAndroid.show('再按一次返回桌面', TIME_TO_LEAVE);
}

/**
 * Handles the back key: a tab leads to the first tab, and that one out of the app; any other page leads to the one
 * below it, as does each swipe, which has shown that page already. True if the press was handled.
 */
export function pressBack(isSwipe = false) {
  cancelOpening();
  const nav = currentNav();
  const app = getCurrentApp(nav);
  const tabs = pageInstance.getFooterNames();
  // Before the sign-in, on the lowest page, the phone leaves the app as any other.
  if (tabs.length === 0 && nav.index === 0 && app.index === 0) return false;

  const place = isSwipe ? -1 : tabs.indexOf(`${app.routeName}&${nav.currentName}`);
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
