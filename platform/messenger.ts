import {Linking} from './links';
import {installedSettings} from './settings';

export type MessengerAnswer = {code: number; message?: string};

/**
 * A code for signing in as the messenger's user. Only its mini-programs can get one; here the setting
 * `miniProgramLogin` plays that.
 */
export async function loginInMessenger(): Promise<{code: string}> {
  const code = installedSettings['miniProgramLogin'];
  if (typeof code !== 'string') throw new Error('not in the messenger');
  return {code};
}

/** Opens the chat with an employee. If no `messengerHost` is set, nobody has an account there. */
export async function openMessengerChat(employeeId: string): Promise<MessengerAnswer> {
  const host = installedSettings['messengerHost'];
  if (typeof host !== 'string') return {code: -2100, message: 'no messenger'};
  const answer = await fetch(`${host}/chat?employeeId=${encodeURIComponent(employeeId)}`);
  const {code, message, url}: MessengerAnswer & {url?: string} = await answer.json();
  if (code === 1 && url) await Linking.openURL(url);
  return {code, message};
}
