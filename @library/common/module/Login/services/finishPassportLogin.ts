import {fetchCaller} from '@library/common/http';
import {KQ_PASSPORT_TICKET} from '@library/common/http/paths';
import {appLogin, type PassportInfo, userInstance} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {Toast} from 'vantel';
import {textOf} from './sessionToken';

const NO_ACCESS = -102;

/** Exchanges the passport's session for the app's. */
export async function finishPassportLogin(partner: PassportInfo, welcome: string): Promise<void> {
  let token: string;
  try {
    token = textOf(await fetchCaller.get(KQ_PASSPORT_TICKET, {withCredentials: true}));
  } catch (error) {
    if ((error as {code?: unknown}).code !== NO_ACCESS) throw error;
    appEventBus.appNavigate({appKey: 'ostrel_app', routeName: 'Forbidden'});
    return;
  }
  if (!token) throw new Error('网络异常，请稍后再试');
  // Only now: staff who sign in after a failed try are no partners.
  userInstance.setPassportInfo(partner);
  Toast.success(welcome);
  await appLogin(token);
}
