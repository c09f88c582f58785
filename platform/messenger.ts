import {Linking} from './links';
import {installedSettings} from './settings';

export type MessengerAnswer = {code: number; message?: string};

/** A code for one sign-in of whoever uses the messenger. Only its own mini-programs can ask; a browser is none. */
export async function loginInMessenger(): Promise<{code: string}> {
  const code = installedSettings['miniProgramLogin'];
  if (typeof code !== 'string') throw new Error('not in the messenger');
  return {code};
}

/** The office messenger is another app: where the installation names none, nobody has an account. */
export async function openMessengerChat(employeeId: string): Promise<MessengerAnswer> {
  const host = installedSettings['messengerHost'];
  if (typeof host !== 'string') return {code: -2100, message: 'no messenger'};
  const answer = await fetch(`${host}/chat?employeeId=${encodeURIComponent(employeeId)}`);
  const {code, message, url}: MessengerAnswer & {url?: string} = await answer.json();
  if (code === 1 && url) await Linking.openURL(url);
  return {code, message};
}
