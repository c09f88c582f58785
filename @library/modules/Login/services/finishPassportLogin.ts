import {fetchCaller} from '@library/common/http';
import {KQ_PASSPORT_TICKET} from '@library/common/http/paths';
import {appLogin, type PassportInfo, userInstance} from '@library/common/session';
import {Toast} from 'vantel';
import {takeLastStep, textOf} from './sessionToken';

const NO_ACCESS = -102;

/** Whether the user's account has no access to the app. */
export const hasNoAccess = (error: unknown) => Number((error as {code?: unknown} | null)?.code) === NO_ACCESS;

/** Exchanges the passport's session for one of the app, unless the user is signing in in another way by now. */
export async function finishPassportLogin(
  partner: PassportInfo,
  welcome: string,
  isOvertaken: () => boolean,
): Promise<void> {
  const askForTicket = () => fetchCaller.get<unknown>(KQ_PASSPORT_TICKET, {withCredentials: true});
  const token = textOf(await takeLastStep(askForTicket));
  if (isOvertaken()) return;
  if (!token) throw new Error('网络异常，请稍后再试');
  // Not earlier, because an employee may sign in in another way after a failed try.
  userInstance.setPassportInfo(partner);
  Toast.success(welcome);
  await appLogin(token);
}
