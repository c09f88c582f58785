import {animationDisabledScreen, lazyPage} from '@library/core/navigation';

declare global {
  interface HostRoutes {
    MyPage: void;
  }
}

export const UserHomeRoute = {
  MyPage: animationDisabledScreen(lazyPage(() => import('./MyPage').then(pages => pages.MyPage))),
};
