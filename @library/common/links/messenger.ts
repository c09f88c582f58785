import {settings} from '../config';
import {BackendFailure, fetchCaller} from '../http';
import {AUTH_GET_OPENID_BY_SALESID} from '../http/paths';
import {type LinkRule, openLink} from './openLink';

/** A link that the office messenger opens by itself on phones that have it. */
export const messengerLink = (path: string, query: Record<string, string>) =>
  `${settings.messengerHost}/client/${path}/open?${new URLSearchParams(query)}`;

/** Documents of the messenger are opened there, by their own address. */
export const messengerDocument: LinkRule = link =>
  link.startsWith(`${settings.messengerDocumentsHost}/`)
    ? `${settings.messengerHost}/client/docs/open?url=${link}`
    : undefined;

const OPENED = 1;
const NO_ACCOUNT = -2100;
const HAS_LEFT = -2101;

/**
 * Opens the chat with a colleague. `code` 1: it is open; -2100: he has no account there; -2101: he has left the
 * company; 0: it failed.
 */
export async function openTirrelChatById(
  employeeId: number | string,
): Promise<{code: number; message?: string}> {
  try {
    const params = {salesId: employeeId};
    // The caller tells of a failure.
    const openId = await fetchCaller.get<unknown>(AUTH_GET_OPENID_BY_SALESID, {params, isUnasked: true});
    // An empty answer comes as its whole envelope.
    if (typeof openId !== 'string') return {code: NO_ACCOUNT};
    return {code: (await openLink(messengerLink('chat', {openId}))) ? OPENED : 0};
  } catch (error) {
    if (!(error instanceof BackendFailure)) throw error;
    const code = [NO_ACCOUNT, HAS_LEFT].find(one => one === Number(error.code)) ?? 0;
    return {code, message: error.message};
  }
}
