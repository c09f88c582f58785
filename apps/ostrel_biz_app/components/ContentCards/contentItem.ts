import {collectOperation} from '@library/common/analytics';
import type {ContentKind} from '@library/shared/learning';

export const layoutEnum = {hoz: 'hoz', grid: 'grid', vec: 'vec'} as const;
export type ContentLayout = keyof typeof layoutEnum;

export const contentTypeEnum = {video: 1, image: 2, live: 3} as const;
export const LIVE_STATUS_TYPE = {LIVE: 1, READY: 2, OVER: 3, PLAYBACK: 4} as const;

export type ContentItem = {
  type?: number;
  liveStatus?: number;
  coverUrl?: string;
  title?: string;
  keywords?: readonly string[] | null;
  /** Hours, minutes and seconds. */
  duration?: string;
  materialStat?: {shareNum?: number; saleViewNum?: number; customerViewNum?: number} | null;
  jumpUrl?: string;
};

const kinds: Readonly<Record<number, ContentKind>> = {
  [contentTypeEnum.video]: 'video',
  [contentTypeEnum.image]: 'picture',
  [contentTypeEnum.live]: 'live',
};
export const kindOf = ({type = 0}: ContentItem): ContentKind => kinds[type] ?? 'article';

export const collectItemPress = (source: string, ext_info?: unknown) =>
  collectOperation({source, func_type: `${source}详情`, func_type_id: 'FO0001026', ext_info});
export const collectMoreButtonPress = (source: string) =>
  collectOperation({source, func_type: `更多${source}`, func_type_id: 'FO0001027'});
