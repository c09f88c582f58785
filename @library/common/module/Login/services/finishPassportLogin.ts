import {fetchCaller} from '@library/common/http';
import {KQ_PASSPORT_TICKET} from '@library/common/http/paths';
import {appLogin, type PassportInfo, userInstance} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {Toast} from 'vantel';
import {takeLastStep, textOf} from './sessionToken';

const NO_ACCESS = -102;

/** Tells a partner who has an account but no way into the app. False: it was another failure. */
export function showNoAccess(error: unknown): boolean {
  if (Number((error as {code?: unknown} | null)?.code) !== NO_ACCESS) return false;
  appEventBus.appNoAuth();
  return true;
}

/** Exchanges the passport's session for the app's, unless the user is on another way in by now. */
export async function finishPassportLogin(
  partner: PassportInfo,
  welcome: string,
  isOvertaken: () => boolean,
): Promise<void> {
  const askForTicket = () => fetchCaller.get<unknown>(KQ_PASSPORT_TICKET, {withCredentials: true});
  const token = textOf(await takeLastStep(askForTicket));
  if (isOvertaken()) return;
  if (!token) throw new Error('网络异常，请稍后再试');
  // Only now: staff who sign in after a failed try are no partners.
  userInstance.setPassportInfo(partner);
  Toast.success(welcome);
  await appLogin(token);
}
