import type {ReportValues} from './values';

/** What the user has typed and chosen for a new customer, but for his company and pictures. */
export const typedValues = {
  certificate_type: 1,
  certificate_id: '91310115',
  customer_type: [1, 11],
  product_ids: [101],
  sub_name: '护肤事业部',
  group_customer_type_name: '集团子公司',
  app_name_id: 2,
  customer_brands: [{label: '晨曦', value: 7}],
  industry: [10, 1001],
  contact_name: '刘敏',
  contact_mobile: '13900060001',
  contact_email: 'liumin@customer.test',
} satisfies ReportValues;
