import {bundleInRun} from '@platform/bundleLoader';
import appEventBus, {RESET_STORE_EVENT} from './eventBus';
import {hostServices} from './hostServices';

/** What forgets the things that each bundle keeps. */
const keptBy = new Map<string, (() => void)[]>();

/**
 * Whoever keeps something of the user outside a store forgets it here: at sign-out all are called, so that
 * nothing of one user reaches the next.
 */
export function onUserReset(forget: () => void) {
  const safely = () => {
    try {
      forget();
    } catch (error) {
      // The others still have to forget.
      hostServices.reportError(error, {position: 'onUserReset'});
    }
  };
  const bundle = bundleInRun();
  if (bundle) keptBy.set(bundle, [...(keptBy.get(bundle) ?? []), safely]);
  return appEventBus.addEventListener(RESET_STORE_EVENT, safely);
}

/** An app that can't be drawn with what its bundle has kept loads it anew. */
export const forgetKeptBy = (bundle = '') => keptBy.get(bundle)?.forEach(forget => forget());

let users = 0;
onUserReset(() => {
  users += 1;
});

/** For who waits for an answer that concerns the user: `const isSameUser = rememberUser()`. */
export function rememberUser() {
  const user = users;
  return () => user === users;
}
