/*
 * Tests reading a draft by writing JSON straight to the storage under `DRAFT_KEY`, so the delayed
 * saving isn't involved. One draft fills each field of the form and must come back whole; the
 * other is partly unusable.
 */
import {appStorage} from '@library/common/session';
import {expect, it} from 'vitest';
import {DRAFT_KEY, readDraft} from './draft';
import type {ReportValues} from './values';
import {typedValues} from './values.sample';

it('gives back all that the form held', async () => {
  const picture = {uri: '/cache/a.jpg', fileName: 'a.jpg', brume_id: 'a7'};
  // `Required` stops this from compiling when a new form field isn't added here, so a field can't
  // be dropped by `readDraft` unnoticed.
  const value: Required<ReportValues> = {
    customer_name_info: {customer_name: '晨曦护肤', certificate_id: '91310115'},
    certificate_registry: [1, 31],
    ...typedValues,
    biz_license: [picture],
    attachments: [picture],
    relationGroupValue: {relation_group_info: {relation_group_name: '美妆关联组'}},
  };
  const draft = {
    customerName: '晨曦护肤',
    customerId: 60001,
    sale_id: 1000012,
    draftDate: '2024-05-15 09:00',
  };
  await appStorage.setItem(DRAFT_KEY, JSON.stringify({...draft, value}));
  expect(await readDraft()).toEqual({...draft, value});
});

it('reads what fits of a stored draft, also a certificate that is a record of its own', async () => {
  // `isManual` is dropped as it is no form field, and `product_ids` below because 'all' isn't an
  // array.
  const certificate = {certificate_id: '9131', certificate_type: 1, isManual: true};
  const value = {contact_name: '刘敏', product_ids: 'all', certificate};
  await appStorage.setItem(
    DRAFT_KEY,
    JSON.stringify({customerId: 60001, draftDate: '2024-05-15 09:00', value}),
  );
  expect(await readDraft()).toEqual({
    customerId: 60001,
    draftDate: '2024-05-15 09:00',
    value: {contact_name: '刘敏', certificate_id: '9131', certificate_type: 1},
  });
});
