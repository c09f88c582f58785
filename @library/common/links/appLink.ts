import type {LooseRouteRequest} from '@library/core/navigation';
import {APP_LINK_SCHEMES, LINK_OPEN_MICRO_APP_PAGE, LINK_OPEN_ZORN_PAGE} from '../constants/identity';
import {getQueryString, parseQueryString} from '../http/query';

/** Pages that read their parameters once: a second link must not reach the page that is open. */
const WEB_PAGES = new Set(['OstrelWebViewPage', 'OstrelBridgeWebViewPage', 'OstrelCommonWebViewPage']);

const [SCHEME] = APP_LINK_SCHEMES;

/** A link that opens a page of the host, or with `app` one of a micro-app. */
export const appLink = (page: string, params: object = {}, app?: string) =>
  app
    ? `${SCHEME}${LINK_OPEN_MICRO_APP_PAGE}?${getQueryString({...params, app, page})}`
    : `${SCHEME}${LINK_OPEN_ZORN_PAGE}?${getQueryString({...params, page})}`;

let opened = 0;

/** All that stands in a link becomes parameters of the page: it never says how the page is opened. */
function requestFor(appKey: string, routeName: string, params: Record<string, unknown>): LooseRouteRequest {
  const {keepOstrelScan} = params;
  if (keepOstrelScan === 'true' || keepOstrelScan === 'false') {
    params['keepOstrelScan'] = keepOstrelScan === 'true';
  }
  const request = {appKey, routeName, params};
  if (!WEB_PAGES.has(routeName)) return request;
  opened += 1;
  return {...request, key: `${routeName}-link-${opened}`};
}

/** What a link asks for, or nothing when it isn't one of the app's own or a web address. */
export function parseAppLink(link: string): LooseRouteRequest | undefined {
  if (/^https?:\/\//i.test(link)) return requestFor('ostrel_app', 'OstrelCommonWebViewPage', {url: link});
  const [, path = '', query = ''] =
    /^(?:pordex3711|pordex1478|notification):\/\/([^?]*)\??(.*)$/s.exec(link) ?? [];
  const {page = '', ...others} = parseQueryString(query);
  if (path === LINK_OPEN_ZORN_PAGE) return page ? requestFor('ostrel_app', page, others) : undefined;
  if (path === LINK_OPEN_MICRO_APP_PAGE) {
    const {app = '', ...params} = others;
    return app ? requestFor(app, page, params) : undefined;
  }

  // "ka/DailyReportList?…"; "all/MessagePage?…" is how pushes name the host's.
  const [appKey, routeName, ...rest] = path.split('/').filter(Boolean);
  if (!appKey || !routeName || rest.length > 0) return undefined;
  return requestFor(appKey === 'all' ? 'ostrel_app' : appKey, routeName, parseQueryString(query));
}
