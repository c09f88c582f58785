import {createForm} from '@library/shared/forms';
import {expect, it} from 'vitest';
import {allFields, progressOf} from './fields';
import {rulesOf} from './rules';
import {bodyOf, type HandoverSheet, valuesOf} from './sheet';

const sheet: HandoverSheet = {
  ioz: {
    status: 1,
    material: {know_price: '02', launch_date: -1, launch_specific_date: '2024-06-01'},
    other: {remark: '先打电话'},
    put: {
      platform: [1, 3],
      cost: [],
      quoted_price: '200',
      expectation: [1, 16],
      expectation_customize: '加粉',
      business_drainage: 1,
      business_drainage_content: 'shop.example',
    },
  },
  contracts: [
    {number: 'HT01', name: '框架合同', role: 1, checked: true},
    {number: 'HT02', name: 'Drevo合同', role: 2, checked: false},
  ],
  ad: [{id: 71001, name: '远山小馆', login_type: [2]}, {id: 71002}],
  opportunity: {id: 81004, main_product: '火锅', operations_team: 2},
};

it('sends a stored sheet back as it came, without what the page has no row for', () => {
  const body = bodyOf(81004, valuesOf(sheet), sheet);
  const told = Object.fromEntries(Object.entries(body).filter(([, value]) => value !== ''));
  expect(told).toEqual({
    opportunity_id: 81004,
    main_product: '火锅',
    operations_team: 2,
    know_price: '02',
    launch_date: -1,
    platform: [1, 3],
    cost: [],
    expectation: [1, 16],
    expectation_customize: '加粉',
    business_drainage: 1,
    remark: '先打电话',
    contracts: [{checked: true, number: 'HT01', role: 1}],
    ad_info: [
      {id: 71001, login_type: [2]},
      {id: 71002, login_type: []},
    ],
  });
});

it('counts what is to be filled in now', () => {
  const empty = valuesOf({});
  const counts = (changes: object) =>
    (['material', 'put', 'other'] as const).map(section => progressOf(section, {...empty, ...changes}).count);
  expect(counts({})).toEqual(['0/10', '0/6', '0/4']);
  expect(counts({launch_date: '1', expectation: '16', budget: '3'})).toEqual(['1/9', '1/7', '1/4']);
  expect(counts({qualification: '1', cost: '2', business_drainage: '2'})).toEqual(['1/11', '2/9', '0/4']);
});

it.each([
  ['quoted_price', '', '请输入报价'],
  ['quoted_price', '0', undefined],
  ['quoted_price', '100000000', undefined],
  ['quoted_price', '100000001', '报价请输入0到100000000之间的数字'],
  ['quoted_price', '二百', '报价请输入0到100000000之间的数字'],
  ['expected_conversion_cost', '', undefined],
  ['expected_conversion_cost', '-1', '期望转化费用请输入0到100000000之间的数字'],
  ['platform', '', '请选择意向投放平台'],
  ['budget', '', undefined],
  ['business_drainage_content', '', '请输入引流电商域名'],
])('judges %s "%s": %s', async (key, text, expected) => {
  const form = createForm(valuesOf({}));
  const field = allFields.find(one => one.key === key);
  if (!field) throw new Error(`No field ${key}`);
  form.register(field.key, {rules: rulesOf(field, form), element: () => null});
  form.set({[key]: text});
  expect((await form.check()).faults[0]?.message).toBe(expected);
});
