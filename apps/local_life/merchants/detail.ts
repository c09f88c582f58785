import type {Id} from '@library/core/id';
import type {VisitObject} from '@library/core/navigation';
import {call, listOf} from '@library/shared/http';
import {
  localPortal,
  merchantChanged,
  type SaleVisit,
  salesGet,
  salesPost,
  visitApi,
} from '@library/shared/localLife';
import type {Rights} from '../salesperson';
import type {LocalOpportunity} from './pool';
import type {Side} from './views';

/** A merchant's data for the top of its page. */
export type MerchantHeader = Partial<LocalOpportunity> & {
  readonly opportunity_id?: Id;
  readonly opportunity_name?: string | null;
  readonly os_delay?: boolean | number;
  readonly industry_3_name?: string;
  readonly small_industry_3_name?: string;
  readonly province?: string;
  readonly city?: string;
  readonly tracking?: boolean;
  readonly ad_state_name?: string;
  readonly assign_time?: string;
  readonly visited?: boolean;
  readonly operate_time?: string;
  /** 2: found by the outside staff themselves. */
  readonly expand_type?: number;
  readonly is_contact_id?: Id;
  /** Whether the merchant was rejected and waits for a decision. */
  readonly approval?: boolean;
  readonly register_urls?: {readonly ad?: string} | null;
  readonly popup_flag?: number | boolean;
  readonly department_name_list?: unknown;
};

export type MerchantContact = {
  readonly id: Id;
  readonly name: string;
  readonly post?: string;
  readonly email?: string;
  readonly phone?: string;
  readonly is_frozen?: boolean;
};
export type SaleInfo = Readonly<
  Partial<Record<`${'csc' | 'is' | 'os'}_${'sale' | 'leader' | 'department'}_name`, string>>
>;
export type DispatchRemark = {
  readonly id?: Id;
  readonly create_time?: string;
  readonly appointment_time?: string;
  readonly appointment_end_time?: string;
  readonly address?: string;
  readonly sale_name?: string;
  readonly content?: string;
} & Readonly<
  Partial<
    Record<
      `${'cost' | 'interest' | 'know_price' | 'other' | 'title'}_name`,
      readonly (string | null)[] | null
    >
  >
>;
export type Tracking = {
  readonly id: Id;
  readonly contact_name?: string;
  readonly create_time?: string;
  readonly creator_name?: string;
  /** 1: made by the inside staff. */
  readonly sale_type?: number;
  readonly type_name?: string;
};
export type AdvertiserChange = {
  readonly status_name?: string;
  readonly change_time?: string;
  readonly comment?: string;
};
export type Advertiser = {
  readonly id: Id;
  readonly ad_info_change_history?: readonly (AdvertiserChange | null)[] | null;
} & Readonly<
  Partial<
    Record<
      | 'name'
      | 'account_type'
      | 'status'
      | 'create_time'
      | 'qualification_audit_status'
      | 'public_validation_status'
      | 'frt_recharge_time'
      | 'recharge_status'
      | 'online_status'
      | 'customer_id'
      | 'customer_name'
      | 'frt_recharge_amount'
      | 'consume_amount',
      Id | null
    >
  >
>;
export type CashInfo = {readonly frt_recharge_amount?: number; readonly consume_amount?: number};

type Merchant = {opportunity_id: Id};
type Page = {page: number; limit: number};

const rights = salesPost<{opp_id: Id; sale_type: Side}, Rights>('/opportunity/permission/function/');
const header = salesGet<Merchant & {sale_type: Side}, MerchantHeader>('/opportunity/header/info/');
const contacts = salesGet<Merchant & Page, readonly MerchantContact[]>('/opportunity/contact/list/');
const saleInfo = salesGet<Merchant, SaleInfo>('/opportunity/sale/info/');
const remarks = salesGet<Merchant & Page & {type: readonly number[]}, readonly DispatchRemark[]>(
  '/sale_remark/list/',
);
const tracking = salesGet<Merchant & Page & {sale_type: string}, readonly Tracking[]>(
  '/opportunity/tracking/list/',
);
const advertisers = salesGet<Merchant, readonly Advertiser[]>('/opportunity/advertiser/list/');
const cash = salesGet<Merchant, CashInfo>('/opportunity/cash/info');

/** The user's own visit to a merchant, if it begins and ends with a signature there. */
export type SignActivity = Pick<VisitObject, 'activityId' | 'activityProgressId' | 'entityName'> & {
  readonly activityProgressStatus?: string | null;
};
/** The portal's type for merchants among the objects of visits. */
export const MERCHANT = 3;
const activity = localPortal.operation<{entityId: Id; entityType: number}, SignActivity>(
  '/activity/entity/detail',
  {method: 'GET'},
);

const ALL = {page: 1, limit: 9999};

export const merchantApi = {
  rights: (opp_id: Id, sale_type: Side) => call(rights, {opp_id, sale_type}),
  header: (opportunity_id: Id, sale_type: Side) => call(header, {opportunity_id, sale_type}),
  contacts: async (opportunity_id: Id, page: Page = ALL) =>
    listOf<MerchantContact>(await call(contacts, {opportunity_id, ...page})),
  saleInfo: (opportunity_id: Id) => call(saleInfo, {opportunity_id}),
  remarks: async (opportunity_id: Id, page: Page = {page: 1, limit: 1}) =>
    listOf<DispatchRemark>(await call(remarks, {opportunity_id, type: [1], ...page})),
  tracking: async (opportunity_id: Id, page: Page = {page: 1, limit: 3}) =>
    listOf<Tracking>(await call(tracking, {opportunity_id, sale_type: '[]', ...page})),
  visits: (opportunity_id: Id, page: Page): Promise<readonly SaleVisit[]> =>
    visitApi.list({opportunity_id, ...page, sort: ['status_asc', 'visits_desc']}),
  advertisers: async (opportunity_id: Id) => listOf<Advertiser>(await call(advertisers, {opportunity_id})),
  cash: (opportunity_id: Id) => call(cash, {opportunity_id}),
  activity: (entityId: Id) => call(activity, {entityId, entityType: MERCHANT}),
  delay: salesPost<Merchant & {sale_type: Side}>('/protection/delay/', {changes: merchantChanged}),
  cancelDelay: salesPost<Merchant & {sale_type: Side}>('/protection/cancel/', {changes: merchantChanged}),
};

/** Stands ready: accounts are opened by a form of their own. */
export const requestAccountApply = (fields: object) =>
  call(salesPost('/account/apply/', {changes: merchantChanged}), fields);
