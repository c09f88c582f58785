/** Runs work when the phone has nothing better to do. */
export function whenIdle(work: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(work, {timeout: 5000});
  else setTimeout(work, 500);
}
