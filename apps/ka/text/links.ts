import {settings as hostSettings} from '@library/common/config';
import {parseQueryString} from '@library/common/http';
import {appLink, type LinkRule, messengerDocument, openLink} from '@library/common/links';

const OPEN_IN_APP = `${hostSettings.documentsHost}/zorn_static_page/openToPellumo.html`;

/** Whether a link leads to the web page that opens the app. */
export const isZornLink = (link = ''): boolean => link.startsWith(OPEN_IN_APP);

/** A link into the app opens its page at once, without that web page: "?route=ka/ProjectDetail&projectId=9006". */
const pageOfApp: LinkRule = link => {
  if (!isZornLink(link)) return undefined;
  const {route = '', ...params} = parseQueryString(/\?([^#]*)/.exec(link)?.[1] ?? '');
  const [app, page] = route.split('/');
  return app && page ? appLink(page, params, app) : true;
};

/** Opens a project's document. */
export const onOpenLink = (link = ''): void => void openLink(link, [messengerDocument]).catch(() => {});

/** Opens a link of a text or a web page. A link that nothing on the phone can open is ignored. */
export function openSchema(link: string): void {
  openLink(link, [messengerDocument, pageOfApp]).catch(() => {});
}
