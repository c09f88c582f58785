import {userInstance} from '@library/common/session';
import {latest} from '@library/core/latest';

/** Whether the user has come in since, or another session is held by now. */
export function rememberSession() {
  const heldBefore = userInstance.getToken();
  return () => {
    const held = userInstance.getToken();
    return !!userInstance.getInfo().employeeId || (held !== '' && held !== heldBefore);
  };
}

const waysIn = latest();

/**
 * For a way in that is answered late: `const isOvertaken = beginWayIn()` once the user has done his part. It gives way to
 * one that he has begun since, and to whoever is in by now. Then a failure is no news either.
 */
export function beginWayIn() {
  const isNewest = waysIn.start();
  const isReplaced = rememberSession();
  return () => !isNewest() || isReplaced();
}
