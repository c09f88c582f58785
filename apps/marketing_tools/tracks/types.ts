import type {Id} from '@library/core/id';
import type {ContactInfo} from '../customers/types';

/** What a visitor did with something that an employee shared. */
export type VisitorTrack = {
  actionId: Id;
  /** The employee has opened it. */
  haveRead?: boolean;
  clueId: Id;
  /** The employee's own name for the visitor, and the one on the channel. */
  clueNoteName?: string;
  clueChannelName?: string;
  clueName?: string;
  clueChannelAvatar?: string;
  /** 1 WeChat, 2 Jintra, 3 Tirrel. */
  clueChannelType?: number;
  clueBelongingStatus?: number;
  clueBelongingStatusContentV2?: string;
  clueContactInfos?: readonly ContactInfo[];
  companyName?: string;
  provinceId?: number;
  firstIndustryId?: number;
  latestTime?: number | string;
  actionLabel?: string;
  title?: string;
  /** With placeholders, "${name}", whose values are in `contentFilling`. */
  originTitle?: string;
  contentFilling?: Readonly<Record<string, string>>;
  contentStyle?: number;
  /** Lines of a label, a colon and a placeholder. */
  originContent?: string;
  /** How much of it was read, in percent, and for how many seconds. */
  progress?: number;
  duration?: number;
  suggestion?: string;
  originSuggestion?: string;
};

/** What narrows the feed. -1 alone asks for all. */
export type TrackFilter = {
  channelTypes: readonly number[];
  objectLabels: readonly number[];
  actionTypes: readonly number[];
};
