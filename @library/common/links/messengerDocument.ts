import {settings} from '../config';
import type {LinkRule} from './openLink';

/** The messenger shows its own documents; it takes the address as it is. */
export const messengerDocument: LinkRule = link =>
  link.startsWith(`${settings.messengerDocumentsHost}/`)
    ? `${settings.messengerHost}/client/docs/open?url=${link}`
    : undefined;
