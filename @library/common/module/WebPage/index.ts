import {lazyPage} from '@library/core/navigation';

declare global {
  interface HostRoutes {
    OstrelWebViewPage: {url: string; title?: string; fullscreen?: unknown};
    OstrelCommonWebViewPage: {url: string; title?: string; useBackHeader?: unknown};
  }
}

export const CommonRoute = {
  OstrelCommonWebViewPage: lazyPage(() =>
    import('./OstrelCommonWebViewPage').then(pages => pages.OstrelCommonWebViewPage),
  ),
  OstrelWebViewPage: lazyPage(() => import('./OstrelWebViewPage').then(pages => pages.OstrelWebViewPage)),
};
