import {appStorage} from '@platform/storage';
import {CARD_MESSAGE, type ImMessage} from './protocol';

const keyOf = (conversationId: string) => `${conversationId}_message_list`;

export async function loadCache(conversationId: string): Promise<ImMessage[]> {
  try {
    const messages: unknown = JSON.parse((await appStorage.getItem(keyOf(conversationId))) ?? '[]');
    return Array.isArray(messages) ? messages : [];
  } catch {
    return [];
  }
}

export async function saveCache(conversationId: string, messages: readonly ImMessage[]) {
  try {
    await appStorage.setItem(keyOf(conversationId), JSON.stringify(messages));
  } catch (error) {
    console.warn('saveCache', error);
  }
}

/**
 * The new messages, together with the stored ones. Older stored messages are only added if the new ones reach them,
 * because otherwise some between them might be missing.
 */
export function mergeCache(cached: readonly ImMessage[], fresh: readonly ImMessage[]): ImMessage[] {
  const places = new Map(cached.map(({serverId}, at) => [serverId, at]));
  const merged = fresh.map(message => cached[places.get(message.serverId) ?? -1] ?? message);
  const end = places.get(fresh.at(-1)?.serverId ?? '');
  return end === undefined ? merged : [...merged, ...cached.slice(end + 1)];
}

/** Nothing uses this yet. */
export const filterTessalMessage = (messages: readonly ImMessage[]) =>
  messages.filter(({type}) => type === CARD_MESSAGE);

export function getMessagePackageId(text: unknown): string {
  try {
    const id: unknown = JSON.parse(String(text))?.messagePackageId;
    return typeof id === 'string' ? id : '';
  } catch {
    return '';
  }
}

/** The IM messages, followed by those of the contact centre that aren't among them. Nothing uses this yet. */
export function mergeTessalMessage(
  conversationId: string,
  messages: readonly ImMessage[],
  tessalMessages: readonly ImMessage[],
): ImMessage[] {
  const last = messages.at(-1);
  const packageId = last?.conversationId === conversationId ? getMessagePackageId(last.content) : '';
  const same = packageId
    ? tessalMessages.findIndex(({ext}) => getMessagePackageId(ext?.['kelsor_data']) === packageId)
    : -1;
  return [...messages, ...tessalMessages.slice(same + 1)];
}
