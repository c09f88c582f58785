import {mapVormCodeToAppKey, pageInstance, userInstance} from '@library/common/session';
import {OstrelAppManager} from '@library/core/appManager';
import {latest} from '@library/core/latest';
import {type LooseRouteRequest, navActions, type NavState} from '@library/core/navigation';
import {type RunCallback, RunCode} from '@platform/bundleLoader';
import {Toast} from 'vantel';
import {store} from '../store';
import {restartWith} from './restart';

type Opened = () => void;
type Target = LooseRouteRequest & {isFooterPage: boolean};

const openings = latest();

/** While the app loads that the whole stack is to begin with: what is asked for meanwhile comes on top of it. */
let ground: Promise<void> | null = null;

/** How long an app may take to load before the user is told that his press was taken, in milliseconds. */
const UNNOTICED = 500;

let endNotice = () => {};

function noticeLoading() {
  let toast: number | undefined;
  const timer = setTimeout(() => {
    toast = Toast.loading({content: '加载中...', duration: 0});
  }, UNNOTICED);
  endNotice = () => {
    clearTimeout(timer);
    if (toast !== undefined) Toast.remove(toast);
    endNotice = () => {};
  };
}

/** An app that is still loading doesn't come up any more, unless there is nothing else to be on. */
export function cancelOpening() {
  if (ground) return;
  openings.cancel();
  endNotice();
}

/** What one user has asked for isn't opened for the next. */
function markSession() {
  const session = userInstance.getToken();
  return () => session === userInstance.getToken();
}

const settle = (request: LooseRouteRequest): Target => {
  const {appKey: asked, routeName} = request;
  const appKey = (Object.hasOwn(mapVormCodeToAppKey, asked) && mapVormCodeToAppKey[asked]) || asked;
  const isFooterPage = pageInstance.getFooterNames().includes(`${appKey}&${routeName}`);
  // A menu, a link or the storage may say null.
  return {...request, appKey, params: request.params ?? undefined, isFooterPage};
};

/** Carries out a page's request to move. An app that isn't there yet is loaded first; if that fails, all stays. */
export function handleRouteRequest(request: LooseRouteRequest, opened?: Opened) {
  const target = settle(request);
  const {appKey, routeName, isReset, isLogout, isFooterPage} = target;
  if (ground && !isReset && !isLogout && !isFooterPage) {
    const isSameSession = markSession();
    void ground.then(() => isSameSession() && handleRouteRequest(request, opened));
    return;
  }
  // What is still loading doesn't come up over the page that is chosen now.
  const isLatest = openings.start();
  endNotice();
  if (isLogout) showSignInPage();
  else if (routeName && appKey === OstrelAppManager.getCurrentMicroAppKey())
    moveWithin({...target, routeName}, opened);
  else {
    const opening = openApp(target, isLatest, opened).finally(() => {
      if (ground === opening) ground = null;
    });
    if (isReset) ground = opening;
  }
}

function showSignInPage() {
  const routeName = OstrelAppManager.getAppDefaultRouteName('ostrel_app');
  // Emptying the store has shown the page already: a new one takes its place unseen.
  store.dispatch(
    navActions.appNavigate({appKey: 'ostrel_app', routeName, isReset: true, animationed: false}),
  );
}

function moveWithin(
  {routeName, key, params, isReset, isFooterPage}: Target & {routeName: string},
  opened?: Opened,
) {
  const page = {routeName, key, params};
  // An unknown page is refused by `navigate`, which reports it; the other moves take any name.
  if (!OstrelAppManager.getCurrentAppRouteKeys().includes(routeName)) {
    store.dispatch(navActions.navigate(page));
    Toast.info(`页面 ${routeName} 不存在, 请联系Pellumo值班号~`);
    return;
  }
  const {currentName} = (store.getState() as {nav: NavState}).nav;
  if (routeName === currentName && !key) store.dispatch(navActions.navigateReplace(page));
  else if (isReset || isFooterPage) store.dispatch(navActions.navigateReset(page));
  else store.dispatch(navActions.navigate(page));
  opened?.();
}

const runBundle = (appKey: string) =>
  new Promise<Parameters<RunCallback>>(resolve => {
    OstrelAppManager.loadJsCode('runApp', appKey, (...answer) => resolve(answer));
  });

async function openApp({isFooterPage, ...request}: Target, isLatest: () => boolean, opened?: Opened) {
  const isSameSession = markSession();
  noticeLoading();
  const [result, , update] = await runBundle(request.appKey);
  if (!isLatest()) return;
  endNotice();
  if (!isSameSession()) return;
  if (result.code !== RunCode.ran) {
    const tell = () => void Toast.info('页面加载失败，请重试');
    if (result.code === RunCode.newerRelease) restartWith(request).catch(tell);
    else tell();
    return;
  }
  // The page opens all the same: the restart takes a moment, and may fail.
  if (update) restartWith(request).catch(() => {});
  store.dispatch(navActions.appNavigate({...request, isReset: request.isReset ?? isFooterPage}));
  opened?.();
}
