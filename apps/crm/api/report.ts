import {customers} from './backends';
import type {CustomerId} from './customers';

type Key = number | string;

export type Registry = {country_id?: Key; province_id?: Key; city_id?: Key};
export type Certificate = {
  certificate_id?: string;
  certificate_type?: Key;
  certificate_registry?: Registry;
};
/** A company that was found by name. */
export type CompanyResult = {
  company_name: string;
  certificate_id: string;
  certificate_type_id: Key;
  certificate_type: string;
  certificate_registry: Registry;
  /** The names behind the codes of `certificate_registry`. */
  registry: string;
};
export type CompanyResults = {count?: number; items?: readonly CompanyResult[]};

type File = {attachment_filename: string; brume_id: string};
export type RelationCustomerInfo = {
  /** Marks the customer that is being reported. */
  isCurrent?: boolean;
  customer_id?: CustomerId;
  company_id?: CustomerId;
  customer_name?: string;
  customer_type_name?: string;
  department_name?: string;
  sale_name?: string;
  relation_type?: Key;
};

/** The report, for the checks and the save. */
export type ReportBody = {
  customer_name: string;
  certificate?: Certificate;
  customer_type?: readonly number[];
  product_ids?: readonly Key[];
  sub_name?: string;
  group_customer_type_name?: string;
  app_name_id?: Key;
  customer_brands?: readonly {name: string; id: Key}[];
  industry?: readonly Key[];
  biz_license?: {
    biz_license_filename: string;
    brume_id: string;
    name?: string;
    type?: Key;
    code?: string;
  };
  attachments?: readonly (File & {attachment_type: 1})[];
  attachment_count?: number;
  management_address?: object;
  subject_type?: 1;
  contacts?: readonly {contact_name?: string; contact_mobile?: string; contact_email?: string}[];
  sale_id?: number;
  /** 0 for a new customer. */
  customer_id: CustomerId;
  relation_group_id?: Key;
  relation_group_type?: 1;
  relation_group_name?: string;
  is_relation_customer_only_increase?: true;
  relation_group_comment?: string;
  relation_group_attachments?: readonly File[];
  relation_customer_infos?: readonly RelationCustomerInfo[];
  promotion_links?: readonly string[];
  promotion_name?: string;
  registration_names?: readonly string[];
};
export type CustomerBaseInfo = ReportBody & {customer_category_type?: readonly number[]};

type DuplicateFields = Pick<
  ReportBody,
  | 'customer_name'
  | 'customer_type'
  | 'industry'
  | 'product_ids'
  | 'promotion_links'
  | 'promotion_name'
  | 'registration_names'
  | 'sale_id'
  | 'sub_name'
  | 'customer_id'
  | 'attachment_count'
  | 'app_name_id'
>;
export type DuplicateItem = {
  customer_id: number;
  customer_name: string;
  sale_name?: string;
  sale_department_name?: string;
  duplicate_reason?: string;
  duplicate_result?: string;
};
export type DuplicateJudgement = {is_reject_report?: boolean; items?: readonly DuplicateItem[]};
export type ConflictItem = {conflict_message: string; conflict_result: string; conflict_field: string};
export type ConflictJudgement = {
  is_reject_report?: boolean;
  count?: number;
  items?: readonly ConflictItem[];
};

/** A customer with a similar name. */
export type LikeCustomer = {
  customer_id: number;
  /** The similar part stands between "<em>" and "</em>". */
  customer_name?: string | null;
  customer_type?: string;
  sale_name?: string;
  department_name?: string;
  tag_list?: readonly string[];
  product_lines?: readonly string[];
};

type ByName = {customer_name: string};

export const reportApi = {
  orvaneSuggest: customers.operation<ByName, CompanyResults>('/customer/operation/orvane_suggest/'),
  /** Finds the company with exactly this name. */
  getCustomerNameCheck: customers.operation<ByName, CompanyResult>('/customer/operation/orvane_check/'),
  duplicate: customers.operation<
    ByName,
    {items?: readonly LikeCustomer[]; total_count?: number; limit_exceed?: boolean; message?: string}
  >('/customer/query/duplicate/'),
  paramValidate: customers.operation<{
    validate_type: 'certificate_validate';
    validate_params: {
      certificate: Omit<Certificate, 'certificate_registry'> & {certificate_registry?: readonly Key[]};
    };
  }>('/common/parameter/validate/'),
  customerPhoneCheck: customers.operation<
    {phone: string; customerName: string},
    {
      verify_status_code?: number;
      reason?: string;
      needWindowWarn?: boolean;
      windowWarnContent?: string;
    }
  >('/customer/phone/check/'),

  judgeDuplicate: customers.operation<DuplicateFields, DuplicateJudgement>(
    '/customer/operation/judge_duplicate/',
  ),
  judgeConflict: customers.operation<ReportBody, ConflictJudgement>('/customer/operation/judge_conflict/'),
  /** Checks the customer against the list of sanctions. It has no answer: it fails for a forbidden one. */
  nameListCheck: customers.operation<{
    salesId?: number;
    customerName: string;
    qualificationCode?: string;
    qualificationType?: Key;
    subjectType: 1;
    secondaryIndustryCode?: Key;
    appNameId?: Key;
  }>('/crm_list/check/'),
  saveApprove: customers.operation<ReportBody, {customer_id?: number}>('/customer/operation/create/'),
  getCustomerBaseInfo: customers.operation<{customer_id: CustomerId}, CustomerBaseInfo>(
    '/customer/base/info/',
  ),

  getGroupCustomerType: customers.operation<
    ByName,
    {groupCustomerTypeName?: string; allGroupCustomerTypes?: readonly {name: string; desc?: string}[]}
  >('/group_customer_type/query/', {method: 'GET'}),
  getCustomerBrand: customers.operation<ByName, {suggestCustomerBrands?: readonly {name: string; id: Key}[]}>(
    '/customer/query_brand/',
    {method: 'GET'},
  ),
  getAppName: customers.operation<
    object,
    {show_app_name?: boolean; items?: readonly {key: Key; value: string}[]}
  >('/customer/app_name/', {method: 'GET'}),

  queryRelationGroup: customers.operation<
    {relation_group_type: 1; relation_group_name: string},
    {items?: readonly {relation_group_id: number; relation_group_name: string}[]}
  >('/relation_group/query/'),
  queryRelationGroupCustomer: customers.operation<
    {customer_id: string; relation_group_type: 1},
    RelationCustomerInfo & {relation_group_name?: string}
  >('/relation_group/customer_id/query/'),
};
