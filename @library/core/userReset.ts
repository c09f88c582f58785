import appEventBus, {RESET_STORE_EVENT} from './eventBus';
import {hostServices} from './hostServices';

/**
 * Whoever keeps something of the user outside a store forgets it here: at sign-out all are called, so that
 * nothing of one user reaches the next.
 */
export function onUserReset(forget: () => void) {
  return appEventBus.addEventListener(RESET_STORE_EVENT, () => {
    try {
      forget();
    } catch (error) {
      // The others still have to forget.
      hostServices.reportError(error, {position: 'onUserReset'});
    }
  });
}

let users = 0;
onUserReset(() => {
  users += 1;
});

/** For who waits for an answer that concerns the user: `const isSameUser = rememberUser()`. */
export function rememberUser() {
  const user = users;
  return () => user === users;
}
