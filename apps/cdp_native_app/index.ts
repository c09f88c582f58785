import {lazyPage} from '@library/core/navigation';
import {startMicroApp} from '@library/shared/microApp';

startMicroApp({
  appKey: 'cdp_native_app',
  lent: {
    ostrelSearch: {
      CDP_NATIVE_APP_SEARCH_LIST: lazyPage(
        async () => (await import('./CdpSearchResultList')).CdpSearchResultList,
      ),
    },
  },
});
