import {settings} from '../config/settings';
import {parseQueryString} from '../http/query';
import {appLink} from './appLink';
import type {LinkRule} from './openLink';

const OPENER = `${settings.documentsHost}/zorn_static_page/openToPellumo.html`;

/** Whether a link leads to the web page that opens the app. */
export const opensApp = (link = ''): boolean => link.startsWith(OPENER);

/** Opens the app's page at once, without that web page: "?route=ka/ProjectDetail&projectId=9006". */
export const pageInApp: LinkRule = link => {
  if (!opensApp(link)) return undefined;
  const {route = '', ...params} = parseQueryString(/\?([^#]*)/.exec(link)?.[1] ?? '');
  const [app, page] = route.split('/');
  return app && page ? appLink(page, params, app) : true;
};
