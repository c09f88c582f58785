import appEventBus from '@library/core/eventBus';
import type {AxiosResponse} from 'axios';
import {RequestUtils} from './requestUtils';
import {askWhoIsIn, endingText, SESSION_ENDED} from './signIn';
import {leaveEndedSession} from './signOut';
import {userInstance} from './user';

/** Some back ends refuse a good session for a missing right, again and again. */
const PROVED_FOR = 10_000;

type Refused = {code?: unknown; status_code?: unknown} | null | undefined;

function isRefusal({status, data}: Partial<AxiosResponse>) {
  const {code, status_code = code} = (data as Refused) ?? {};
  return status === 401 || SESSION_ENDED.includes(status_code);
}

async function isStillGood(token: string): Promise<boolean> {
  try {
    await askWhoIsIn(userInstance.isAuditorRole, {isQuiet: true});
    return true;
  } catch (error) {
    const text = endingText(error);
    if (text && token === userInstance.getToken()) await leaveEndedSession(text);
    return false;
  }
}

/** While the user works, a refused request may mean that his session is over: the portal is asked, once for all of them. */
export function watchSession() {
  let isAsked = false;
  appEventBus.addEventListener('network-performance', async (answer: Partial<AxiosResponse>) => {
    const token = userInstance.getToken();
    const isUsers = !!userInstance.getInfo().employeeId && !!token;
    if (isAsked || !isUsers || !isRefusal(answer)) return;
    if (answer.config?.headers.get(RequestUtils.getAuthSessionKey()) !== token) return;
    isAsked = true;
    let pause = 0;
    try {
      if (await isStillGood(token)) pause = PROVED_FOR;
    } finally {
      setTimeout(() => (isAsked = false), pause);
    }
  });
}
