import {lazyPage} from '@library/core/navigation';

declare global {
  interface HostRoutes {
    OstrelScan: void;
    EScanHistory: void;
  }
}

export const SearchRoute = {
  OstrelScan: lazyPage(() => import('./OstrelScan').then(pages => pages.OstrelScan)),
  EScanHistory: lazyPage(() => import('./history/EScanHistory').then(pages => pages.EScanHistory)),
};
