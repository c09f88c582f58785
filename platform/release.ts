const FRESH = 60_000;

/** Files of the open app are gone: a newer release has taken their place. Only a restart helps. */
export class NewerRelease extends Error {}

/** Right after a restart another one would bring the same again. */
export function mayRestart() {
  const [start] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return start?.type !== 'reload' || performance.now() > FRESH;
}
