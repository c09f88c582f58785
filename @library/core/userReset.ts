import {bundleInRun} from '@platform/bundleLoader';
import appEventBus, {RESET_STORE_EVENT} from './eventBus';
import {hostServices} from './hostServices';

/** What forgets the things that each bundle keeps. */
const keptBy = new Map<string, (() => void)[]>();

/** A failure keeps none of the others from their work. */
const safe = (work: () => void, position: string) => () => {
  try {
    work();
  } catch (error) {
    hostServices.reportError(error, {position});
  }
};

/**
 * Whoever keeps something of the user outside a store forgets it here: when a session is over all are called, so that
 * nothing of one user reaches the next.
 */
export function onUserReset(forget: () => void) {
  const safely = safe(forget, 'onUserReset');
  const bundle = bundleInRun();
  if (bundle) keptBy.set(bundle, [...(keptBy.get(bundle) ?? []), safely]);
  return appEventBus.addEventListener(RESET_STORE_EVENT, safely);
}

/** An app that can't be drawn with what its bundle has kept loads it anew. */
export const forgetKeptBy = (bundle = '') => keptBy.get(bundle)?.forEach(forget => forget());

const writers: (() => void)[] = [];

/**
 * The back end has ended the session: before everything is forgotten, what the user has typed goes into `appStorage`,
 * where he finds it again. Not called when he signs out himself: that, and another person's sign-in, empties the storage.
 */
export const onSessionEnd = (write: () => void) => void writers.push(safe(write, 'onSessionEnd'));
export const writeWhatWasTyped = () => writers.forEach(write => write());

let users = 0;
onUserReset(() => {
  users += 1;
});

/** For who waits for an answer that concerns the user: `const isSameUser = rememberUser()`. */
export function rememberUser() {
  const user = users;
  return () => user === users;
}
