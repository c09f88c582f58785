import type {Id} from '@library/core/id';

/** How an ad is shown: `imageMode` of a case. */
export const IMAGE_MODE_SMALL = 2;
export const IMAGE_MODE_LARGE = 3;
export const IMAGE_MODE_GROUP = 4;
export const IMAGE_MODE_VIDEO_LARGE = 5;
export const IMAGE_MODE_VIDEO_VERTICAL = 15;

/** Where a case comes from: the ad database, a code word of Jintra, or a recording of a phone's screen. */
export const CASE_CATEGORY = {DATABASE: 3, CODE_CASE: 4, UGC_CASE: 6} as const;

type Video = {mainUrl?: string; backupUrl?: string};

/** One of the categories into which a user sorts his favourites. The first one, 0, holds all of them. */
export type CaseTag = {tagVo: {id: number; name: string}; count?: number};

/** An ad, as lists and details tell it. */
export type AdCase = Video & {
  id: Id;
  title?: string;
  imageMode?: number;
  /** Of the database: where each picture lies below the others. */
  imageInfos?: readonly {webUri?: string}[];
  /** The cover's whole address. */
  posterUri?: string;
  caseCategory?: number | string;
  /** Its video in Jintra. */
  itemId?: Id;
  /** Where the ad was shown. */
  appName?: readonly string[];
  adLandingType?: number;
  externalAction?: number;
  /** The ad's landing page. */
  webUrl?: string;
  /** How often it was shared, whether the user has it among his favourites, and how many have: `useMark` is newer. */
  shareCount?: number;
  remark?: boolean;
  remarkCount?: number;
  /** The user's categories that hold it. */
  tagVOList?: readonly Partial<CaseTag>[] | null;
  /** Of a native case: codes of the apps where it was seen, ids of its cover and of its video. */
  platform?: readonly number[];
  previewFileId?: string;
  fileId?: string;
  playInfos?: readonly Video[];
};

const isOf =
  (category: number) =>
  ({caseCategory = CASE_CATEGORY.DATABASE}: Pick<AdCase, 'caseCategory'>) =>
    Number(caseCategory) === category;

export const isNativeCase = isOf(CASE_CATEGORY.UGC_CASE);
export const isCodeCase = isOf(CASE_CATEGORY.CODE_CASE);

/** The user's categories that hold a case. */
export const tagIdsOf = ({tagVOList}: AdCase) => (tagVOList ?? []).flatMap(({tagVo}) => tagVo?.id ?? []);
