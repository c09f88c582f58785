import {call} from '@library/shared/http';
import {customers} from './backends';

/** Links and other apps may give the id as a text. */
export type CustomerId = number | string;
type OfCustomer = {customer_id: CustomerId};

/** An entry of a dictionary. `value` is the text to show. */
export type DictionaryItem = {key: number | string; value: string; children?: readonly DictionaryItem[]};
export type TypeNode = {value: number; label: string; children?: readonly TypeNode[] | null};

export type OrderBy = readonly {key: string; order: number}[];
export type CustomerQuery = {
  page: number;
  page_size: number;
  order_by?: OrderBy;
  customer_status?: readonly (number | string)[];
  customer_types?: readonly (number | string)[];
  /** "true" or "false". */
  is_bind_account?: string;
  create_time_begin?: string;
  create_time_end?: string;
  customer_id?: string;
  customer_name?: string;
};
export type CrmCustomerItem = {
  customer_id: number;
  customer_name: string;
  customer_status: string;
  tag_list?: readonly string[];
  customer_type?: string;
  is_bind_account?: boolean;
  create_time?: string;
};

export type CrmSale = {sale_name: string; sale_id: number; department_name?: string; sale_email?: string};
export type CrmCustomerInfo = {
  customer_id: number;
  customer_name: string;
  create_time?: string;
  sales?: readonly CrmSale[];
  major_customer?: {
    certificates?: readonly {certificate_type?: string; certificate_id?: string}[];
    registry?: string;
    subject_type?: string;
  };
  customer_category?: string;
  customer_category_id?: number;
  product_lines?: readonly string[];
  primary_industry?: string;
  secondary_industry?: string;
  creator?: string;
  customer_type?: string;
  customer_status?: string;
  approval_status_name?: string;
  tag_list?: readonly string[];
  is_bind_account?: boolean;
  group_customer_type_name?: string;
  customer_brand_names?: readonly string[];
  app_name?: string;
};
export type CrmContact = {contact_name?: string; contact_tel?: readonly string[]};

export type BizLineEntry = {
  biz_line: number;
  biz_line_name: string;
  account_count: number;
  /** Whether the user may hand out the link for opening accounts of this line. */
  register_url_auth?: boolean;
};

export type ApprovalQuery = OfCustomer & {
  limit: 100;
  order_by: OrderBy;
  page: 1;
  page_size: 100;
  workflow_biz_type: 0;
};
export type CrmApprovalRecord = {
  approval_type_name: string;
  approval_step?: string;
  approval_result_name: string;
  operator_name?: string;
  start_time?: string;
  end_time?: string;
  reason?: string;
  /** The people for whom a pending step waits. */
  pending_approval?: readonly string[];
  on_call_type?: number;
};

type OfLine = OfCustomer & {biz_line: number};
export type CrmRiskCheckResult = {is_reject?: boolean; unique_key?: string; company_id?: CustomerId};

export const customerApi = {
  getCustomerList: customers.operation<
    CustomerQuery,
    {total_count?: number; items?: readonly CrmCustomerItem[]}
  >('/customer/query/'),
  getCustomerInfo: customers.operation<OfCustomer, CrmCustomerInfo>('/customer/brief/info/'),
  getContactInfo: customers.operation<OfCustomer, readonly CrmContact[]>('/customer/contact/'),
  getBizLineList: customers.operation<OfCustomer, readonly BizLineEntry[]>('/customer/detail/biz_lines/'),
  approveHistory: customers.operation<ApprovalQuery, {items?: readonly CrmApprovalRecord[]}>(
    '/customer/query/approval/history/',
  ),
  abandonCustomer: customers.operation<OfCustomer>('/customer/operation/abandon/'),

  getAccountRegisterUrl: customers.operation<OfLine, {url?: string}>('/account/register_url/'),
  accountRiskCheck: customers.operation<OfLine & {caller_id: 4}, CrmRiskCheckResult>('/account/risk_check/'),
  /** `result` is 1 if the user opens the account in spite of the risk, otherwise 2. */
  accountRiskReport: customers.operation<{unique_key?: string; result: 1 | 2}>('/account/risk_report/'),
};

type ReportOptions = {customer_info: Record<string, never>; mode: 1};

/** The choices for lists and forms. */
export const commonApi = {
  getCustomerStatusList: customers.operation<object, readonly DictionaryItem[]>('/common/customer_status/'),
  /** All types, or those that a salesperson may report. */
  getCustomerTypeList: customers.operation<
    {report_page_type?: 1; sale_ids?: readonly number[]},
    {items?: readonly TypeNode[]}
  >('/common/report_customer_type/'),
  productTree: customers.operation<
    ReportOptions & {customer_type: readonly number[]; report_page_type: 1; sale_id: number | ''},
    {items?: readonly DictionaryItem[]}
  >('/common/report_product_tree/'),
  getReportIndustryTree: customers.operation<
    {report_page_type: 1; sale_id: number | ''; product_ids: readonly (number | string)[]},
    readonly DictionaryItem[] | {items?: readonly DictionaryItem[]}
  >('/common/report_industry_tree/'),
  requestCommonRegionTree: customers.operation<object, readonly DictionaryItem[]>('/common/location/tree/'),
  getQualificationType: customers.operation<ReportOptions & {subject_type: 1}, readonly DictionaryItem[]>(
    '/common/qualification_type/',
  ),
  getRelationType: customers.operation<object, readonly DictionaryItem[]>('/common/relation_type/'),
};

// These stand ready: no page asks for them yet.
export const getContactDetail = (query: object) =>
  call(customers.operation('/customer/contact/detail/'), query);
export const getCustomerDetail = (query: object) => call(customers.operation('/customer/'), query);
