import {settings} from '@library/common/config';
import {businessBackend, type OperationOptions} from '@library/shared/http';

export type Id = number | string;

/** What the sales staff of the local services may do for merchants. */
const bd = businessBackend({
  title: '本地生活BD接口请求',
  host: settings.localServicesHost,
  testHost: settings.localServicesTestHost,
  prefix: '/life/v1/bd/crm',
  lanes: {test: settings.testLane, preRelease: settings.preReleaseLane},
  exactNumbers: true,
  texts: {offline: '网络异常, 请确保网络连接未断开', timeout: '网络异常，请求超时'},
});

const GET: OperationOptions = {method: 'GET'};

export const StoreCategory = {SingleStore: 1, BrandChainStore: 2} as const;

export const AccountDraftMainStatus = {
  Empty: 0,
  Valid: 1,
  InCertAudit: 2,
  AuditReject: 3,
  MerchantAudit: 101,
  MerchantAuditReject: 102,
  CustomerCreateFail: 401,
  ContractCreateFail: 402,
} as const;

/** A chain's account for group purchases, as far as it has come. */
export type BrandAccountDraft = {
  readonly main_status?: number;
  /** In seconds. */
  readonly submit_time?: Id;
  readonly subject?: object;
  readonly brand_cert?: object;
};

/** Whoever has one of the login links is signed in as the merchant. */
export type MerchantLinks = {
  readonly possessed_login_link?: string;
  readonly possessed_login_h5_link?: string;
  readonly invite_link?: string;
};

/** Features that are switched on for some users, by name. */
export type GrayMap = Readonly<Record<string, boolean>>;

export const bdApi = {
  GetGrayConfig: bd.operation<object, {grayMap?: GrayMap | null}>('/general/grayConfig/', GET),
  BrandAccountDetail: bd.operation<{local_customer_id: Id}, BrandAccountDraft>('/brand/account/detail/', GET),
  SendAgencyOperation: bd.operation<{customer_id: Id}>('/customer/agency-operation/send/', GET),
  ApplyPossessedLoginLink: bd.operation<{customer_id: Id}, MerchantLinks>(
    '/customer/possessed-login-link/apply/',
    GET,
  ),
};
