import {OstrelAppHotUpdateTag} from '@library/core/appManager';
import appEventBus, {routeFromOutside} from '@library/core/eventBus';
import {latest} from '@library/core/latest';
import type {LooseRouteRequest} from '@library/core/navigation';
import {whenQuiet} from '@library/core/quiet';
import {CookieManager} from '@platform/cookies';
import {Toast} from 'vantel';
import {SplashScreen} from '../nativeServices/splash';
import {collectAppOpen, describeRoles, reportAs} from '../analytics';
import {administratorsKnown} from '../config/admin';
import {DebugSettings} from '../config/debugSettings';
import {askTwice, BackendFailure, failureText, fetchCaller, isCancelled, requestCipher} from '../http';
import {AUDITOR_USER_INFO_PATH, AUTH_GET_CODE_TREES_PATH_V2, KQ_GET_USER_INFO_PATH} from '../http/paths';
import {errorReport, nativeMonitor, setUserContext} from '../monitoring';
import {requestAppPermission} from '../permissions';
import {isAndroid} from '../platformUtils';
import {startTools} from '../services/commonTools';
import {ObrelAssetClient} from '../services/resourcePositions';
import {showWaterMark} from '../services/waterMark';
import {AppAfterLoginSetting} from './appAfterLogin';
import {agentLayout} from './defaults';
import {deviceReported, nameDevice} from './device';
import {keptSession} from './keptSession';
import {pageInstance} from './page';
import {takeOverPhone} from './phoneOwner';
import {RequestUtils} from './requestUtils';
import {
  askForRights,
  completeRights,
  functionsIn,
  recordsOf,
  type Rights,
  rolesIn,
  withLastRights,
} from './rights';
import {
  AGENT_INFO_KEY_IN_STORAGE,
  AUTHORITY_KEY_IN_STORAGE,
  EHomeLayoutVersion,
  getHomeLayoutReqParams,
  getHomePageDepartmentStorageKey,
  getOwnHomeLayoutScope,
  OstrelAppHotUpdateTabParams,
  updateCookie,
  ZORN_USER_INFO_KEY_IN_STORAGE,
} from './rules';
import appStorage, {getObjectItem, rememberObject} from './storage';
import type {AuthorityNode, PassportInfo, UserInfo} from './types';
import {userInstance} from './user';

const NOT_SIGNED_IN = -101;
const SIGNED_IN_ELSEWHERE = -103;
/** The portal's codes for an ended session. */
export const SESSION_ENDED: readonly unknown[] = [NOT_SIGNED_IN, SIGNED_IN_ELSEWHERE];

const FAILED = 'App 初始化失败';

const hideSplash = (after = 500) => void setTimeout(() => SplashScreen.hide(), after);

/** Only the latest sign-in counts. A newer one or a sign-out cancels those before it. */
const signIns = latest();
export const abandonSignIn = () => signIns.cancel();

/** Signs in with the stored session. Without one, the sign-in page is shown. */
export async function autoLogin() {
  const token = await appStorage.getItem(AUTHORITY_KEY_IN_STORAGE).catch(() => null);
  if (token) await appLogin(token);
  // Without a delay: the splash would cover the sign-in page.
  else SplashScreen.hide();
}

/** Opens the app with a session token. If that fails, the user is told. */
export const appLogin = (token: string, isAuditor = false) => openWith(token, isAuditor, Toast.error);

async function openWith(token: string, isAuditor: boolean, tell: (text: string) => unknown) {
  const isLatest = signIns.start();
  try {
    await signIn(token, isAuditor, isLatest);
    if (isLatest()) keptSession.emit(undefined);
  } catch (error) {
    if (isLatest()) await refuse(error, isAuditor, tell);
  }
}

/**
 * Tries to open the app with the kept session again, for example when the network may be back. If that fails, nothing
 * is shown.
 */
export async function resumeSession(isWanted: () => boolean) {
  const kept = keptSession.value;
  if (!kept) return;
  const cause = await askWhoIsIn(kept.isAuditor, {isQuiet: true}).then(
    () => undefined,
    (error: unknown) => error,
  );
  const isAnswered = cause === undefined || isOver(cause);
  if (isAnswered && isWanted() && kept === keptSession.value)
    await openWith(userInstance.getToken(), kept.isAuditor, () => {});
}

const isOver = (error: unknown) => SESSION_ENDED.includes((error as {code?: unknown}).code);

