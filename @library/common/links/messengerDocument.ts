import {settings} from '../config';
import type {LinkRule} from './openLink';

/** Documents of the office messenger are opened there, by their own address. */
export const messengerDocument: LinkRule = link =>
  link.startsWith(`${settings.messengerDocumentsHost}/`)
    ? `${settings.messengerHost}/client/docs/open?url=${link}`
    : undefined;
