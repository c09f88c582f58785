import {BackendFailure, businessBackend, hostTexts} from '@library/shared/http';
import type {Relations} from './cards/tags';
import {settings} from './settings';

/** How many customers of ours a company is, by the kind of customer. */
export type CustomerCounts = {direct_cus_num?: number; virtual_cus_num?: number; agent_num?: number};

export type CdpCompanyRecord = Relations & {
  logo?: string;
  company_name?: string;
  company_status?: string;
  city?: string;
  reg_capital?: string;
  reg_time?: string;
  customer_info?: CustomerCounts;
};
export type CdpUserRecord = Relations & {
  avatar_uri?: string;
  cert_classify?: string;
  user_id?: string;
  nickname?: string;
  jintra_id?: string;
  uid_score?: number;
};
export type CdpPoiRecord = Relations & {
  poi_name?: string;
  poi_id?: string;
  address?: string;
  is_sales_adopted?: boolean;
  is_binded?: boolean;
};

/** The record that each tab of the search finds. */
export type Found = {company: CdpCompanyRecord; uid: CdpUserRecord; poi: CdpPoiRecord};
export type EntityType = keyof Found;

export type Hit = {company?: CdpCompanyRecord; user?: CdpUserRecord; poi?: CdpPoiRecord};
export type Hits = {list?: readonly Hit[] | null; total?: number};

/** Each kind's code in a request, and the field of its record in an answer. */
const asked = {
  company: {id_type: 1, field: 'company'},
  uid: {id_type: 2, field: 'user'},
  poi: {id_type: 4, field: 'poi'},
} satisfies Record<EntityType, {id_type: number; field: keyof Hit}>;

export const customerData = businessBackend({
  title: '客户数据',
  host: settings.customerSearch,
  testHost: settings.customerSearch,
  prefix: '/apps/cdp/backend',
  successCode: 1,
  method: 'GET',
  timeout: 60_000,
  texts: {...hostTexts, offline: '网络异常，请检查连接'},
  toasts: ['offline'],
  reports: false,
});
const search = customerData.operation<{keyword: string; id_type: number; search_type: 2}, Hits>(
  '/information_parser/mobile/search',
);

const NO_RIGHTS = 30;
export const lacksRights = (error: unknown) => error instanceof BackendFailure && error.code === NO_RIGHTS;

/** Loads all results of one kind, as the service knows no pages. */
export async function findEntities<Type extends EntityType>(type: Type, keyword: string) {
  const {id_type, field} = asked[type];
  const {data} = await customerData.send(search, {keyword, id_type, search_type: 2});
  if (!data) throw new Error('The search answered without hits');
  const records = (data.list ?? []).flatMap(hit => (hit[field] ? [hit[field] as Found[Type]] : []));
  // No total: the service may count more than it sends, and would send the same rows again.
  return {data: records};
}
