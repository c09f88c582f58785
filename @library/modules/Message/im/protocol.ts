import {API_HOST_PROD_SWITCH, settings} from '@library/common/config';
import type {Id} from '@library/core/id';
import {BUSINESS_LINE} from '../constants';

/** The name of the web page's function that takes the app's calls. */
export const IM_INJECT_FUNCTION_NAME = '_handleImMessageFromApp';
export const SUCCESS_CODE = 1;
/** Milliseconds between the page's signs of life. */
export const KEEP_ALIVE_TIMEOUT = 30_000;

export const RNWebViewBridgeEvent = {
  BRIDGE_READY_EVENT: 'BRIDGE_READY_EVENT',
  BRIDGE_ERROR_EVENT: 'BRIDGE_ERROR_EVENT',
  BRIDGE_KEEP_ALIVE_EVENT: 'BRIDGE_KEEP_ALIVE_EVENT',
} as const;

/** The events of the IM cloud that the page passes on. */
export const IMEvent = {
  Error: 'error',
  WebSocketConnected: 'websocket-connected',
  WebSocketDisconnected: 'websocket-disconnected',
  WebSocketReceiveUnexpectedFrame: 'websocket-receive-unexpected-frame',
  ReceiveNewMessage: 'receive-new-message',
  ReceiveSelfMessage: 'receive-self-message',
  ReceiveCommandMessage: 'receive-command-message',
  ReceiveBroadcastNewMessage: 'receive-broadcast-new-message',
  ReceiveBroadcastSelfMessage: 'receive-broadcast-self-message',
  ReceiveNewUpdateExtMessage: 'receive-new-update-ext-message',
  ReceiveNewP2PMessage: 'receive-new-p2p-message',
  MessageUpsert: 'message-upsert',
  ConversationChange: 'conversation-change',
  ConversationUpsert: 'conversation-upsert',
  ConversationDissolve: 'conversation-dissolve',
  ParticipantUpsert: 'participant-upsert',
  ParticipantUpdate: 'participant-update',
  ParticipantJoin: 'participant-join',
  ParticipantLeave: 'participant-leave',
  ParticipantDelete: 'participant-delete',
  MessageSend: 'message-send',
  MessageRecall: 'message-recall',
  MessageDelete: 'message-delete',
  ConversationDelete: 'conversation-delete',
  ConversationLeave: 'conversation-leave',
  ConversationCreate: 'conversation-create',
  ConversationJoin: 'conversation-join',
  ReceiveNewStrangerMessage: 'receive-new-stranger-message',
  StrangerUpgrade: 'stranger-upgrade',
  ReceiveRtc: 'receive-rtc',
  MessagePropertyUpsert: 'message-property-upsert',
  InitLoadPage: 'init-load-page',
  InitFinish: 'init-finish',
} as const;

/** A call of one of the page's functions. The answer has the same `callId`. */
export type ImBridgeCall = {name: string; args?: readonly unknown[]; callId: number; type: 'callback'};

export type ImBridgeMessage = {
  type: string;
  name?: string;
  callId?: number;
  res?: {code?: number; data?: unknown; message?: string};
};

export type ImMessage = {
  readonly serverId: Id;
  readonly conversationId?: string;
  /** `CARD_MESSAGE`; other types aren't shown. */
  readonly type?: number;
  readonly content?: string;
  readonly createdAt?: number | string;
  readonly ext?: Readonly<Record<string, unknown>>;
};

/** A conversation as the page sends it. Further fields are kept. */
export type ImConversation = {
  /** For example "0:1:1000001:90001". The last two parts are the ids of the members. */
  readonly id: string;
  readonly isStickOnTop?: boolean;
  readonly isMuted?: boolean;
  readonly unreadCount?: number;
  readonly lastMessage?: ImMessage;
  readonly unreadMessageList?: readonly ImMessage[];
};

export const CARD_MESSAGE = 40008;

const linkChatHost = API_HOST_PROD_SWITCH ? settings.linkChatHost : settings.linkChatTestHost;
const linkChatRoot = API_HOST_PROD_SWITCH ? `${linkChatHost}/ocic` : linkChatHost;

export const imPage = API_HOST_PROD_SWITCH ? settings.imPage : settings.imTestPage;

/** The parameters that the IM cloud needs besides the user. */
export const imBaseParams = {
  quenby: !API_HOST_PROD_SWITCH,
  appId: 3711,
  authType: 2,
  inboxType: 0,
  timeout: 10_000,
  debug: false,
  apiUrl: API_HOST_PROD_SWITCH ? settings.imApi : settings.imTestApi,
  mavrinUrl: API_HOST_PROD_SWITCH ? settings.imGateway : settings.imTestGateway,
  fpId: 89,
  service: 2,
  appKey: settings.imAppKey,
  linkChatApis: {
    getIMToken: `${linkChatRoot}/api/im-session/user/token/0`,
    createSession: `${linkChatRoot}/api/im-session/common-dialog/single`,
  },
  businessLineId: BUSINESS_LINE,
};
