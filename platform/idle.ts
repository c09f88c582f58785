/** Runs work when the phone has nothing better to do. */
export function whenIdle(work: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(work, {timeout: 5000});
  // Safari doesn't tell when that is: a pause in which it draws.
  else setTimeout(work, 50);
}
