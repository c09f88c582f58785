import {mapVormCodeToAppKey, pageInstance, userInstance} from '@library/common/session';
import {OstrelAppManager, restartForUpdate} from '@library/core/appManager';
import {latest} from '@library/core/latest';
import {type LooseRouteRequest, navActions, type NavState} from '@library/core/navigation';
import {Toast} from 'vantel';
import {store} from '../store';

const openings = latest();

/** Carries out a page's request to move. An app that isn't there yet is loaded first; if that fails, all stays. */
export function handleRouteRequest(request: LooseRouteRequest, opened?: () => void) {
  const {routeName, key, params, isReset, isLogout} = request;
  const appKey = Object.hasOwn(mapVormCodeToAppKey, request.appKey)
    ? (mapVormCodeToAppKey[request.appKey] as string)
    : request.appKey;
  // An app that is still loading doesn't come up over the page that the user has chosen since.
  const isLatest = openings.start();

  if (isLogout) {
    const loginPage = OstrelAppManager.getAppDefaultRouteName('ostrel_app');
    // Emptying the store has shown the page already: a new one takes its place unseen.
    const page = {appKey: 'ostrel_app', routeName: loginPage, isReset: true, animationed: false};
    store.dispatch(navActions.appNavigate(page));
    return;
  }

  const isFooterPage = pageInstance.getFooterNames().includes(`${appKey}&${routeName}`);
  if (routeName && appKey === OstrelAppManager.getCurrentMicroAppKey()) {
    // An unknown page is refused by `navigate`, which says so; the other two take any name.
    const isKnown = OstrelAppManager.getCurrentAppRouteKeys().includes(routeName);
    const {currentName} = (store.getState() as {nav: NavState}).nav;
    const page = {routeName, key, params};
    if (!isKnown) store.dispatch(navActions.navigate(page));
    else if (routeName === currentName && !key) store.dispatch(navActions.navigateReplace(page));
    else if (isReset || isFooterPage) store.dispatch(navActions.navigateReset(page));
    else store.dispatch(navActions.navigate(page));
    if (isKnown) opened?.();
    return;
  }

  const session = userInstance.getToken();
  OstrelAppManager.loadJsCode('runApp', appKey, (result, _bundle, update) => {
    if (!isLatest() || session !== userInstance.getToken()) return;
    if (result.code !== 0) return void Toast.info('页面加载失败，请重试');
    // The page opens all the same: the restart takes a moment, and may fail.
    if (update) restartForUpdate().catch(() => {});
    store.dispatch(navActions.appNavigate({...request, appKey, isReset: isReset ?? isFooterPage}));
    opened?.();
  });
}
