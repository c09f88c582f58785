import {bundleInRun} from '@platform/bundleLoader';
import {DeviceEventEmitter} from 'react-native';
import appEventBus, {RESET_STORE_EVENT} from './eventBus';
import {hostServices} from './hostServices';

/** The functions that forget a bundle's data, by the bundle. */
const keptBy = new Map<string, (() => void)[]>();

/** Reports a failure, so that the other functions still run. */
const safe = (work: () => void, position: string) => () => {
  try {
    work();
  } catch (error) {
    hostServices.reportError(error, {position});
  }
};

/**
 * Registers a function that forgets data of the user kept outside a store. It is called at the sign-out and before
 * another user's sign-in, so that no data reach him.
 */
export function onUserReset(forget: () => void) {
  const safely = safe(forget, 'onUserReset');
  const bundle = bundleInRun();
  if (bundle) keptBy.set(bundle, [...(keptBy.get(bundle) ?? []), safely]);
  return appEventBus.addEventListener(RESET_STORE_EVENT, safely);
}

/**
 * Registers a function that forgets what names the user outside of his pages. It is also called when his session ends by
 * itself, though his pages stay open for him.
 */
export function onSessionEnd(forget: () => void) {
  onUserReset(forget);
  const safely = safe(forget, 'onSessionEnd');
  DeviceEventEmitter.addListener('UPDATE_USER_AUTH_ROLE', (user?: {employeeId?: unknown}) => {
    if (!user?.employeeId) safely();
  });
}

/** Forgets the data that a bundle has kept, for an app that can't be drawn with them. */
export const forgetKeptBy = (bundle = '') => keptBy.get(bundle)?.forEach(forget => forget());

let users = 0;
onUserReset(() => {
  users += 1;
});

/**
 * Gives a function that tells whether the same user is still signed in, for work that waits for an answer: `const
 * isSameUser = rememberUser()`.
 */
export function rememberUser() {
  const user = users;
  return () => user === users;
}
