const FRESH = 60_000;

/** The files of the running app were replaced by a newer release. The app has to restart. */
export class NewerRelease extends Error {}

/** False right after a restart, because another one would change nothing. */
export function mayRestart() {
  const [start] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return start?.type !== 'reload' || performance.now() > FRESH;
}
