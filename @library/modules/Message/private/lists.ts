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

/** The conversation in the lists. */
export const listed = ({messageTopList, messageNormalList}: MessageLists, clientId: string | undefined) =>
  [...messageTopList, ...messageNormalList].find(one => one.clientId === clientId);

const isUntold = ({lastMessage, messageType}: PrivateConversation) => !lastMessage && messageType === 0;

/** Puts the pushed conversations with a new message first. Those without one only replace what is in their place. */
function withNews(held: List, pushed: List): List {
  const isKnown = ({clientId, lastActiveTime}: PrivateConversation) =>
    held.some(one => one.clientId === clientId && one.lastActiveTime === lastActiveTime);
  const news = pushed.filter(one => !isKnown(one));
  const newest = (one: PrivateConversation) => pushed.find(({clientId}) => clientId === one.clientId) ?? one;
  return [...news, ...without(held, news).map(newest)];
}

/** Merges pushed conversations into the lists. */
export function withPushed({messageTopList, messageNormalList}: MessageLists, pushed: unknown): MessageLists {
  const customers = customersOf(pushed);
  const normal = customers
    .filter(({isTop}) => isTop === 0)
    .map(one => (isUntold(one) ? {...one, messageType: CARD} : one));
  return {
    messageTopList: withNews(
      messageTopList,
      customers.filter(({isTop}) => isTop === 1),
    ),
    messageNormalList: withNews(messageNormalList, normal),
  };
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
