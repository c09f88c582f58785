import {listOf} from '@library/common/http';
import {isRecord} from '@library/core/isRecord';
import type {PrivateConversation} from './types';

/** The pinned conversations, and the others by the time of their last message. */
export type MessageLists = {
  readonly messageTopList: readonly PrivateConversation[];
  readonly messageNormalList: readonly PrivateConversation[];
};

type List = readonly PrivateConversation[];

export const TEXT = 10001;
const CARD = 40008;

/** The preview of a last message that isn't a text. */
const messageTexts: Readonly<Record<number, string>> = {10003: '[图片]', [CARD]: '[卡片消息]'};

export function previewOf({messageType, lastMessage}: PrivateConversation): string {
  const type = Number(messageType ?? TEXT);
  return (type === TEXT ? lastMessage : messageTexts[type]) ?? '';
}

/** The customers in an answer. Service accounts have a list of their own. */
export const customersOf = (answer: unknown): List =>
  listOf(answer).filter(one => isRecord(one) && !one['isService']);

export const hasRedDot = ({messageTopList, messageNormalList}: MessageLists): boolean =>
  [...messageTopList, ...messageNormalList].some(
    ({existUnreadMessage, isNoDisturb}) => existUnreadMessage === true && isNoDisturb === 0,
  );

export const without = (list: List, others: List): List => {
  const ids = new Set(others.map(({clientId}) => clientId));
  return list.filter(({clientId}) => !ids.has(clientId));
};

/** The pushed conversations that are newer than those in the list, which was loaded at the same time. */
export function newsFor({messageTopList, messageNormalList}: MessageLists, pushed: unknown): List {
  const times = new Map(
    [...messageTopList, ...messageNormalList].map(one => [one.clientId, one.lastActiveTime ?? 0]),
  );
  return customersOf(pushed).filter(
    ({clientId, lastActiveTime = Infinity}) => lastActiveTime > (times.get(clientId) ?? -1),
  );
}

/** The conversation in the lists. */
export const listed = ({messageTopList, messageNormalList}: MessageLists, clientId: string | undefined) =>
  [...messageTopList, ...messageNormalList].find(one => one.clientId === clientId);

const isUntold = ({lastMessage, messageType}: PrivateConversation) => !lastMessage && messageType === 0;

/**
 * Puts conversations with new messages first. Those that were pushed without a new message, as after a reconnection,
 * keep their place.
 */
function withNews(held: List, pushed: List): List {
  const times = new Map(held.map(one => [one.clientId, one.lastActiveTime]));
  const isNews = ({clientId, lastActiveTime}: PrivateConversation) =>
    lastActiveTime === undefined || times.get(clientId) !== lastActiveTime;
  const news = pushed.filter(isNews);
  const again = new Map(pushed.map(one => [one.clientId, one]));
  return [...news, ...without(held, news).map(one => again.get(one.clientId) ?? one)];
}

/**
 * Merges pushed conversations into the lists. `moved` is the number of entries by which the back end's list has grown
 * at its top, which moves its pages.
 */
export function withPushed({messageTopList, messageNormalList}: MessageLists, pushed: readonly unknown[]) {
  const customers = customersOf(pushed);
  const top = customers.filter(({isTop}) => isTop === 1);
  const normal = customers
    .filter(({isTop}) => isTop === 0)
    .map(one => (isUntold(one) ? {...one, messageType: CARD} : one));
  const lists: MessageLists = {
    messageTopList: withNews(messageTopList, top),
    messageNormalList: withNews(messageNormalList, normal),
  };
  const newest = Math.max(...messageNormalList.map(({lastActiveTime = 0}) => lastActiveTime));
  const isNewest = ({lastActiveTime = Infinity}) => messageNormalList.length > 0 && lastActiveTime > newest;
  return {lists, moved: without(normal, messageNormalList).filter(isNewest).length};
}

/** Changes the settings of a conversation in its place. If it is in both lists, only the pinned one changes. */
export function withSettings(
  {messageTopList, messageNormalList}: MessageLists,
  clientId: string,
  settings: Pick<PrivateConversation, 'isTop' | 'isNoDisturb'>,
): MessageLists {
  const change = (list: List) => list.map(one => (one.clientId === clientId ? {...one, ...settings} : one));
  return messageTopList.some(one => one.clientId === clientId)
    ? {messageTopList: change(messageTopList), messageNormalList}
    : {messageTopList, messageNormalList: change(messageNormalList)};
}
