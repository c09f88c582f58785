import type {FormModel} from '@library/shared/forms';
import type {StoredImage} from '@library/shared/upload';
import type {LicenseInfo} from '../api/gateway';
import type {Certificate, CompanyResult} from '../api/report';
import type {RelationGroupValue} from './relationGroup';

type Key = number | string;

/** The ways in which the customer's name was found. */
export const ECUSTOMER_NAME_EDIT = {
  /** Typed in, because no register knew the company. */
  manual: 'manual',
  /** Chosen from the companies' register, an outside service. */
  enterprise: 'enterprise',
  /** Chosen from our own suggestions, as is a name without this field. */
  orvane: 'orvane',
} as const;
export type CustomerNameEdit = keyof typeof ECUSTOMER_NAME_EDIT;

export const CUSTOMER_NAME_EDIT_MAP = {
  manual: '手动填写',
  enterprise: '企查查查询且选择',
  orvane: 'orvane查询且选择',
} satisfies Record<CustomerNameEdit, string>;

/** The chosen company with its certificate from the search. */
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

/** The certificate of a company, as the form shows it. */
export function certificateOf({certificate_id, certificate_type, certificate_registry}: Certificate) {
  const {country_id, province_id, city_id} = certificate_registry ?? {};
  const registry = [country_id, province_id, city_id].filter(id => id !== undefined && id !== null);
  return {
    certificate_id,
    certificate_type,
    certificate_registry: registry.length > 0 ? registry : undefined,
  };
}

export type ReportPicture = StoredImage<{fileName: string; brume_id: string; license_info?: LicenseInfo}>;

/** The values of the report form, which a draft also keeps. */
export type ReportValues = {
  /** The chosen company. Each change of it fills in the fields that depend on it. */
  customer_name_info?: CustomerNameInfo | undefined;
  /** The codes of country, province and city, as far as they are known. */
  certificate_registry?: readonly Key[] | undefined;
  certificate_type?: Key | undefined;
  certificate_id?: string | undefined;
  /** The path from the first level of the tree down. */
  customer_type?: readonly number[] | undefined;
  product_ids?: readonly Key[] | undefined;
  sub_name?: string | undefined;
  group_customer_type_name?: string | undefined;
  app_name_id?: Key | undefined;
  customer_brands?: readonly {label: string; value: Key}[] | undefined;
  /** The codes of the first and second level. */
  industry?: readonly Key[] | undefined;
  contact_name?: string | undefined;
  contact_mobile?: string | undefined;
  contact_email?: string | undefined;
  biz_license?: readonly ReportPicture[] | undefined;
  attachments?: readonly ReportPicture[] | undefined;
  relationGroupValue?: RelationGroupValue | undefined;
};

/**
 * Sections write the user's choices with `set`, as `Field` does, and values that they find themselves, such as defaults
 * or a company's data, with `preset`. Only changes by `set` begin a draft.
 */
export type ReportForm = FormModel<ReportValues>;