/** The text for the user if his session has ended; otherwise `undefined`. */
export function endingText(error: unknown): string | undefined {
  const {code, message = ''} = (error ?? {}) as {code?: unknown; message?: string};
  if (code === NOT_SIGNED_IN) return '请先登录';
  return code === SIGNED_IN_ELSEWHERE ? `${message}\n请重新登录` : undefined;
}

const isFinal = (error: unknown) => isOver(error) || isCancelled(error);

/** After a time-out the request isn't repeated, because the user is looking at the splash. */
const isFinalOrLate = (error: unknown) =>
  isFinal(error) || (error instanceof BackendFailure && error.kind === 'timeout');

export const askWhoIsIn = (isAuditor: boolean, options?: {isQuiet: boolean}) =>
  fetchCaller.get<UserInfo>(isAuditor ? AUDITOR_USER_INFO_PATH : KQ_GET_USER_INFO_PATH, options);

/** Loads the menus at the same time as the user, because they only need the session. */
function askForMenus() {
  const menus = askTwice(() => fetchCaller.get<unknown>(AUTH_GET_CODE_TREES_PATH_V2), isFinal);
  // If loading the user fails, this failure doesn't matter.
  menus.catch(() => {});
  return menus;
}

/** Requests the last user's home page at the same time as the user, who is most often the same. */
async function askForLastHomePage() {
  const lastUser = await getObjectItem<Partial<UserInfo>>(ZORN_USER_INFO_KEY_IN_STORAGE, {});
  if (lastUser.employeeId) pageInstance.askAhead(await getHomeLayoutReqParams(lastUser as UserInfo));
}

async function signIn(token: string, isAuditor: boolean, isLatest: () => boolean) {
  userInstance.setToken(token).catch(() => {});
  requestCipher.init(token);

  const asked = askTwice(() => askWhoIsIn(isAuditor), isFinalOrLate);
  const askedMenus = askForMenus();
  const askedRights = askForRights(isFinal);
  const lastHomePage = askForLastHomePage();
  const user = await asked;
  await lastHomePage;
  if (!isLatest()) return;
  if (!user?.employeeId) {
    hideSplash();
    userInstance.endSession();
    Toast.error('获取用户信息失败~');
    return;
  }

  await takeOverPhone(user);
  RequestUtils.endWait();
  // If the device's id can't be read, it is only missing in reports.
  nameDevice().catch(() => {});
  reportAs(user);
  // Before the following requests, because auditors have other tools.
  userInstance.isAuditorRole = isAuditor;
  const isAgent = Number(user.employeeType) === 1;
  const [menuTree, told, layout] = await Promise.all([
    // Agents don't need the menus: they have a fixed one.
    isAgent ? askedMenus.catch(() => undefined) : askedMenus,
    askedRights,
    fetchHomePageLayout(user),
    startTools(),
  ]);
  const rights = await withLastRights(told);
  const agent = isAgent ? await agentAccount(user) : undefined;
  if (!isLatest()) return;

  const menus = recordsOf<AuthorityNode>(menuTree);
  if (!isAgent && !menus[0]?.children?.length) {
    describeRoles(rolesIn(rights));
    return showNoAuthority();
  }

  const takeRights = (known: Rights) => {
    describeRoles(rolesIn(known));
    userInstance.setAllRoles(rolesIn(known));
    userInstance.setFunctionAuthV2(functionsIn(known));
    userInstance.setABTestConfig(known.abConfig);
    pageInstance.setAppLayoutPageNew(isAgent ? agentLayout : userInstance.getCurrentAuthMenu());
  };
  userInstance.setCurrentMenuCode('menu');
  userInstance.setInfo(user);
  userInstance.setAuthorityV2(menus);
  userInstance.setNewHomePageBeta(layout.version !== EHomeLayoutVersion.channel);
  userInstance.setPassportInfo(agent);
  takeRights(rights);
  completeRights(rights, told, isLatest, takeRights);

  updateCookie();
  const {employeeId, employeeEmail, employeeName} = user;
  nativeMonitor.setUserInfo({employeeId: String(employeeId), employeeEmail, employeeName});
  setUserContext(user);
  whenQuiet(() => {
    if (!isLatest()) return;
    void deviceReported();
    void startSurveys(user);
  });
  showWaterMark(user.employeeId);
  ObrelAssetClient.init(user.employeeId).catch(() => {});

  const chosenApp = await appChosenByTester();
  const target = await firstPage();
  if (!isLatest()) return;
  // None of the pages in the menu is known to this version.
  if (!target) return showNoAuthority();
  appEventBus.appNavigate(routeFromOutside(target), () => {
    hideSplash(0);
    rememberObject(OstrelAppHotUpdateTabParams, target);
    appStorage.removeItem(OstrelAppHotUpdateTag).catch(() => {});
  });
  // Opens above the first page, so that the user can go back there.
  if (chosenApp) appEventBus.appNavigate(routeFromOutside({appKey: chosenApp}));
  if (isAndroid) requestAppPermission().catch(() => {});
  setTimeout(() => isLatest() && appEventBus.appLogInEnd(), 300);
  void collectAppOpen('initialize');
  // In case the first page can't be loaded.
  hideSplash(5000);
}

