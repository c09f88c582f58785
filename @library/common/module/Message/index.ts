import {lazyPage} from '@library/core/navigation';
import {saga} from './private/sagas';
import {reducer} from './private/slice';
import type {MessagePushParams, PrivateConversation} from './private/types';

declare global {
  interface HostRoutes {
    /** The customers' messages; a push message names the conversation to open. */
    PersonalMessagePage: MessagePushParams | void;
    MessageChatLinkPage: PrivateConversation;
    MessageSettingPage: void;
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
};

export const MessageReducers = {MessagePage: reducer};
export const MessagePageSagas = [saga];
