import {animationDisabledScreen, lazyPage} from '@library/core/navigation';

declare global {
  interface HostRoutes {
    CustomerList: void;
  }
}

export const CustomerPageRoute = {
  CustomerList: animationDisabledScreen(
    lazyPage(() => import('./CustomerList').then(pages => pages.CustomerList)),
  ),
};
