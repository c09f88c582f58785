import {lazyPage} from '@library/core/navigation';
import type {LentComponents} from '@library/shared/microApp';

/**
 * For the host's customer pages `CUSTOMER_LIST_PAGE_KA_CUSTOMER_LIST` and `CUSTOMER_SEARCH_PAGE_KA_CUSTOMER_LIST`, for
 * its web page `KA_WEBVIEW_DEBUG_PANEL`. They stand outside of the app's root, without what it loads.
 */
export const lent: LentComponents = {
  CustomerListPage: {
    CUSTOMER_LIST_PAGE_KA_CUSTOMER_LIST: lazyPage(
      async () => (await import('./components/consume/lentLists')).CustomerConsumeList,
    ),
    CUSTOMER_SEARCH_PAGE_KA_CUSTOMER_LIST: lazyPage(
      async () => (await import('./components/consume/lentLists')).CustomerConsumeSearch,
    ),
  },
  CommonWebView: {
    KA_WEBVIEW_DEBUG_PANEL: lazyPage(
      async () => (await import('./components/webPage/WebViewDebugPanel')).WebViewDebugPanel,
    ),
  },
};