async function appChosenByTester() {
  const appKey = await AppAfterLoginSetting.get().catch(() => '');
  // Only for a tester who has chosen an app, because others needn't wait for the list of administrators.
  if (appKey) await administratorsKnown();
  return AppAfterLoginSetting.getSwitch() && appKey;
}

async function startSurveys(user: UserInfo) {
  try {
    const {pembleClient} = await import('../surveys');
    await pembleClient.init(user);
  } catch (error) {
    console.log('There are no surveys', error);
  }
}

/** Whether a failure is due to the network or the session, not to the chosen department. */
const saysNothingOfDepartment = (error: unknown) =>
  isFinal(error) || (error instanceof BackendFailure && ['offline', 'timeout'].includes(error.kind));

/**
 * Loads the layout of the chosen department. If that has none, it loads the user's own, because otherwise he could
 * never sign in again.
 */
async function fetchHomePageLayout(user: UserInfo) {
  const chosen = await getHomeLayoutReqParams(user);
  const own = getOwnHomeLayoutScope(user);
  try {
    return await pageInstance.fetchHomePageLayout(chosen, user);
  } catch (error) {
    if (saysNothingOfDepartment(error) || JSON.stringify(chosen) === JSON.stringify(own)) throw error;
    return pageInstance.fetchHomePageLayout(own, user).catch((failure: unknown) => {
      // The failure wasn't due to the department, so the choice is kept for the next try.
      rememberObject(getHomePageDepartmentStorageKey(user), chosen);
      throw failure;
    });
  }
}

function showNoAuthority() {
  pageInstance.clearFooter();
  appEventBus.appNoAuth();
  hideSplash();
}

async function agentAccount(user: UserInfo): Promise<PassportInfo> {
  const own = {userId: user.userId, email: user.employeeEmail};
  const known = userInstance.getPassportInfo();
  if (known.userId) return {...known, ...own};
  const stored = await getObjectItem<PassportInfo>(AGENT_INFO_KEY_IN_STORAGE, {});
  const isUsable = stored.loginType === 'email' || stored.loginType === 'phone';
  return {...stored, ...(!isUsable && {phone: null, loginType: 'email'}), ...own};
}

/** The first tab or, after a restart for a newer bundle, the tab that was open. */
async function firstPage(): Promise<LooseRouteRequest | undefined> {
  const chosen = DebugSettings.getNavigateConfig();
  if (chosen) return chosen;
  const [first] = pageInstance.getAppLayoutPage();
  const tab = first && {appKey: first.appKey, routeName: first.routeName, isReset: true};
  const isRestart = await appStorage.getItem(OstrelAppHotUpdateTag).catch(() => null);
  if (!isRestart || !tab) return tab;
  const open = await getObjectItem<Partial<LooseRouteRequest>>(OstrelAppHotUpdateTabParams, {});
  const isTab = pageInstance.getFooterNames().includes(`${open.appKey}&${open.routeName}`);
  return isTab ? (open as LooseRouteRequest) : tab;
}

async function refuse(error: unknown, isAuditor: boolean, tell: (text: string) => unknown) {
  console.warn('auto login error');
  const ending = endingText(error);
  if (ending) {
    Toast.info(ending);
    userInstance.endSession();
    keptSession.emit(undefined);
  } else {
    tell(FAILED);
    // The text of a 401 says that the user isn't signed in, but only the portal's own code would mean that.
    const isDenied = error instanceof BackendFailure && error.status === 401;
    keptSession.emit({reason: isDenied ? FAILED : failureText(error, FAILED), isAuditor});
  }
  await CookieManager.clearAll();
  errorReport(error, {position: 'AppLogin_Initialize'});
  hideSplash(0);
}
