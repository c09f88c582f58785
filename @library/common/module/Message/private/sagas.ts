import {errorReport} from '@library/common/monitoring';
import {type Action, call, delay, put, sagaMirror, select} from '@library/core/store';
import {byItself} from '@library/core/byItself';
import {rememberUser} from '@library/core/userReset';
import type {Channel} from 'redux-saga';
import {actionChannel, type Effect, flush, spawn} from 'redux-saga/effects';
import {Toast} from 'vantel';
import {MessageUnreadCenter} from '../unread/MessageUnreadCenter';
import {type ChatLinkRequest, messageApi} from './api';
import {hasRedDot, type MessageLists, newsFor, without, withPushed, withSettings} from './lists';
import {actions, actionTypes, messagePageOf, refreshConfig} from './slice';
import type {ListPart, MessageListConfig, SettingChange} from './types';

type Task = Generator<Effect, void, any>;

export const pageErrorReport = (error: unknown, name: string) =>
  errorReport(error, {position: `Message_Sagas_${name}`});

function fail(error: unknown, name: string) {
  Toast.error('抱歉，(。・＿・。)ﾉ系统开了点小差~');
  pageErrorReport(error, name);
}

function* show(lists: MessageLists, config: MessageListConfig): Task {
  const {config: held} = yield* select(messagePageOf);
  // There may be unread messages beyond the end of the list, so the back end is asked.
  const isUnknown = !hasRedDot(lists) && config.index !== -1;
  yield* put(actions.updateMessageList(lists));
  yield* put(actions.updateConfig({...config, hasRedDot: isUnknown ? held.hasRedDot : hasRedDot(lists)}));
  if (isUnknown) yield* put(actions.getMessageUnread());
}

function* merge(pushed: unknown): Task {
  if (!Array.isArray(pushed) || !pushed[0]?.clientId) return;
  const {config, ...held} = yield* select(messagePageOf);
  const {lists, moved} = withPushed(held, pushed);
  yield* show(lists, {...config, index: config.index === -1 ? -1 : config.index + moved});
}

function* loadList(part: ListPart): Task {
  const isAnew = part !== 'next';
  // Loads without the user's wish don't change the list if they fail.
  const isSilent = part === 'held';
  const {config: stored, messageNormalList: shown} = yield* select(messagePageOf);
  const asked = isAnew ? refreshConfig : stored;
  if (asked.index === -1) return;
  // Blocks the loading of further pages, which would cancel this load.
  if (isAnew) yield* put(actions.updateConfig({...stored, index: 0, isWaitForRequest: true}));
  const pushes: Channel<Action> = yield actionChannel(actionTypes.updateWebsocketData);
  const idle = {loading: false, isFirstTimeInit: false, isWaitForRequest: false};
  try {
    const ask = () => messageApi.listPage(asked, isSilent ? shown.length : 1);
    const page = yield* call(isSilent ? () => byItself(ask) : ask);
    const {config, messageNormalList: held} = yield* select(messagePageOf);
    const before = isAnew ? [] : held;
    const lists = {
      messageTopList: page.top,
      messageNormalList: [...before, ...without(page.normal, before)],
    };
    const next = (isAnew ? 0 : config.index) + page.length;
    yield* show(lists, {...asked, ...idle, hasFailed: false, index: page.isLast ? -1 : next});
    const missed: Action[] = yield flush(pushes);
    for (const {payload} of missed) yield* merge(newsFor(lists, payload));
  } catch (error) {
    const {config} = yield* select(messagePageOf);
    if (isSilent) {
      // The index of the list, moved on by the conversations that were pushed meanwhile.
      const index = stored.index === -1 ? -1 : stored.index + config.index;
      yield* put(actions.updateConfig({...config, ...idle, hasFailed: true, index}));
      return pageErrorReport(error, 'getMessageList');
    }
    if (isAnew) yield* put(actions.updateMessageList({messageNormalList: [], messageTopList: []}));
    yield* put(actions.updateConfig({...config, ...idle, hasFailed: true, index: isAnew ? 0 : config.index}));
    fail(error, 'getMessageList');
  } finally {
    pushes.close();
  }
}

/**
 * The running changes. The same one can't be started twice, but several conversations can be changed at the same time.
 */
const underway = new Set<string>();

function* change(wish: SettingChange): Task {
  const {clientId, setType, isTop, isNoDisturb = 0} = wish;
  const key = `${setType} ${clientId}`;
  if (underway.has(key)) return;
  underway.add(key);
  const isSameUser = rememberUser();
  try {
    yield* call(messageApi.change, wish);
    if (!isSameUser()) return;
    const {config, activeMessageClient, ...lists} = yield* select(messagePageOf);
    const changed = setType === 'top' ? {isTop} : {isNoDisturb};
    if (activeMessageClient.clientId === clientId)
      yield* put(actions.updateActiveMessageClient({...activeMessageClient, ...changed}));
    if (setType === 'ignore') return yield* show(withSettings(lists, clientId, changed), config);
    yield* put(actions.updateMessageList(withSettings(lists, clientId, changed)));
    // The conversation has to move to the other list.
    yield* put(actions.updateConfig({...config, isWaitForRequest: true, loading: true}));
    yield* put(actions.getMessageList('held'));
  } catch (error) {
    if (isSameUser()) fail(error, 'setMessageSetting');
  } finally {
    underway.delete(key);
  }
}

export const saga = sagaMirror({
  *[actionTypes.getMessageList]({payload: part}: Action<ListPart>) {
    yield* loadList(part);
  },

  *[actionTypes.getMessageUnread]() {
    try {
      const {messageTopList: top, messageNormalList: normal} = yield* select(messagePageOf);
      const hasUnread = yield* call(messageApi.hasUnread);
      const {config, ...lists} = yield* select(messagePageOf);
      // A message may have come since the back end was asked. Older rows may have been read.
      const isNewer = lists.messageTopList !== top || lists.messageNormalList !== normal;
      yield* put(actions.updateConfig({...config, hasRedDot: hasUnread || (isNewer && hasRedDot(lists))}));
      MessageUnreadCenter.fetchUnreadTrack().catch(() => {});
    } catch (error) {
      pageErrorReport(error, 'getMessageUnread');
    }
  },

  *[actionTypes.getMessageChatLink]({payload}: Action<ChatLinkRequest>) {
    yield* put(actions.updateMessageChatLink(''));
    // The user may be back at another conversation, which would take the answer for its own.
    const isActive = (state: object) =>
      messagePageOf(state).activeMessageClient.clientId === payload.clientId;
    try {
      const link = yield* call(messageApi.chatLink, payload);
      if (yield* select(isActive)) yield* put(actions.updateMessageChatLink(link));
    } catch (error) {
      if (!(yield* select(isActive))) return pageErrorReport(error, 'getMessageChatLink');
      yield* put(actions.updateMessageChatLink(null));
      fail(error, 'getMessageChatLink');
    }
  },

  *[actionTypes.setMessageSetting]({payload}: Action<SettingChange>) {
    yield spawn(change, payload);
  },

  *[actionTypes.updateWebsocketData]({payload}) {
    yield* merge(payload);
  },

  *[actionTypes.updateConfig]({payload}: Action<MessageListConfig>) {
    yield* delay(0);
    MessageUnreadCenter.updateUnreadIM(payload.hasRedDot ? 1 : 0);
  },
});
