import type {Id} from '@library/core/id';

/** A user's conversation with a customer, as the back end lists it. */
export type PrivateConversation = {
  readonly clientId: string;
  readonly name?: string;
  readonly avatarUri?: string;
  readonly lastMessage?: string;
  /** See `messageTexts`; absent: a text. */
  readonly messageType?: number | string;
  readonly lastActiveTime?: number;
  readonly existUnreadMessage?: boolean;
  readonly isTop?: number;
  readonly isNoDisturb?: number;
  readonly businessLineId?: Id;
  readonly dialogId?: number;
  /** 0: a customer; otherwise a colleague. */
  readonly type?: number;
  /** A service account's, which this list doesn't show. */
  readonly isService?: unknown;
  /** The user's own picture, where a push message has brought it. */
  readonly saleAvatarUri?: string;
};

/** Where the list of conversations stands. */
export type MessageListConfig = {
  /** Where the next page begins; -1 after the last one. */
  readonly index: number;
  readonly size: number;
  readonly businessLineId: number;
  /** From the first page on: at first, or again. */
  readonly loading: boolean;
  readonly hasRedDot: boolean;
  /** Nothing has been loaded yet. */
  readonly isFirstTimeInit: boolean;
  readonly isWaitForRequest: boolean;
  readonly hasFailed: boolean;
};

/**
 * What to load. 'first' and 'held' begin anew: with the first page, or as far as the list reaches, for a user who comes
 * back to a row further down.
 */
export type ListPart = 'first' | 'held' | 'next';

/** What a push message or a link carries to open a conversation: all texts. */
export type MessagePushParams = {
  readonly fromType?: string;
  readonly isService?: string;
  readonly conversationId?: string;
  readonly conversationShortId?: string;
  readonly clientId?: string;
  readonly businessLineId?: string;
  readonly avatarUri?: string;
  readonly clientName?: string;
  readonly saleAvatarUri?: string;
  readonly page?: string;
};

export type SettingChange = Pick<
  PrivateConversation,
  'businessLineId' | 'dialogId' | 'clientId' | 'isTop' | 'isNoDisturb'
> & {readonly employeeId: number; readonly setType: 'top' | 'ignore'};
