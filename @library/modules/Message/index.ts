import {animationDisabledScreen, lazyPage} from '@library/core/navigation';
import type {ImConversation} from './im/protocol';
import {saga} from './private/sagas';
import {reducer} from './private/slice';
import type {MessagePushParams, PrivateConversation} from './private/types';
import type {PushedConversation} from './service/useMessages';

declare global {
  interface HostRoutes {
    /** The conversations with customers. A push message names the one to open. */
    PersonalMessagePage: MessagePushParams | void;
    MessageChatLinkPage: PrivateConversation;
    MessageSettingPage: PrivateConversation;
    /** All conversations. A push message names the one to open. */
    MessagePage: MessagePushParams | void;
    MessagePageNew: MessagePushParams | void;
    SystemMessagePage: ImConversation | PushedConversation;
    ServiceMessageSetting: ImConversation;
  }
}

export const MessageRoute = {
  PersonalMessagePage: lazyPage(
    async () => (await import('./private/PersonalMessagePage')).PersonalMessagePage,
  ),
  MessageChatLinkPage: lazyPage(
    async () => (await import('./private/MessageChatLinkPage')).MessageChatLinkPage,
  ),
  MessageSettingPage: lazyPage(async () => (await import('./private/MessageSettingPage')).MessageSettingPage),
  MessagePage: animationDisabledScreen(
    lazyPage(async () => (await import('./tab/MessagePageScreen')).MessagePageScreen),
  ),
  MessagePageNew: lazyPage(async () => (await import('./tab/MessagePageNew')).MessagePageNew),
  SystemMessagePage: lazyPage(async () => (await import('./service/SystemMessagePage')).SystemMessagePage),
  ServiceMessageSetting: lazyPage(
    async () => (await import('./service/ServiceMessageSetting')).ServiceMessageSetting,
  ),
};

export const MessageReducers = {MessagePage: reducer};
export const MessagePageSagas = [saga];

export {messageCardSupportApps, systemMessageCardCode} from './service/cardContent';
export {MessageContentCard, type MessageContentCardProps} from './service/MessageContentCard';
