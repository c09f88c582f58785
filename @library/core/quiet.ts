import appEventBus from './eventBus';

const QUIET = 1500;
const LONGEST_WAIT = 10_000;

/** Runs unimportant work when the page has been loaded: as soon as no more answers come. */
export function whenQuiet(work: () => void) {
  const latest = Date.now() + LONGEST_WAIT;
  const begin = () => {
    answers.remove();
    work();
  };
  const wait = () => setTimeout(begin, Math.min(QUIET, latest - Date.now()));
  let timer = wait();
  const answers = appEventBus.addEventListener('network-performance', () => {
    clearTimeout(timer);
    timer = wait();
  });
}
