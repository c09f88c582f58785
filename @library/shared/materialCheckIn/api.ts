import {settings} from '@library/common/config';
import {businessBackend, call, type OperationOptions} from '@library/shared/http';

export type Id = number | string;

/** Whose material it is: that of the local services, or of the advertising customers. */
export const BusinessLineType = {INNOVATION: 100000, AD: 200000} as const;

/** A shop; on the advertising line, a customer or an activity. */
export type MaterialOwner = {
  readonly poiId?: Id;
  readonly poiName?: string;
  readonly companyName?: string;
  readonly uid?: Id;
  /** 1: `uid` is the merchant's. */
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

/** What a material's code says. */
export type MaterialQrContent = Material &
  MaterialOwner & {
    readonly businessLine?: number;
    readonly materialCreatorId?: Id;
    readonly latitude?: number | string | null;
    readonly longitude?: number | string | null;
  };

/** Whether somebody signed for another one, and where. */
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
type SignFields = {
  imgIdList: readonly string[];
  materialIds: readonly Id[];
  address: string;
  lat: Id;
  lon: Id;
};
type Upload = {files: readonly object[]; fileTokens: readonly string[]};

/** The merchants of the local services, and the material in their shops. */
export const materialsBackend = businessBackend({
  title: '物料接口请求',
  host: settings.localServicesHost,
  testHost: settings.localServicesTestHost,
  prefix: '/apps/locallife/backend',
  noRightsCodes: [-101],
  lanes: {test: settings.testLane, preRelease: settings.preReleaseLane},
  exactNumbers: true,
  texts: {
    refused: '接口异常',
    withoutCode: '接口异常',
    offline: '网络异常, 请确保网络连接未断开',
    timeout: '网络异常，请求超时',
  },
});

const GET: OperationOptions = {method: 'GET'};
const recordList = materialsBackend.operation<RecordQuery, {items?: readonly SignedShop[]; total?: number}>(
  '/materials/sale/sign/record/list',
);
const activities = materialsBackend.operation<{keyword?: string}, readonly MaterialActivity[]>(
  '/materials/activity/fuzzySearch',
  GET,
);
const qrContent = materialsBackend.operation<{qrCodeContent: string}, MaterialQrContent>(
  '/materials/sale/sign/parseQrCodeContent',
  GET,
);
const shop = materialsBackend.operation<
  {poiId: Id},
  MaterialOwner & {signRecordList?: readonly MaterialSignRecord[] | null}
>('/materials/sale/sign/poi/detail', GET);
const sign = materialsBackend.operation<SignFields>('/materials/sale/sign');
// Nine large photos on a weak line take their time.
const upload = materialsBackend.operation<Upload, Readonly<Record<string, string>>>('/general/file/upload', {
  body: 'files',
  lists: 'indexed',
  timeout: 60_000,
});

export const materialApi = {
  getSignRecordList: (query: RecordQuery) => call(recordList, query),
  fuzzySearchActivity: (keyword: string) => call(activities, keyword ? {keyword} : {}),
  getParseQrCodeContent: (qrCodeContent: string) => call(qrContent, {qrCodeContent}),
  getMaterialDetail: (poiId: Id) => call(shop, {poiId}),
  postSignInMaterials: (fields: SignFields) => call(sign, fields),
  uploadImages: (fields: Upload) => call(upload, fields),
};

/** The host's page for users without rights is open: nothing more need be said. */
export const isTold = materialsBackend.hasNoRights;
