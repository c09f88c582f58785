import appEventBus from '@library/core/eventBus';
import {writeWhatWasTyped} from '@library/core/userReset';
import {CookieManager} from '@platform/cookies';
import {closeDialogsOfUser} from '@platform/systemDialog';
import {PortalEvent, Toast} from 'vantel';
import {fetchCaller, nativeFetch} from '../http';
import {KQ_LOGOUT, SSO_LOGOUT_PATH} from '../http/paths';
import {errorReport} from '../monitoring';
import {hideWaterMark} from '../services/waterMark';
import {deviceReported, releaseDevice} from './device';
import {leavePhone} from './phoneOwner';
import {abandonSignIn, SESSION_ENDED} from './signIn';
import {userInstance} from './user';

/** A session that the back end has ended already needs no ending. */
async function endPortalSession() {
  try {
    await fetchCaller.post(KQ_LOGOUT);
  } catch (error) {
    if (!SESSION_ENDED.includes((error as {code?: unknown}).code)) throw error;
  }
}

/** Only a failure to reach the service matters: whatever it answers, the session there is over. */
export async function ssoLogout() {
  try {
    await nativeFetch(SSO_LOGOUT_PATH);
  } catch (error) {
    if (String((error as Error)?.message).includes('Network')) throw error;
  }
}

async function endSessions() {
  await releaseDevice();
  try {
    // The portal's comes last: without it he could do nothing in the app that he hasn't left.
    await ssoLogout();
    await endPortalSession();
  } catch (error) {
    // He stays, and his messages have to reach him.
    void deviceReported();
    throw error;
  }
}

/** Nothing of the user is left in memory or on the screen. */
async function showSignInPage() {
  userInstance.resetUser();
  appEventBus.resetStore();
  hideWaterMark();
  await CookieManager.clearAll();
  // A question that a page asked by code outlives the page.
  PortalEvent.instance.clear();
  closeDialogsOfUser();
  appEventBus.appNavigate({appKey: 'ostrel_app', isLogout: true});
}

async function signOut() {
  Toast.loading({content: '正在退出', duration: 0});
  try {
    await endSessions();
    abandonSignIn();
    await leavePhone().catch(() => {});
    await showSignInPage();
    Toast.success('登出成功');
  } catch (error) {
    // The user stays signed in, with all that is his.
    Toast.error('appLogout Error!');
    errorReport(error, {position: 'AppLogout'});
  }
}

let leaving: Promise<void> | undefined;

/** The back end has ended the session. What the user has stored waits for him. */
export async function leaveEndedSession(text: string) {
  // He is about to leave anyway, and takes everything with him.
  if (leaving) return;
  abandonSignIn();
  writeWhatWasTyped();
  await showSignInPage();
  Toast.info(text);
}

/** Ends the session and forgets the user. A second call joins the first. */
export function appLogout(): Promise<void> {
  leaving ??= signOut().finally(() => {
    leaving = undefined;
  });
  return leaving;
}
