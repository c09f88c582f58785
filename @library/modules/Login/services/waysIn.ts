import {userInstance} from '@library/common/session';
import {latest} from '@library/core/latest';

/** Gives a function that tells whether the app uses another session since this call. */
export function rememberSession() {
  const heldBefore = userInstance.getToken();
  return () => {
    const held = userInstance.getToken();
    return held !== '' && held !== heldBefore;
  };
}

const waysIn = latest();

/**
 * Marks the beginning of a sign-in's last step, when the user has done his part: `const isOvertaken = beginWayIn()`.
 * `isOvertaken()` is true if he has begun another sign-in since, or is signed in by now. Then neither the result nor a
 * failure counts.
 */
export function beginWayIn() {
  const isNewest = waysIn.start();
  const isReplaced = rememberSession();
  return () => !isNewest() || isReplaced();
}
