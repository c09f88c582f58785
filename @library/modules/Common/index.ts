import {animationDisabledScreen, lazyPage} from '@library/core/navigation';
import type {CommonWebViewParams} from './pages/CommonWebView/params';
import {MapPOIRoute} from './pages/MapPOI';

declare global {
  interface HostRoutes {
    /** A web page without the session. */
    OstrelWebViewPage: {url: string; title?: string; fullscreen?: unknown};
    /** One of the maker's web pages, which gets a sign-in of its own by a cookie. */
    OstrelBridgeWebViewPage: {url: string};
    /** A web page that gets the session in the ways that its parameters name. */
    OstrelCommonWebViewPage: CommonWebViewParams;
    OstrelWorkBoard: Omit<CommonWebViewParams, 'url'>;
  }
}

/** The pages that show web pages, and the page for choosing a place. */
export const CommonRoute = {
  OstrelWebViewPage: lazyPage(() => import('./pages/WebViewPage').then(pages => pages.WebViewPage)),
  OstrelBridgeWebViewPage: animationDisabledScreen(
    lazyPage(() => import('./pages/BridgeWebViewPage').then(pages => pages.BridgeWebViewPage)),
  ),
  OstrelCommonWebViewPage: lazyPage(() =>
    import('./pages/CommonWebView').then(pages => pages.CommonWebViewPage),
  ),
  OstrelWorkBoard: animationDisabledScreen(
    lazyPage(() => import('./pages/CommonWebView').then(pages => pages.WorkBoard)),
  ),
  ...MapPOIRoute,
};
