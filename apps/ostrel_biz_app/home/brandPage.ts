import {pagesWithSession} from '@library/common/config';
import appEventBus from '@library/core/eventBus';
import {pageUrl, scrambled} from '@library/shared/web';

/** Opens one of the company's web pages that take the session from their address. */
export function openBrandPage(path: string, query: object) {
  const url = pageUrl({host: pagesWithSession.salesPages, path, query: {zornToken: scrambled(), ...query}});
  appEventBus.appNavigate({
    appKey: 'ostrel_app',
    routeName: 'OstrelCommonWebViewPage',
    params: {
      innerNetwork: true,
      url,
      useSafeHeader: true,
      urlWithTokenSuffix: true,
      useBackHeader: false,
      isOfToday: true,
    },
  });
}
