import type {FormModel} from '@library/shared/forms';
import type {StoredImage} from '@library/shared/upload';
import type {LicenseInfo} from '../api/gateway';
import type {Certificate, CompanyResult} from '../api/report';
import type {RelationGroupValue} from './relationGroup';

type Key = number | string;

/** How the customer's name was found. */
export const ECUSTOMER_NAME_EDIT = {
  /** Typed in, as no register knew the company. */
  manual: 'manual',
  /** Picked from the companies' register outside. */
  enterprise: 'enterprise',
  /** Picked from our own suggestions, as is a name without a kind. */
  orvane: 'orvane',
} as const;
export type CustomerNameEdit = keyof typeof ECUSTOMER_NAME_EDIT;

export const CUSTOMER_NAME_EDIT_MAP = {
  manual: '手动填写',
  enterprise: '企查查查询且选择',
  orvane: 'orvane查询且选择',
} satisfies Record<CustomerNameEdit, string>;

/** The chosen company, with its certificate as it was found. */
export type CustomerNameInfo = Certificate & {
  customer_name: string;
  isManual?: boolean;
  _editType?: CustomerNameEdit;
};

export const nameInfoOf = (company: CompanyResult): CustomerNameInfo => ({
  customer_name: company.company_name,
  certificate_id: company.certificate_id,
  certificate_registry: company.certificate_registry,
  certificate_type: company.certificate_type_id,
});

export type ReportPicture = StoredImage<{fileName: string; brume_id: string; license_info?: LicenseInfo}>;

/** What is asked of the contact: all of it is sent with him. */
const contactFields = ['contact_name', 'contact_mobile', 'contact_email'] as const;
export type ContactField = (typeof contactFields)[number];
export type ReportedContact = {[Name in ContactField]?: string | undefined};

export const contactOf = (values: ReportedContact) =>
  Object.fromEntries(contactFields.map(name => [name, values[name]])) as ReportedContact;

/** What the report form holds, and what a draft keeps. */
export type ReportValues = ReportedContact & {
  /** Whoever writes it, the fields that follow from the company are filled anew. */
  customer_name_info?: CustomerNameInfo | undefined;
  /** Country, province, city: as far as they are known. */
  certificate_registry?: readonly Key[] | undefined;
  certificate_type?: Key | undefined;
  certificate_id?: string | undefined;
  /** From the first level of the tree down. */
  customer_type?: readonly number[] | undefined;
  product_ids?: readonly Key[] | undefined;
  sub_name?: string | undefined;
  group_customer_type_name?: string | undefined;
  app_name_id?: Key | undefined;
  customer_brands?: readonly {label: string; value: Key}[] | undefined;
  /** First and second level. */
  industry?: readonly Key[] | undefined;
  biz_license?: readonly ReportPicture[] | undefined;
  attachments?: readonly ReportPicture[] | undefined;
  relationGroupValue?: RelationGroupValue | undefined;
};

/**
 * A section writes what the user chooses with `set` (so does `Field`), and what it finds out itself, such as a default
 * or what follows from the company, with `preset`: only the user's own changes begin a draft.
 */
export type ReportForm = FormModel<ReportValues>;
