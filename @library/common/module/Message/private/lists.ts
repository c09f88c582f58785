import {listOf} from '@library/common/http';
import {isRecord} from '@library/core/isRecord';
import type {PrivateConversation} from './types';

/** Pinned conversations, and the others in the order of their last messages. */
export type MessageLists = {
  readonly messageTopList: readonly PrivateConversation[];
  readonly messageNormalList: readonly PrivateConversation[];
};

type List = readonly PrivateConversation[];

export const TEXT = 10001;
const CARD = 40008;

/** What stands for a last message that is no text. */
const messageTexts: Readonly<Record<number, string>> = {10003: '[图片]', [CARD]: '[卡片消息]'};

export function previewOf({messageType, lastMessage}: PrivateConversation): string {
  const type = Number(messageType ?? TEXT);
  return (type === TEXT ? lastMessage : messageTexts[type]) ?? '';
}

/** What is not a list is an empty one; service accounts have a list of their own. */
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

/** Of what was pushed while a list was on its way, only what that list doesn't know yet. */
export function newsFor({messageTopList, messageNormalList}: MessageLists, pushed: unknown): List {
  const times = new Map(
    [...messageTopList, ...messageNormalList].map(one => [one.clientId, one.lastActiveTime ?? 0]),
  );
  return customersOf(pushed).filter(
    ({clientId, lastActiveTime = Infinity}) => lastActiveTime > (times.get(clientId) ?? -1),
  );
}

/** What the lists know of a conversation. */
export const listed = ({messageTopList, messageNormalList}: MessageLists, clientId: string | undefined) =>
  [...messageTopList, ...messageNormalList].find(one => one.clientId === clientId);

const isUntold = ({lastMessage, messageType}: PrivateConversation) => !lastMessage && messageType === 0;

/** One that is told again without a new message, as when the phone connects, stays where it stands. */
function withNews(held: List, pushed: List): List {
  const times = new Map(held.map(one => [one.clientId, one.lastActiveTime]));
  const isNews = ({clientId, lastActiveTime}: PrivateConversation) =>
    lastActiveTime === undefined || times.get(clientId) !== lastActiveTime;
  const news = pushed.filter(isNews);
  const again = new Map(pushed.map(one => [one.clientId, one]));
  return [...news, ...without(held, news).map(one => again.get(one.clientId) ?? one)];
}

/**
 * Puts pushed conversations before those that are held. `moved`: by how many the back end's own list has grown at
 * its top; one that it only tells again stands where it stood.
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

/** Mutes the pinned one where a conversation stands in both lists. */
export function withMuted(
  {messageTopList, messageNormalList}: MessageLists,
  clientId: string,
  isNoDisturb: number,
): MessageLists {
  const change = (list: List) => list.map(one => (one.clientId === clientId ? {...one, isNoDisturb} : one));
  return messageTopList.some(one => one.clientId === clientId)
    ? {messageTopList: change(messageTopList), messageNormalList}
    : {messageTopList, messageNormalList: change(messageNormalList)};
}
