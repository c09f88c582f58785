import {type Action, fieldsOf, reducerMirror} from '@library/core/store';
import {BUSINESS_LINE} from '../constants';
import type {MessageLists} from './lists';
import type {ListPart, MessageListConfig, PrivateConversation, SettingChange} from './types';

export type MessagePageState = MessageLists & {
  /** The conversation that the user has opened last. */
  readonly activeMessageClient: Partial<PrivateConversation>;
  readonly config: MessageListConfig;
};

const refreshConfig: MessageListConfig = {
  index: 0,
  size: 20,
  businessLineId: BUSINESS_LINE,
  loading: true,
  hasRedDot: false,
  isFirstTimeInit: true,
  isWaitForRequest: true,
  hasFailed: false,
};

const initial: MessagePageState = {
  messageNormalList: [],
  messageTopList: [],
  activeMessageClient: {},
  config: refreshConfig,
};

const keep = fieldsOf<MessagePageState>();

/** For actions that only start a task and don't change the state. */
const asks =
  <Payload>(): ((state: MessagePageState, action: Action<Payload>) => MessagePageState) =>
  state =>
    state;

export const {actions, actionTypes, reducer} = reducerMirror(
  [
    'getMessageList',
    'getMessageUnread',
    'setMessageSetting',
    'updateWebsocketData',
    'updateMessageList',
    'updateActiveMessageClient',
    'updateConfig',
  ],
  'MESSAGE_PAGE_NAME_SPACE',
  types => ({
    [types.getMessageList]: asks<ListPart>(),
    [types.setMessageSetting]: asks<SettingChange>(),
    [types.updateMessageList]: (state, {payload}: Action<MessageLists>) => ({...state, ...payload}),
    [types.updateActiveMessageClient]: keep('activeMessageClient'),
    [types.updateConfig]: keep('config'),
  }),
  initial,
);

export const messagePageOf = (state: object) => (state as {MessagePage: MessagePageState}).MessagePage;
