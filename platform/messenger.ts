import {installedSettings} from './settings';

export type MessengerAnswer = {code: number; message?: string};

/** The office messenger is another app: where the installation names none, nobody has an account. */
export async function openMessengerChat(employeeId: string): Promise<MessengerAnswer> {
  const host = installedSettings['messengerHost'];
  if (typeof host !== 'string') return {code: -2100, message: 'no messenger'};
  const answer = await fetch(`${host}/chat?employeeId=${encodeURIComponent(employeeId)}`);
  const {code, message, url}: MessengerAnswer & {url?: string} = await answer.json();
  if (code === 1 && url) open(url, '_blank', 'noopener');
  return {code, message};
}
