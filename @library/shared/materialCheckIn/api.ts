import type {Id} from '@library/core/id';
import {changeCount} from '@library/shared/data';
import {call, listOf, type OperationOptions} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';

/** The business that a material belongs to: local services or advertising. */
export const BusinessLineType = {INNOVATION: 100000, AD: 200000} as const;

/** The shop that a material is for, or on the advertising line the customer and the activity. */
export type MaterialOwner = {
  readonly poiId?: Id;
  readonly poiName?: string;
  readonly companyName?: string;
  readonly uid?: Id;
  /** With 1, `uid` is the merchant's. */
  readonly customerType?: number;
  readonly customerId?: Id | null;
  readonly customerName?: string | null;
  readonly activityId?: Id;
  readonly activityName?: string;
};

export type Material = {
  readonly materialId: Id;
  readonly materialTypeName: string;
  readonly activityName?: string;
};

/** The content of a material's QR code. */
export type MaterialQrContent = Material &
  MaterialOwner & {
    readonly businessLine?: number;
    readonly materialCreatorId?: Id;
    readonly latitude?: number | string | null;
    readonly longitude?: number | string | null;
  };

/** Whether a salesperson signed for a colleague, and where. */
export const RepresentTag = {Empty: 0, InShopSign: 1, OutsideShop: 2} as const;

export type MaterialSignRecord = {
  readonly signTime?: string;
  readonly representTag?: number;
  readonly address?: string;
  readonly materials?: readonly Material[] | null;
  readonly pictures?: readonly string[] | null;
};

export type SignedShop = {
  readonly poiId: Id;
  readonly poiName: string;
  readonly companyName: string;
  readonly lastSignTime: string;
  readonly signCount: number;
};

export type MaterialActivity = {readonly activityId: Id; readonly activityName: string};

type RecordQuery = {
  pageNumber: number;
  pageSize: number;
  poiName?: string;
  activityId?: Id;
  signStartTime?: string;
  signEndTime?: string;
};
export type SignFields = {
  imgIdList: readonly string[];
  materialIds: readonly Id[];
  address: string;
  lat: Id;
  lon: Id;
};
type Upload = {files: readonly object[]; fileTokens: readonly string[]};

const GET: OperationOptions = {method: 'GET'};
const recordList = localServices.operation<RecordQuery, {items?: readonly SignedShop[]; total?: number}>(
  '/materials/sale/sign/record/list',
);
const activities = localServices.operation<{keyword?: string}, readonly MaterialActivity[]>(
  '/materials/activity/fuzzySearch',
  GET,
);
const qrContent = localServices.operation<{qrCodeContent: string}, MaterialQrContent>(
  '/materials/sale/sign/parseQrCodeContent',
  GET,
);
const shop = localServices.operation<
  {poiId: Id},
  MaterialOwner & {signRecordList?: readonly MaterialSignRecord[] | null}
>('/materials/sale/sign/poi/detail', GET);
/** Signing changes the shops' records. */
const {changed: materialSigned, useChanges: useMaterialSigns} = changeCount();
export {useMaterialSigns};
const sign = localServices.operation<SignFields>('/materials/sale/sign', {changes: materialSigned});
const upload = localServices.operation<Upload, Readonly<Record<string, string>>>('/general/file/upload', {
  body: 'files',
  lists: 'indexed',
});

export const materialApi = {
  getSignRecordList: (query: RecordQuery) => call(recordList, query),
  fuzzySearchActivity: async (keyword: string) =>
    listOf<MaterialActivity>(await call(activities, keyword ? {keyword} : {})),
  getParseQrCodeContent: (qrCodeContent: string) => call(qrContent, {qrCodeContent}),
  getMaterialDetail: (poiId: Id) => call(shop, {poiId}),
  postSignInMaterials: (fields: SignFields) => call(sign, fields),
  uploadImages: (fields: Upload) => call(upload, fields),
};
