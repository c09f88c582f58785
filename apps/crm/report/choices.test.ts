/*
 * Tests the lookups in small hand-made trees of types and business lines, and the certificate rule
 * on a form whose `customers.send` is mocked. The tree tests compare plain return values. The
 * certificate test overlaps two checks of one field and lets the older one finish last.
 */
import {createForm} from '@library/shared/forms';
import {expect, it, vi} from 'vitest';
import {customers} from '../api/backends';
import {certificateFits} from './certificate';
import {getCustomerTypeName, getInitialCustomerType, getInitialProductLines} from './choices';
import type {ReportValues} from './values';

const types = [
  {value: 1, label: '直客', children: [{value: 11, label: '品牌直客'}]},
  {value: 2, label: '代理'},
];

// A path must reach a leaf. With [1], node 1 has children, so the search goes on with no value and
// finds nothing. With [1, 11, 7], 11 has no children, so 7 isn't looked at.
it.each([
  [[1, 11], '品牌直客'],
  [[1, 11, 7], '品牌直客'],
  [[1], undefined],
  [[3], undefined],
  [[], undefined],
])('names the type at the end of %j', (path, name) => {
  expect(getCustomerTypeName(types, path)).toBe(name);
});

it('begins with the first type and all business lines', () => {
  expect(getInitialCustomerType(types)).toEqual([1, 11]);
  const children = [
    {key: 101, value: '竞价'},
    {key: 102, value: '品牌'},
  ];
  const lines = [
    {key: 100, value: '广告', children},
    {key: 201, value: '小店'},
  ];
  expect(getInitialProductLines(lines)).toEqual([101, 102, 201]);
});

it('judges a certificate by its latest type, also if an older answer comes later', async () => {
  const form = createForm<ReportValues>({certificate_type: 1, certificate_id: '9131'});
  form.register('certificate_id', {rules: [certificateFits(form)], element: () => null});
  let refuse = () => {};
  const send = vi.spyOn(customers, 'send').mockResolvedValue({} as never);
  // Only the first request stays open until `refuse` is called; the second gets the resolved
  // default.
  send.mockReturnValueOnce(
    new Promise((_, reject) => {
      refuse = () => reject(new Error('of the former type'));
    }),
  );
  const check = form.check('certificate_id');
  form.set({certificate_type: 2});
  await form.check('certificate_id');
  refuse();

  expect((await check).faults).toEqual([]);
  expect(form.faultOf('certificate_id')).toBeUndefined();
  const asked = send.mock.calls.map(([, fields]) => fields);
  expect(asked).toEqual(
    [1, 2].map(certificate_type => ({
      validate_type: 'certificate_validate',
      validate_params: {certificate: {certificate_id: '9131', certificate_type}},
    })),
  );
});
