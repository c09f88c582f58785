import {fetchCaller} from '@library/common/http';
import {
  IM_GET_MESSAGE_CHAT_LINK,
  IM_GET_MESSAGE_NORMAL_LIST,
  IM_GET_MESSAGE_TOP_LIST,
  IM_GET_MESSAGE_UNREAD,
  IM_SET_MESSAGE_SETTING,
  IM_UPDATE_MESSAGE_CLICK_TIMES,
  IM_UPDATE_MESSAGE_SHOW_TIMES,
} from '@library/common/http/paths';
import {BUSINESS_LINE} from '../constants';
import {customersOf} from './lists';
import type {MessageListConfig, PrivateConversation, SettingChange} from './types';

type Page = {chatVoList?: unknown; finalData?: boolean};

export type ChatLinkRequest = Pick<
  PrivateConversation,
  'businessLineId' | 'clientId' | 'saleAvatarUri' | 'avatarUri'
>;

/** The back end of the customers' messages. */
export const messageApi = {
  async hasUnread(): Promise<boolean> {
    const params = {businessLineId: BUSINESS_LINE};
    const answer = await fetchCaller.get<{hasUnRead?: boolean}>(IM_GET_MESSAGE_UNREAD, {params});
    return answer?.hasUnRead === true;
  },

  /** The next unpinned conversations, and all that are pinned. */
  async listPage({businessLineId, index, size}: MessageListConfig) {
    const [page, top] = await Promise.all([
      fetchCaller.get<Page>(IM_GET_MESSAGE_NORMAL_LIST, {params: {businessLineId, index, size}}),
      fetchCaller.get<unknown>(IM_GET_MESSAGE_TOP_LIST, {params: {businessLineId}}),
    ]);
    return {normal: customersOf(page.chatVoList), isLast: page.finalData !== false, top: customersOf(top)};
  },

  async chatLink({businessLineId, clientId, saleAvatarUri = '', avatarUri = ''}: ChatLinkRequest) {
    const clientAvatarUri = avatarUri;
    const body = {businessLineId, clientId, saleAvatarUri, clientAvatarUri, clientType: 0};
    const link = await fetchCaller.post<unknown>(IM_GET_MESSAGE_CHAT_LINK, body);
    if (typeof link !== 'string' || !link) throw new Error('The conversation has no page');
    return link;
  },

  change: ({businessLineId = 0, dialogId = 0, clientId, employeeId, isTop, isNoDisturb}: SettingChange) =>
    fetchCaller.post<unknown>(IM_SET_MESSAGE_SETTING, {
      businessId: businessLineId,
      chatId: dialogId,
      clientId,
      employeeId,
      isTop,
      isNoDisturb,
    }),

  /** Counts that a card in a conversation was shown, or pressed. */
  countShown: (id: string) => fetchCaller.get<unknown>(IM_UPDATE_MESSAGE_SHOW_TIMES, {params: {id}}),
  countClicked: (id: string) => fetchCaller.get<unknown>(IM_UPDATE_MESSAGE_CLICK_TIMES, {params: {id}}),
};
