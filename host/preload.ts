import {appStorage, RequestUtils} from '@library/common/session';
import type {LazyPage} from '@library/core/navigation';
import appEventBus from '@library/core/eventBus';
import {knownBundles} from '@platform/bundleLoader/catalog';
import {whenIdle} from '@platform/idle';
import {ostrelRoutes} from './routes';

const QUIET = 1500;
const LONGEST_WAIT = 10_000;

/** As soon as the phone is idle. A page that fails is loaded when its turn comes. */
async function preload(route: (typeof ostrelRoutes)[keyof typeof ostrelRoutes]) {
  const screen = ('screen' in route ? route.screen : route) as Partial<LazyPage>;
  await new Promise<void>(whenIdle);
  await screen.preload?.().catch(() => {});
}

/** One after the other: the user may press something in between. */
async function preloadPages() {
  for (const route of Object.values(ostrelRoutes)) await preload(route);
}

/**
 * Whoever is signed in comes to the home page: its code, and the list of the apps that have cards there, are loaded
 * while the back end is asked who he is.
 */
export async function preloadHomePage() {
  const session = await appStorage.getItem(RequestUtils.getAuthSessionKey()).catch(() => null);
  if (!session) return;
  await preload(ostrelRoutes.HomePage);
  await knownBundles().catch(() => {});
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
