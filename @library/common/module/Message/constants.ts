import {API_HOST_PROD_SWITCH, settings} from '@library/common/config';

/** By these keys the open pages are known to the navigation. */
export const MessageRouteKey = {
  PersonalMessagePage: 'OstApp-PersonalMessagePage',
  MessageChatLinkPage: 'OstApp-MessageChatLinkPage',
  MessageSettingPage: 'OstApp-MessageSettingPage',
  SystemMessagePage: 'OstApp-SystemMessagePage',
  MessagePage: 'OstApp-ConversationListPage',
  MessagePageNew: 'OstApp-ConversationListPage-New',
  ServiceMessageSetting: 'OstApp-ServiceMessageSetting',
} as const;

/** The only origin of a link that opens a conversation. */
export const PUSH_TO_REMINDER = 'pushToReminder';

export const MAX_TOP_NUMBER = 10;

/** The business line whose customers write to the user. */
export const BUSINESS_LINE = API_HOST_PROD_SWITCH ? 7010392 : 7226967;

/** The service account that everybody hears from. */
export const OPERATIONS = '运营通知';

export const IM_DEFAULT_IMG = settings.defaultAvatar;
