import {API_HOST_PROD_SWITCH, settings} from '@library/common/config';

/** The keys of the open pages in the navigation. */
export const MessageRouteKey = {
  PersonalMessagePage: 'OstApp-PersonalMessagePage',
  MessageChatLinkPage: 'OstApp-MessageChatLinkPage',
  MessageSettingPage: 'OstApp-MessageSettingPage',
  SystemMessagePage: 'OstApp-SystemMessagePage',
  MessagePage: 'OstApp-ConversationListPage',
  MessagePageNew: 'OstApp-ConversationListPage-New',
  ServiceMessageSetting: 'OstApp-ServiceMessageSetting',
} as const;

/** The value of `fromType` in links that open a conversation. */
export const PUSH_TO_REMINDER = 'pushToReminder';

export const MAX_TOP_NUMBER = 10;

/** The line of business to which the user's conversations with customers belong. */
export const BUSINESS_LINE = API_HOST_PROD_SWITCH ? 7010392 : 7226967;

/** The name of the service account that writes to all users. */
export const OPERATIONS = '运营通知';

export const IM_DEFAULT_IMG = settings.defaultAvatar;
