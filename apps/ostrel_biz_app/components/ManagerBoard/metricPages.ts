import {API_HOST_PPE_SWITCH, API_HOST_PROD_SWITCH, settings as common} from '@library/common/config';
import appEventBus from '@library/core/eventBus';
import type {NavState} from '@library/core/navigation';
import {useHostStore} from '@library/core/store';
import {useEffect, useEffectEvent} from 'react';
import {settings} from '../../settings';

/**
 * The page with a metric's details, and the page on which a department's metrics are chosen. The latter's address ends
 * with the department's id.
 */
export const INDEX_DETAIL_URL = `${settings.performancePages}/mobile/performance/insight-analysis`;
export const INDEX_CONFIG_URL = `${settings.performancePages}/mobile/performance/metric-config`;

const WEB_PAGE = 'OstrelCommonWebViewPage';

type Query = Readonly<Record<string, number | string | undefined>>;

/** Opens one of the two pages, which need their query without escapes. */
export function jumpToWebView(url: string, params: Query, {title}: {title?: string} = {}) {
  const isPreRelease = API_HOST_PROD_SWITCH && API_HOST_PPE_SWITCH;
  const query = {...params, fromOstApp: true, ppeEnv: isPreRelease ? common.preReleaseLane : undefined};
  const entries = Object.entries(query).filter(([, value]) => value !== undefined);
  appEventBus.appNavigate({
    appKey: 'ostrel_app',
    routeName: WEB_PAGE,
    params: {
      url: `${url}?${entries.map(([key, value]) => `${key}=${value}`).join('&')}`,
      title: title || '指标明细',
      useBackHeader: false,
      useSafeHeader: true,
      useSafeFooter: false,
      withZornCookie: true,
      innerNetwork: true,
      isOfToday: url === INDEX_DETAIL_URL,
    },
  });
}

/** Opens the page on which the user chooses the metrics of the department's board. */
export function openMetricSettings(
  departmentId: number | string | undefined,
  freq: number | string | undefined,
) {
  if (departmentId) jumpToWebView(`${INDEX_CONFIG_URL}/${departmentId}`, {freq}, {title: '指标配置'});
}

const isMetricPage = (url: unknown) =>
  typeof url === 'string' && [INDEX_CONFIG_URL, INDEX_DETAIL_URL].some(page => url.startsWith(page));

/** Calls back when the user returns from one of the two pages to the home page, as he may have changed something. */
export function useManagementH5BackEffect(callback: () => void) {
  // Reads the host's store, as a card's own navigation state doesn't tell of pages above the home page.
  const {getState, subscribe} = useHostStore();
  const comeBack = useEffectEvent(callback);
  useEffect(() => {
    const read = () => (getState() as {nav: NavState}).nav;
    let seen = read();
    let openedUrl: unknown;
    return subscribe(() => {
      const nav = read();
      if (nav === seen) return;
      seen = nav;
      if (nav.from === 'HomePage') openedUrl = nav.currentName === WEB_PAGE ? nav.params['url'] : '';
      if (nav.currentName === 'HomePage' && nav.from === WEB_PAGE && isMetricPage(openedUrl)) comeBack();
    });
  }, [getState, subscribe]);
}
