import {listOf} from '@library/shared/http';
import type {CustomerBaseInfo, RelationCustomerInfo, ReportBody} from '../api/report';
import type {RelationGroupValue} from './relationGroup';
import {certificateOf, type ReportPicture, type ReportValues} from './values';

// Conversions between the form, the back end's data and a stored draft.

const noAddress = {nation_code: 156, province_code: 0, city_code: 0};

/** The fields that are the same in every report. */
export const DEFAULT_VALS = {
  management_address: {
    billing_address: noAddress,
    contact_address: noAddress,
    office_address: noAddress,
  },
  subject_type: 1,
} as const;

type Path = ReportValues['certificate_registry'];

const registryOf = ([country_id, province_id, city_id]: NonNullable<Path> = []) => ({
  country_id,
  province_id,
  city_id,
});

const attachmentOf = ({fileName, brume_id = ''}: ReportPicture) => ({
  attachment_filename: fileName,
  attachment_type: 1 as const,
  brume_id,
});

function licenceOf({fileName, brume_id = '', license_info}: ReportPicture): ReportBody['biz_license'] {
  const {name, type, code} = license_info ?? {};
  return {biz_license_filename: fileName, brume_id, name, type, code};
}

/** The subject of a report. */
export type Reported = {
  /** Missing for a new customer. */
  customer_id?: ReportBody['customer_id'] | undefined;
  sale_id?: number | undefined;
};

/** The form as a request, without the relation group, which `useReportSubmit` adds. */
export function reportBody(
  {
    customer_name_info,
    certificate_id,
    certificate_type,
    certificate_registry,
    customer_type,
    product_ids,
    sub_name,
    group_customer_type_name,
    app_name_id,
    customer_brands = [],
    industry,
    biz_license: [licence] = [],
    attachments = [],
    contact_name,
    contact_mobile,
    contact_email,
    relationGroupValue: _group,
    ...nothingElse
  }: ReportValues,
  {customer_id, sale_id}: Reported,
): ReportBody {
  return {
    ...DEFAULT_VALS,
    // Doesn't compile if a new field of the form is missing above.
    ...(nothingElse satisfies Record<string, never>),
    customer_name: customer_name_info?.customer_name ?? '',
    certificate: {certificate_type, certificate_id, certificate_registry: registryOf(certificate_registry)},
    customer_type,
    product_ids,
    sub_name,
    group_customer_type_name,
    app_name_id,
    // An empty list is sent, too: it removes the brands of an existing customer.
    customer_brands: customer_brands.map(({label, value}) => ({name: label, id: value})),
    industry,
    ...(licence && {biz_license: licenceOf(licence)}),
    ...(attachments.length > 0 && {attachments: attachments.map(attachmentOf)}),
    attachment_count: attachments.length,
    contacts: [{contact_name, contact_mobile, contact_email}],
    sale_id,
    customer_id: customer_id || 0,
  };
}

type GroupBody = Pick<
  ReportBody,
  | 'relation_group_id'
  | 'relation_group_type'
  | 'relation_group_name'
  | 'is_relation_customer_only_increase'
  | 'relation_group_comment'
  | 'relation_group_attachments'
  | 'relation_customer_infos'
>;

/** The relation group as a request; `null` without one. */
export function formatRelationGroupValue(group: RelationGroupValue | undefined): GroupBody | null {
  const {relation_group_name, relation_group_id} = group?.relation_group_info ?? {};
  if (!group || !relation_group_name) return null;
  const {comment, attachments = [], relation_customer_infos: customers = []} = group;
  return {
    relation_group_id,
    relation_group_type: 1,
    relation_group_name,
    is_relation_customer_only_increase: true,
    relation_group_comment: comment,
    relation_group_attachments: attachments.map(({fileName, brume_id}) => ({
      attachment_filename: fileName,
      brume_id,
    })),
    relation_customer_infos: customers.map((customer): RelationCustomerInfo => ({
      isCurrent: customer.isCurrent,
      customer_id: customer.customer_id,
      company_id: customer.company_id,
      customer_name: customer.customer_name,
      customer_type_name: customer.customer_type,
      department_name: customer.department_name,
      sale_name: customer.sale_name,
      relation_type: customer.relation_type,
    })),
  };
}

/** A stored picture as a form's value. It has no file on the phone any more, so `uri` is empty. */
const pictureOf = (fileName: string, brume_id: string): ReportPicture => ({uri: '', fileName, brume_id});

/** The first values for changing an existing customer. */
export function formatInitialValue(record: CustomerBaseInfo): ReportValues {
  const {customer_name, certificate, industry, biz_license, contacts} = record;
  const {contact_name, contact_mobile, contact_email} = contacts?.[0] ?? {};
  const brands = listOf<{name: string; id: number | string}>(record.customer_brands);
  const attachments = listOf<{attachment_filename: string; brume_id: string}>(record.attachments);
  return {
    customer_name_info: {customer_name, ...certificate},
    ...certificateOf(certificate ?? {}),
    customer_type: record.customer_category_type ?? [],
    product_ids: record.product_ids ?? [],
    sub_name: record.sub_name,
    group_customer_type_name: record.group_customer_type_name,
    app_name_id: record.app_name_id,
    customer_brands: brands.map(({name, id}) => ({label: name, value: id})),
    industry: industry?.length ? industry : undefined,
    contact_name,
    contact_mobile,
    contact_email,
    biz_license: biz_license?.brume_id
      ? [
          {
            ...pictureOf(biz_license.biz_license_filename, biz_license.brume_id),
            license_info: {name: biz_license.name, type: biz_license.type, code: biz_license.code},
          },
        ]
      : undefined,
    attachments: attachments.map(file => pictureOf(file.attachment_filename, file.brume_id)),
  };
}

/** The form fills in the certificate from the company. So the company gets the certificate that the user has edited. */
export function formatDraftValue(value: ReportValues): ReportValues {
  const {customer_name_info: info, certificate_type, certificate_id, certificate_registry} = value;
  if (!info) return value;
  return {
    ...value,
    customer_name_info: {
      ...info,
      certificate_type,
      certificate_id,
      certificate_registry: registryOf(certificate_registry),
    },
  };
}
