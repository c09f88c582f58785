import type {Id} from '@library/core/id';

/** A conversation with a customer, as the back end sends it. */
export type PrivateConversation = {
  readonly clientId: string;
  readonly name?: string;
  readonly avatarUri?: string;
  readonly lastMessage?: string;
  /** A key of `messageTexts`. Without it the message is a text. */
  readonly messageType?: number | string;
  readonly lastActiveTime?: number;
  readonly existUnreadMessage?: boolean;
  readonly isTop?: number;
  readonly isNoDisturb?: number;
  readonly businessLineId?: Id;
  readonly dialogId?: number;
  /** 0 for a customer, otherwise a colleague. */
  readonly type?: number;
  /** Whether it is a service account, which this list doesn't show. */
  readonly isService?: unknown;
};

/** The state of the list of conversations. */
export type MessageListConfig = {
  /** The index of the next page; -1 after the last one. */
  readonly index: number;
  readonly size: number;
  readonly businessLineId: number;
  /** Whether the list says that it is being loaded from its first page. */
  readonly loading: boolean;
  readonly hasRedDot: boolean;
  /** True until something was loaded for the first time. */
  readonly isFirstTimeInit: boolean;
  readonly isWaitForRequest: boolean;
  /** The latest load has failed. The rows stay. */
  readonly hasFailed: boolean;
};

/**
 * The part of the list to load. "first" loads the first page, "held" as many rows as there are, so that the user keeps
 * his place, and "next" the next page.
 */
export type ListPart = 'first' | 'held' | 'next';

/** The parameters of a push message or a link that opens a conversation. All are texts. */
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
