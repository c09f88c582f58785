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
import {BUSINESS_LINE} from '../constants';
import {customersOf, without} from './lists';
import type {MessageListConfig, PrivateConversation, SettingChange} from './types';

type Page = {chatVoList?: unknown; finalData?: boolean};

export type ChatLinkRequest = Pick<
  PrivateConversation,
  'businessLineId' | 'clientId' | 'saleAvatarUri' | 'avatarUri'
>;

type Place = Pick<MessageListConfig, 'businessLineId' | 'index' | 'size'>;
type Customers = {normal: readonly PrivateConversation[]; isLast: boolean; end: number};

/**
 * Loads a page, and the following ones until there are `least` customers. A page may consist of service accounts alone,
 * and the list would then be too short to scroll to its end.
 */
async function nextCustomers(params: Place, least: number): Promise<Customers> {
  const {chatVoList, finalData} = await fetchCaller.get<Page>(IM_GET_MESSAGE_NORMAL_LIST, {params});
  const normal = customersOf(chatVoList);
  const isLast = finalData !== false;
  const end = params.index + params.size;
  if (isLast || normal.length >= least || listOf(chatVoList).length === 0) return {normal, isLast, end};
  const rest = await nextCustomers({...params, index: end}, least - normal.length);
  return {...rest, normal: [...normal, ...without(rest.normal, normal)]};
}

/** The back end for conversations with customers. */
export const messageApi = {
  async hasUnread(): Promise<boolean> {
    const params = {businessLineId: BUSINESS_LINE};
    const answer = await fetchCaller.get<{hasUnRead?: boolean}>(IM_GET_MESSAGE_UNREAD, {params});
    return answer?.hasUnRead === true;
  },

  /**
   * The next unpinned conversations, and all pinned ones. `length` is the number of entries that these pages have in
   * the back end's list.
   */
  async listPage({businessLineId, index, size}: MessageListConfig, least = 1) {
    const [{normal, isLast, end}, top] = await Promise.all([
      nextCustomers({businessLineId, index, size}, least),
      fetchCaller.get<unknown>(IM_GET_MESSAGE_TOP_LIST, {params: {businessLineId}}),
    ]);
    return {normal, isLast, length: end - index, top: customersOf(top)};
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

  /** Counts the views and the presses of a card in a conversation. */
  countShown: (id: string) => fetchCaller.get<unknown>(IM_UPDATE_MESSAGE_SHOW_TIMES, {params: {id}}),
  countClicked: (id: string) => fetchCaller.get<unknown>(IM_UPDATE_MESSAGE_CLICK_TIMES, {params: {id}}),
};
