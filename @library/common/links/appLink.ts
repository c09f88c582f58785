import type {LooseRouteRequest} from '@library/core/navigation';
import {APP_LINK_SCHEMES, LINK_OPEN_MICRO_APP_PAGE, LINK_OPEN_ZORN_PAGE} from '../constants/identity';
import {getQueryString, parseQueryString} from '../http/query';

/** Pages that read their parameters only once. Each link gets a new page, not the one that is open. */
const WEB_PAGES = new Set(['OstrelWebViewPage', 'OstrelBridgeWebViewPage', 'OstrelCommonWebViewPage']);

const [SCHEME] = APP_LINK_SCHEMES;

/** A link to a page of the host, or with `app` of a micro-app. */
export const appLink = (page: string, params: object = {}, app?: string) =>
  app
    ? `${SCHEME}${LINK_OPEN_MICRO_APP_PAGE}?${getQueryString({...params, app, page})}`
    : `${SCHEME}${LINK_OPEN_ZORN_PAGE}?${getQueryString({...params, page})}`;

let opened = 0;

/** All fields of a link become parameters of the page. None of them can change how the page is opened. */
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

/** The page that a link opens; `undefined` if it is neither one of the app's own links nor a web address. */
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

  // "ka/DailyReportList?…". Push messages name the host's pages as "all/MessagePage?…".
  const [appKey, routeName] = path.split('/').filter(Boolean);
  if (!appKey || !routeName) return undefined;
  return requestFor(appKey === 'all' ? 'ostrel_app' : appKey, routeName, parseQueryString(query));
}
