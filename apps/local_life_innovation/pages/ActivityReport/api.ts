import type {Id} from '@library/core/id';
import {call, listOf, type OperationOptions} from '@library/shared/http';
import {localServices} from '@library/shared/localLife';

export type Store = {readonly poiId: Id; readonly poiName: string};

export const AlreadyReported = 1;
export const NeedsProduct = 1;

export type ReportActivity = {
  readonly activityId: Id;
  readonly activityName: string;
  readonly needProduct?: number;
  readonly submitStatus?: number;
};

/** A product. It is sent back with all fields that came with it. */
export type GroupBuyProduct = {
  readonly productId: Id;
  readonly productName: string;
  readonly coverImage?: string;
  readonly actualAmount?: number | string;
  readonly originAmount?: number | string;
};

type ProductQuery = {
  pageSize: number;
  pageNumber: number;
  uid: Id;
  /** 1 for the products of all the merchant's stores. */
  queryAll: 0 | 1;
  poiIdList: readonly Id[];
};
export type ProductPage = {
  readonly items?: readonly {readonly productItems?: readonly GroupBuyProduct[] | null}[] | null;
  readonly total?: number;
};

type Report = {
  enterprisePoiList: readonly {
    enterpriseUid: Id;
    enterpriseName?: string | undefined;
    customerType?: number | undefined;
    poiList: readonly Store[];
  }[];
  activityId: Id;
  productList: readonly GroupBuyProduct[];
};

const GET: OperationOptions = {method: 'GET'};
const stores = localServices.operation<
  {enterpriseAccountId?: Id | undefined; customerType: number; keyword?: string},
  readonly Store[] | null
>('/materials/poi/fuzzySearch', GET);
const activities = localServices.operation<
  {isBDSubmit: 1; keyword?: string},
  readonly ReportActivity[] | null
>('/materials/activity/fuzzySearch', GET);
const products = localServices.operation<ProductQuery, ProductPage | null>('/app/localCustomer/queryProduct');
const submit = localServices.operation<Report>('/activity/bdSubmit');

const worded = (keyword: string) => (keyword ? {keyword} : {});

export const reportApi = {
  fuzzySearchPoi: (merchant: {uid?: Id | undefined; customerType?: number | undefined}, keyword: string) =>
    call(stores, {
      enterpriseAccountId: merchant.uid,
      customerType: merchant.customerType ?? 0,
      ...worded(keyword),
    }),
  fuzzySearchActivity: async (keyword: string) =>
    listOf<ReportActivity>(await call(activities, {isBDSubmit: 1, ...worded(keyword.trim())})),
  async queryProduct(query: ProductQuery) {
    const page = await call(products, query);
    return {products: page?.items?.[0]?.productItems ?? [], total: page?.total ?? 0};
  },
  bdSubmit: (report: Report) => call(submit, report),
};
