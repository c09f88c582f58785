import {messengerDocument, openLink, pageInApp} from '@library/common/links';

export {opensApp as isZornLink} from '@library/common/links';

/** Opens a project's document. */
export const onOpenLink = (link = ''): void => void openLink(link, [messengerDocument]).catch(() => {});

/** Opens a link of a text or a web page. A link that nothing on the phone can open is ignored. */
export function openSchema(link: string): void {
  openLink(link, [messengerDocument, pageInApp]).catch(() => {});
}
