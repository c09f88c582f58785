/*
 * Tests the conversions between form values, request bodies and customer records as a round trip.
 * One set of form values becomes a request, and that request, with its customer type put under
 * another field name, is read back as a customer record that must give the same form values. The
 * other tests cover records full of nulls and the separate conversion of a relation group.
 */
import {expect, it} from 'vitest';
import {formatDraftValue, formatInitialValue, formatRelationGroupValue, reportBody} from './conversions';
import type {ReportValues} from './values';
import {typedValues} from './values.sample';

/**
 * `uri` is empty because a picture read back from a record has no local file; any other value
 * would break the comparison after the round trip.
 */
const picture = (name: string) => ({uri: '', fileName: `${name}.png`, brume_id: name});

/**
 * The company carries the certificate number 'old', while the form's own field holds '91310115'.
 * The difference shows which of the two each conversion uses.
 */
const values: ReportValues = {
  customer_name_info: {customer_name: '晨曦护肤', certificate_id: 'old', _editType: 'orvane'},
  certificate_registry: [1, 31, 3101],
  ...typedValues,
  biz_license: [{...picture('licence'), license_info: {name: '晨曦护肤', type: 1, code: '91310115'}}],
  attachments: [picture('a'), picture('b')],
};

it('sends what the form holds, and gives it back to be changed', () => {
  const noAddress = {nation_code: 156, province_code: 0, city_code: 0};
  const body = reportBody(values, {sale_id: 1000011});
  expect(body).toEqual({
    customer_name: '晨曦护肤',
    certificate: {
      certificate_type: 1,
      certificate_id: '91310115',
      certificate_registry: {country_id: 1, province_id: 31, city_id: 3101},
    },
    customer_type: [1, 11],
    product_ids: [101],
    sub_name: '护肤事业部',
    group_customer_type_name: '集团子公司',
    app_name_id: 2,
    customer_brands: [{name: '晨曦', id: 7}],
    industry: [10, 1001],
    biz_license: {
      biz_license_filename: 'licence.png',
      brume_id: 'licence',
      name: '晨曦护肤',
      type: 1,
      code: '91310115',
    },
    attachments: [
      {attachment_filename: 'a.png', attachment_type: 1, brume_id: 'a'},
      {attachment_filename: 'b.png', attachment_type: 1, brume_id: 'b'},
    ],
    attachment_count: 2,
    management_address: {
      billing_address: noAddress,
      contact_address: noAddress,
      office_address: noAddress,
    },
    subject_type: 1,
    contacts: [{contact_name: '刘敏', contact_mobile: '13900060001', contact_email: 'liumin@customer.test'}],
    sale_id: 1000011,
    customer_id: 0,
  });

  // An id given as text stays text, while the missing id above became 0.
  const bare = reportBody({customer_name_info: {customer_name: '晨曦护肤'}}, {customer_id: '60001'});
  expect(bare).toMatchObject({attachment_count: 0, customer_brands: [], customer_id: '60001'});
  // `attachments` and `biz_license` must be absent as keys, not just empty, which `toMatchObject`
  // alone wouldn't show.
  expect(Object.keys(bare)).not.toEqual(expect.arrayContaining(['attachments']));
  expect(Object.keys(bare)).not.toEqual(expect.arrayContaining(['biz_license']));

  // The type is read from `customer_category_type`, so [1, 12] has to win over the [1, 11] that
  // the body still holds as `customer_type`.
  expect(formatInitialValue({...body, customer_category_type: [1, 12]})).toEqual({
    ...values,
    customer_name_info: {
      customer_name: '晨曦护肤',
      certificate_type: 1,
      certificate_id: '91310115',
      certificate_registry: {country_id: 1, province_id: 31, city_id: 3101},
    },
    customer_type: [1, 12],
  });
  // What was typed last about the certificate wins over what was found.
  expect(formatDraftValue(values).customer_name_info).toEqual({
    customer_name: '晨曦护肤',
    _editType: 'orvane',
    certificate_type: 1,
    certificate_id: '91310115',
    certificate_registry: {country_id: 1, province_id: 31, city_id: 3101},
  });
});

it('starts with nothing where the back end has nothing of a customer', () => {
  const nothing = {
    contacts: null,
    customer_brands: null,
    industry: [],
    attachments: null,
    biz_license: null,
  };
  const record = {customer_id: 60001, customer_name: '晨光美妆', certificate: null, ...nothing};
  // `toEqual` treats an undefined field as a missing one. So the expected object also says that
  // `biz_license` and the empty `industry` come out as undefined, while the two lists come out
  // empty.
  const {biz_license, attachments, customer_brands, industry} = formatInitialValue(record as never);
  expect({biz_license, attachments, customer_brands, industry}).toEqual({
    attachments: [],
    customer_brands: [],
  });
});

it('sends a relation group only when it has a name', () => {
  const other = {
    customer_id: 60101,
    company_id: 5002,
    customer_name: '晨光日化',
    department_name: '美妆组',
    sale_name: '陈晨',
    relation_type: 2,
  };
  // The name decides: a comment without a group name still gives null.
  expect([undefined, {}, {comment: '同集团'}].map(formatRelationGroupValue)).toEqual([null, null, null]);
  // The customer's `customer_type` is sent as `customer_type_name`. Unlike a report's attachments,
  // those of a group carry no `attachment_type`, and `toEqual` would fail on an extra one.
  expect(
    formatRelationGroupValue({
      relation_group_info: {relation_group_name: '美妆关联组', relation_group_id: 8803},
      comment: '同集团',
      attachments: [picture('a')],
      relation_customer_infos: [
        {isCurrent: true, customer_type: '品牌直客', relation_type: 1},
        {...other, customer_type: '效果直客'},
      ],
    }),
  ).toEqual({
    relation_group_id: 8803,
    relation_group_type: 1,
    relation_group_name: '美妆关联组',
    is_relation_customer_only_increase: true,
    relation_group_comment: '同集团',
    relation_group_attachments: [{attachment_filename: 'a.png', brume_id: 'a'}],
    relation_customer_infos: [
      {isCurrent: true, customer_type_name: '品牌直客', relation_type: 1},
      {...other, customer_type_name: '效果直客'},
    ],
  });
});
