import {lazyPage} from '@library/core/navigation';
import type {LentComponents} from '@library/shared/microApp';

/**
 * The components for the host's customer pages and for its web page, by their codes. They stand outside of the app's
 * root, without the data that it loads.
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
