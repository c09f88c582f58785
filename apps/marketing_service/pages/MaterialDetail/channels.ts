import {shareIcons} from '@library/shared/share';
import type {ImageURISource} from 'react-native';
import {learningEvents, type MaterialFields} from '../../analytics/events';

export type LinkChannel = 'weixin' | 'timeline' | 'system' | 'copy' | 'tirrel' | 'jintra';

type Report = (fields: MaterialFields) => void;
type Entry = {channel: LinkChannel | 'poster'; label: string; icon: ImageURISource};

/** The ways to share, in their order. Videos of our own can't be shared by the last two. */
export const shareConfig: readonly Entry[] = [
  {channel: 'weixin', label: '微信好友', icon: shareIcons.weixin},
  {channel: 'timeline', label: '朋友圈', icon: shareIcons.timeline},
  {channel: 'poster', label: '生成海报', icon: shareIcons.poster},
  {channel: 'system', label: '系统分享', icon: shareIcons.system},
  {channel: 'copy', label: '复制链接', icon: shareIcons.copyLink},
  {channel: 'tirrel', label: 'Tirrel', icon: shareIcons.tirrel},
  {channel: 'jintra', label: 'Jintra', icon: shareIcons.jintra},
];

export const shareReports: Readonly<Record<LinkChannel, Report>> = {
  weixin: learningEvents.collectClickShareFriends,
  timeline: learningEvents.collectClickShareTimeline,
  system: learningEvents.collectClickSystemShare,
  copy: learningEvents.collectClickCopyLink,
  tirrel: learningEvents.collectShareTirrel,
  jintra: learningEvents.collectShareJintra,
};

export const posterReports = {
  weixin: learningEvents.collectClickShareFriendsInPoster,
  timeline: learningEvents.collectClickShareTimelineInPoster,
  system: learningEvents.collectClickSystemShareInPoster,
  save: learningEvents.collectClickSavePoster,
  tirrel: learningEvents.collectShareTirrelPoster,
  jintra: learningEvents.collectShareJintraPoster,
} satisfies Readonly<Record<string, Report>>;
