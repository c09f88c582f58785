import {lazyPage} from '@library/core/navigation';

declare global {
  interface HostRoutes {
    OstrelWebViewPage: {url: string; title?: string; fullscreen?: unknown};
  }
}

export const CommonRoute = {
  OstrelWebViewPage: lazyPage(() => import('./OstrelWebViewPage').then(pages => pages.OstrelWebViewPage)),
};
