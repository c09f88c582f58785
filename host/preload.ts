import type {LazyPage} from '@library/core/navigation';
import appEventBus from '@library/core/eventBus';
import {whenIdle} from '@platform/idle';
import {ostrelRoutes} from './routes';

const QUIET = 1500;
const LONGEST_WAIT = 10_000;

/** One after the other: the user may press something in between. One that fails is loaded when its turn comes. */
async function preloadPages() {
  for (const route of Object.values(ostrelRoutes)) {
    const screen = ('screen' in route ? route.screen : route) as Partial<LazyPage>;
    await new Promise<void>(whenIdle);
    await screen.preload?.().catch(() => {});
  }
}

/** Loads the host's pages before they are opened, once the first page has got its figures: no answer comes any more. */
export function preloadWhenQuiet() {
  const latest = Date.now() + LONGEST_WAIT;
  const begin = () => {
    answers.remove();
    void preloadPages();
  };
  const wait = () => setTimeout(begin, Math.min(QUIET, latest - Date.now()));
  let timer = wait();
  const answers = appEventBus.addEventListener('network-performance', () => {
    clearTimeout(timer);
    timer = wait();
  });
}
