import {idleTime} from '@platform/bundleLoader/modules';
import appEventBus from './eventBus';

const QUIET = 1500;
const LONGEST_WAIT = 10_000;

/** False until the first page has been loaded. Files that come later are mostly fetched ahead. */
let hasBeenQuiet = false;

/**
 * Runs unimportant work when the page has been loaded: as soon as no more answers come. On a slow network, the first
 * page waits for its own files before it asks anything.
 */
export function whenQuiet(work: () => void) {
  let latest = Date.now() + LONGEST_WAIT;
  let timer: ReturnType<typeof setTimeout>;
  const begin = () => {
    const rest = QUIET - idleTime();
    if (!hasBeenQuiet && rest > 0) {
      latest = Date.now() + LONGEST_WAIT;
      timer = setTimeout(begin, rest);
      return;
    }
    hasBeenQuiet = true;
    answers.remove();
    work();
  };
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(begin, Math.min(QUIET, latest - Date.now()));
  };
  const answers = appEventBus.addEventListener('network-performance', wait);
  wait();
}
