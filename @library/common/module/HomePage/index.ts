import {animationDisabledScreen, lazyPage} from '@library/core/navigation';

declare global {
  interface HostRoutes {
    HomePage: void;
  }
}

export const HomePageRoute = {
  HomePage: animationDisabledScreen(lazyPage(() => import('./HomePage').then(pages => pages.HomePage))),
};
