import type {Id} from '@library/core/id';
import {settings} from '../settings';

/** Values of `imageMode`: the format in which an ad is shown. */
export const IMAGE_MODE_SMALL = 2;
export const IMAGE_MODE_LARGE = 3;
export const IMAGE_MODE_GROUP = 4;
export const IMAGE_MODE_VIDEO_LARGE = 5;
export const IMAGE_MODE_VIDEO_VERTICAL = 15;

/** The sources of cases: the ad database, a code word of Jintra, or a recording of a phone's screen. */
export const CASE_CATEGORY = {DATABASE: 3, ...settings.caseCategories} as const;

type Video = {mainUrl?: string; backupUrl?: string};

/** One of the user's categories for his favourites. The first one, 0, contains all of them. */
export type CaseTag = {tagVo: {id: number; name: string}; count?: number};

/** An ad, as lists and pages get it. */
export type AdCase = Video & {
  id: Id;
  title?: string;
  imageMode?: number;
  /** For cases of the database: the path of each picture. */
  imageInfos?: readonly {webUri?: string}[];
  /** The cover's whole address. */
  posterUri?: string;
  caseCategory?: number | string;
  /** The id of its video in Jintra. */
  itemId?: Id;
  /** The apps in which the ad was shown. */
  appName?: readonly string[];
  adLandingType?: number;
  externalAction?: number;
  /** The address of the ad's landing page. */
  webUrl?: string;
  /**
   * The number of shares, whether the case is one of the user's favourites, and how many users have it there. `useMark`
   * gives newer values.
   */
  shareCount?: number;
  remark?: boolean;
  remarkCount?: number;
  /** The user's categories that contain the case. */
  tagVOList?: readonly Partial<CaseTag>[] | null;
  /** Only for native cases: the codes of the apps in which it was seen, and the ids of its cover and its video. */
  platform?: readonly number[];
  previewFileId?: string;
  fileId?: string;
  playInfos?: readonly Video[];
};

const isOf =
  (category: Id) =>
  ({caseCategory = CASE_CATEGORY.DATABASE}: Pick<AdCase, 'caseCategory'>) =>
    String(caseCategory) === String(category);

export const isNativeCase = isOf(CASE_CATEGORY.UGC_CASE);
export const isCodeCase = isOf(CASE_CATEGORY.CODE_CASE);

/** The ids of the user's categories that contain a case. */
export const tagIdsOf = ({tagVOList}: AdCase) => (tagVOList ?? []).flatMap(({tagVo}) => tagVo?.id ?? []);
