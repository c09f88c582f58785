import type {Place} from '@library/common/location';
import {animationDisabledScreen, lazyPage} from '@library/core/navigation';

declare global {
  interface HostRoutes {
    /** The page for choosing a place nearby. With `radius`, in metres, only places within it can be chosen. */
    OstrelMapPOI: {radius?: number; confirm?: (place: Place) => void};
  }
}

export const MapPOIRoute = {
  OstrelMapPOI: animationDisabledScreen(
    lazyPage(() => import('./MapPOIPage').then(pages => pages.MapPOIPage)),
  ),
};
