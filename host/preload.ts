import type {LazyPage} from '@library/core/navigation';
import {ostrelRoutes} from './routes';

/** Loads the host's pages before they are opened. One that fails is loaded when its turn comes. */
export function preloadPages() {
  for (const route of Object.values(ostrelRoutes)) {
    const screen = ('screen' in route ? route.screen : route) as Partial<LazyPage>;
    screen.preload?.().catch(() => {});
  }
}
