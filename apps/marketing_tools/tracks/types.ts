import type {Id} from '@library/core/id';
import type {ContactInfo} from '../customers/types';

/** An activity of a visitor with content that an employee has shared. */
export type VisitorTrack = {
  actionId: Id;
  /** Whether the employee has opened the track. */
  haveRead?: boolean;
  clueId: Id;
  /** The employee's own name for the visitor, and the visitor's name on his channel. */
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
  /** A title with placeholders, "${name}", whose values are in `contentFilling`. */
  originTitle?: string;
  contentFilling?: Readonly<Record<string, string>>;
  contentStyle?: number;
  /** Lines, each with a label, a colon and a placeholder. */
  originContent?: string;
  /** The part that was read, in percent, and the time in seconds. */
  progress?: number;
  duration?: number;
  suggestion?: string;
  originSuggestion?: string;
};

/** The filters of the feed. [-1] asks for everything. */
export type TrackFilter = {
  channelTypes: readonly number[];
  objectLabels: readonly number[];
  actionTypes: readonly number[];
};
