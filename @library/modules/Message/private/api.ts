import {fetchCaller, listOf} from '@library/common/http';
import {
  IM_GET_MESSAGE_CHAT_LINK,
  IM_GET_MESSAGE_NORMAL_LIST,
  IM_GET_MESSAGE_TOP_LIST,
  IM_GET_MESSAGE_UNREAD,
  IM_SET_MESSAGE_SETTING,
  IM_UPDATE_MESSAGE_CLICK_TIMES,
  IM_UPDATE_MESSAGE_SHOW_TIMES,
} from '@library/common/http/paths';
import {userInstance} from '@library/common/session';
import {BUSINESS_LINE} from '../constants';
import {customersOf, without} from './lists';
import type {MessageListConfig, PrivateConversation, SettingChange} from './types';

export type Unread = {hasUnRead?: boolean};
export type Page = {chatVoList?: unknown; finalData?: boolean};
type Place = Pick<MessageListConfig, 'businessLineId' | 'index' | 'size'>;

/** The back end for conversations with customers. */
export const messageApi = {
  async hasUnread(): Promise<boolean> {
    const params = {businessLineId: BUSINESS_LINE};
    const answer = await fetchCaller.get<Unread>(IM_GET_MESSAGE_UNREAD, {params});
    return answer?.hasUnRead === true;
  },

  /**
   * The unpinned conversations from an index on, page by page until there are `least`: a page may consist of service
   * accounts alone. `index` is then that of the next page; -1 after the last one.
   */
  async normalList({businessLineId, index, size}: Place, least: number) {
    let normal: readonly PrivateConversation[] = [];
    for (let next = index; ;) {
      const params = {businessLineId, index: next, size};
      const {chatVoList, finalData} = await fetchCaller.get<Page>(IM_GET_MESSAGE_NORMAL_LIST, {params});
      normal = [...normal, ...without(customersOf(chatVoList), normal)];
      next += size;
      if (finalData !== false) return {normal, index: -1};
      if (normal.length >= least || listOf(chatVoList).length === 0) return {normal, index: next};
    }
  },

  async topList({businessLineId}: Place) {
    return customersOf(await fetchCaller.get<unknown>(IM_GET_MESSAGE_TOP_LIST, {params: {businessLineId}}));
  },

  /** The address of the web page that shows a conversation. */
  async chatLink({businessLineId = 0, clientId, avatarUri = ''}: PrivateConversation) {
    const saleAvatarUri = await userInstance.getUserAvatarNotRedirect();
    const body = {businessLineId, clientId, saleAvatarUri, clientAvatarUri: avatarUri, clientType: 0};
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

  /** Counts the views and the presses of a card in a conversation. */
  countShown: (id: string) =>
    fetchCaller.get<unknown>(IM_UPDATE_MESSAGE_SHOW_TIMES, {params: {id}, isUnasked: true}),
  countClicked: (id: string) =>
    fetchCaller.get<unknown>(IM_UPDATE_MESSAGE_CLICK_TIMES, {params: {id}, isUnasked: true}),
};
