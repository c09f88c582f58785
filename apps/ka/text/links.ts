import {settings as hostSettings} from '@library/common/config';
import {parseQueryString} from '@library/common/http';
import {appLink, type LinkRule, messengerDocument, openLink} from '@library/common/links';

const OPEN_IN_APP = `${hostSettings.documentsHost}/zorn_static_page/openToPellumo.html`;

/** The web page that leads from elsewhere into the app. */
export const isZornLink = (link = ''): boolean => link.startsWith(OPEN_IN_APP);

/** Within the app there is no need for that web page: "?route=ka/ProjectDetail&projectId=9006". */
const pageOfApp: LinkRule = link => {
  if (!isZornLink(link)) return undefined;
  const {route = '', ...params} = parseQueryString(/\?([^#]*)/.exec(link)?.[1] ?? '');
  const [app, page] = route.split('/');
  return app && page ? appLink(page, params, app) : true;
};

/** Opens what a project's document links to. */
export const onOpenLink = (link = ''): void => void openLink(link, [messengerDocument]).catch(() => {});

/** Opens what a text or a web page links to. What nothing on the phone can open is ignored. */
export function openSchema(link: string): void {
  openLink(link, [messengerDocument, pageOfApp]).catch(() => {});
}
