import {nativeFetch} from '@library/common/http';
import {SSO_POLLING_STATUS_PATH} from '@library/common/http/paths';
import {rememberSession} from '../services/waysIn';

const PERIOD = 3000;

/** Stops the running poll, because there is only one sign-in by messenger at a time. */
let stopCurrent = () => {};

/**
 * Asks the service again and again whether the user has confirmed in the messenger. False if he has signed in in
 * another way meanwhile.
 */
export function pollLoginStatus(token: string): {confirmed: Promise<boolean>; stop: () => void} {
  stopCurrent();
  const isReplaced = rememberSession();
  let settle = (_isConfirmed: boolean) => {};
  const confirmed = new Promise<boolean>(resolve => {
    settle = resolve;
  });
  const end = (isConfirmed: boolean) => {
    clearInterval(timer);
    settle(isConfirmed);
  };
  const timer = setInterval(async () => {
    if (isReplaced()) return end(false);
    const answer = await nativeFetch(`${SSO_POLLING_STATUS_PATH}?token=${token}`).catch(() => null);
    if (answer?.code === 0) end(!isReplaced());
  }, PERIOD);
  const stop = () => end(false);
  stopCurrent = stop;
  return {confirmed, stop};
}
