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

it('judges a certificate by the type that the form has when the answer comes', async () => {
  const form = createForm<ReportValues>({certificate_type: 1});
  const send = vi.spyOn(customers, 'send').mockImplementationOnce(async () => {
    form.set({certificate_type: 2});
    throw new Error('of the former type');
  });
  send.mockResolvedValueOnce({} as never);
  expect(await certificateFits(form)('9131', form.values())).toBeUndefined();
  expect(send).toHaveBeenLastCalledWith(
    expect.anything(),
    expect.objectContaining({
      validate_params: {certificate: expect.objectContaining({certificate_type: 2})},
    }),
    expect.anything(),
  );
});
