const LONGEST_LOOK = 3000;
/** Milliseconds after a restart, or a try at one, in which another one would change nothing. */
const PAUSE = 300_000;

/** The files of the running app were replaced by a newer release. The app has to restart. */
export class NewerRelease extends Error {}

let lastTry = Number.NEGATIVE_INFINITY;

/** False for some minutes after a restart, so that none can follow from another. */
function mayRestart() {
  const [start] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  const last = start?.type === 'reload' ? Math.max(lastTry, 0) : lastTry;
  return performance.now() - last > PAUSE;
}

/** The script that a start page runs. Each release has one of its own. */
const scriptOf = (page: Document) =>
  page.querySelector('script[type=module][src]')?.getAttribute('src') ?? undefined;

/** The script of the start page that the server has now; `undefined` without an answer. */
async function serverScript() {
  try {
    const answer = await fetch('/', {cache: 'no-cache', signal: AbortSignal.timeout(LONGEST_LOOK)});
    return answer.ok
      ? scriptOf(new DOMParser().parseFromString(await answer.text(), 'text/html'))
      : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Whether the server has the start page of another release. A list of bundles, or a file that is gone, don't tell:
 * where the page is older than they are, a restart would bring back the same app.
 */
export async function isReplaced(): Promise<boolean> {
  const script = await serverScript();
  return script !== undefined && script !== scriptOf(document);
}

/**
 * Whether a restart would succeed now. Without the server, the browser's error page would take the app's place. After a
 * failure it isn't tried for some minutes, because each try lets the user wait.
 */
export async function canRestart(): Promise<boolean> {
  if (!mayRestart()) return false;
  const canStart = (await serverScript()) !== undefined;
  if (!canStart) lastTry = performance.now();
  return canStart;
}
