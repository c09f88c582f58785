import type {Id} from '@library/core/id';
import type {TextPiece} from '@library/shared/ui';

type Size = {width?: number; height?: number};

/** The picture that lists show of a material; which field has it depends on the material's kind. */
export type CoverFields = {
  /** `FIRST_CATEGORY_TYPE`. The kind of the content is another code: `contextType`. */
  type?: number;
  /** `BUSINESS_LINE_TYPE`: our own when missing. */
  uploadType?: number;
  coverImageFileId?: string;
  coverImageUrl?: string;
  coverImageWidth?: number;
  coverImageHeight?: number;
  previewUrl?: string;
  previewImageWidth?: number;
  previewImageHeight?: number;
  jointImageFileId?: string;
  jointImageUrl?: string;
  jointImageWidth?: number;
  jointImageHeight?: number;
  basicImageAttachIds?: readonly Id[] | null;
  basicImageUrls?: readonly string[] | null;
  basicImageWidths?: readonly number[] | null;
  basicImageHeights?: readonly number[] | null;
  courseInfo?: {courseCoverUri?: string} | null;
  liveInfo?: {liveCoverUri?: string; liveStatus?: number} | null;
  trendInsightInfo?: {cover?: ({cover_url?: string} & Size) | null} | null;
};

/** Something to learn from, or to share with customers. Lists bring fewer fields than the material's own page. */
export type LearningMaterial = CoverFields & {
  id: Id;
  title?: string;
  /** The title with the search's word marked. */
  highLightTitle?: readonly TextPiece[] | null;
  /** `CONTENT_TYPE` */
  contextType?: number;
  /** `TEMPLATE_TYPE` */
  containerTemplate?: number;
  /** `SHARE_MODE` */
  shareMode?: number | null;
  menuCode?: string;
  recommendWords?: string;
  businessId?: Id;
  businessExtraJsonObject?: {
    businessCoverUrl?: string;
    businessH5LandingUrl?: string;
    /** `LIVE_STATUS_TYPE` */
    businessLiveStatus?: number;
  } | null;
  viewNum?: number;
  shareNum?: number;
  isTop?: boolean;
  /** 1: customers may see it. */
  canShare?: number;
  keywords?: readonly string[] | null;
  operationTags?: readonly string[] | null;
  playInfos?: readonly {duration?: string; mainUrl?: string; backupUrl?: string}[] | null;
  /** The pictures of its page, by attachment: the file, and the size as far as it is known. */
  templateImageAttachIds?: readonly Id[] | null;
  fileMap?: Readonly<Record<string, string>> | null;
  attachId2InfoMap?: Readonly<Record<string, Size>> | null;
};

export type TopicRecord = {
  id: Id;
  name?: string;
  topicDescribe?: string;
  coverUrl?: string;
  materialTotal?: number;
  /** A topic without materials isn't shown. */
  materialsNumber?: number;
  /** The first of them, as many as were asked for. */
  materials?: readonly LearningMaterial[] | null;
};

export type SecondCategory = {id: Id; secondaryCategoryName: string};

/** What was learned in a month. */
export type StudyStatistics = {
  id: Id;
  studyTime: Id;
  studyCourseNum: Id;
  studyCourseScore: Id;
  /** 1 to 12, or 0 when it isn't known. */
  month: number;
};

/** Whom a share is meant for. */
export type ShareCustomer = {
  id: Id;
  customerName: string;
  status?: string;
  subName?: string;
  [more: string]: unknown;
};

/** What is kept of a share. Its key stands in the address that the customer gets. */
export type MaterialShareParams = {
  /** The material, the employee and the time of the share. */
  v: Id;
  m: Id | undefined;
  st: number;
  /** The employee's share token. */
  g: string;
  /** The material's business line, title, number there and web page. */
  u: number;
  vt: string | undefined;
  lessonId: Id | undefined;
  l?: string;
  customerId?: Id;
};

export type BusinessCard = {
  employeeName?: string;
  position?: string;
  company?: string;
  /** File ids. */
  profilePicture?: string;
  weixinQrCode?: string;
};

/** A picture that the server draws: texts and picture addresses by the template's slots. */
export type TemplateRequest = {
  templateId: number;
  dynamicParams: Readonly<Record<string, string | boolean | undefined>>;
  format: 'PNG' | 'uri';
};
