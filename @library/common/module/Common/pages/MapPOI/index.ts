import type {Place} from '@library/common/location';
import {animationDisabledScreen, lazyPage} from '@library/core/navigation';

declare global {
  interface HostRoutes {
    /** Lets the user take a place near him; with a `radius` in metres only one that lies within it. */
    OstrelMapPOI: {radius?: number; confirm?: (place: Place) => void};
  }
}

export const MapPOIRoute = {
  OstrelMapPOI: animationDisabledScreen(
    lazyPage(() => import('./MapPOIPage').then(pages => pages.MapPOIPage)),
  ),
};
