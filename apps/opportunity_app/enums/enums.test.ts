import type {EnumLists} from '@library/shared/enums';
import {expect, it} from 'vitest';
import {
  filterEnumByExtMap,
  formatCodeNameMap,
  formatEnumMap,
  formatEnumOther,
  getCascaderFullPath,
  getEnumLabel,
  getFinallyRecordType,
} from '.';

const enumMap = formatEnumMap({
  product: [
    {code: 1, desc: '其他'},
    {code: 2, desc: '新品', children: []},
    {code: 3, desc: '其他'},
  ],
  enum_oppo_stage: [{code: 1616139372782, desc: '60% - 方案评估', optional: false}],
  enum_oppo_budget_type: [{code: 1, desc: '年度预算'}],
  enum_selected_advertising_product_v3: [
    {
      code: '1',
      desc: '开屏',
      children: [
        {code: '101', desc: '静态'},
        {code: '102', desc: '动态', children: []},
      ],
    },
    {code: '2', desc: '搜索'},
  ],
});
const {advertisingProduct = []} = enumMap;

it('finds names by the codes that records hold', () => {
  expect(Object.keys(enumMap)).toEqual(['product', 'stage', 'budgetType', 'advertisingProduct']);
  expect(enumMap.product?.map(({value}) => value)).toEqual([2, 3, 1]);
  expect(enumMap.product?.[0]).toEqual({value: 2, label: '新品', disabled: false});
  expect(getEnumLabel(enumMap.stage, '1616139372782')).toBe('60% - 方案评估');
  expect(getEnumLabel(enumMap.budgetType, '1')).toBe('');
  expect(getEnumLabel(advertisingProduct, ['102', '102', '9'])).toEqual(['动态']);
  expect(getEnumLabel(enumMap.brand, '1')).toBe('');
  expect(formatEnumOther()).toEqual([]);
});

it('does without a list that the back end sends as null', () => {
  const answer = {enum_oppo_brand: null, enum_oppo_stage: [{code: 1, desc: '初步沟通'}]};
  const {brand, stage} = formatEnumMap(answer as unknown as EnumLists);
  expect([brand, getEnumLabel(stage, '1')]).toEqual([[], '初步沟通']);
});

it('knows where a code stands', () => {
  expect(getCascaderFullPath(advertisingProduct, '102').map(({label}) => label)).toEqual(['开屏', '动态']);
  expect(getCascaderFullPath(advertisingProduct, '9')).toEqual([]);
  expect([...formatCodeNameMap(advertisingProduct)]).toEqual([
    ['1', {label: '开屏'}],
    ['101', {label: '静态', parentCode: '1'}],
    ['102', {label: '动态', parentCode: '1'}],
    ['2', {label: '搜索'}],
  ]);
});

it('offers what is meant for a record type', () => {
  const option = (value: string, more: object = {}) => ({value, label: value, disabled: false, ...more});
  const cars = {extMap: {includeRecordType: ['opportunity_qiche']}};
  const options = [
    option('all', {children: [option('car below', cars)]}),
    option('car', cars),
    option('disabled', {disabled: true}),
  ];
  const offered = (filterValue: unknown) =>
    filterEnumByExtMap(options, {filterKey: 'includeRecordType', filterValue}).map(({value, children}) => [
      value,
      children?.length,
    ]);
  const all = [
    ['all', 1],
    ['car', undefined],
  ];
  expect(offered('opportunity_qiche')).toEqual(all);
  expect(offered(['opportunity_default', 'opportunity_qiche'])).toEqual(all);
  expect(offered([])).toEqual(all);
  expect(offered('opportunity_default')).toEqual([['all', 0]]);
  const types = ['default', 'bendi', 'qiche', 'jicai'].map(name => ({
    name: `opportunity_${name}`,
    showName: name,
  }));
  expect(getFinallyRecordType(types).map(({showName}) => showName)).toEqual(['default', 'qiche']);
});
